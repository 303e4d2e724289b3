import { ResourceHelper } from '#helpers/ResourceHelper';
import { RewardPopup } from './RewardPopup';

const one = '6,12071,1';
const few = '9,99901,1280000|6,12071,3|7,10253,1,7|9,99902,20|1,30107,1';
const many = `${few}|6,12061,3|1,30102,1|3,40104,1|7,10145,1|13,13506,2|6,12094,99999|16,50306,1|17,17007,12|14,14004,1|8,10253,30|19,70007,1`;

const receive = (rewards: string, title = '恭喜获得') =>
  RewardPopup.Show(ResourceHelper.itemStrToValue(rewards), title, '获得以下物品');

export default {
  RewardPopup: () => receive(few),
  'RewardPopup, one': () => receive(one),
  'RewardPopup, many': () => receive(many, '第一百二十八关首次通关奖励'),
};
