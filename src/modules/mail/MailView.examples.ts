/*
 * Builds example mail screens from made-up letters: a fresh model is given its list directly, and
 * the view is settled on that model and redrawn.
 */
import { MailValue } from '#data/messages/modules/mail';
import { MailModel, MailState, MailType } from './MailModel';
import { MailView } from './MailView';

/**
 * The pid is the length of the title, so letters in one list need titles of different lengths. A
 * filled info makes a rewards letter, but values are spread last and win, as with the report,
 * which has an info and yet its own type.
 */
const letter = (title: string, text: string, info = '', values: Partial<MailValue> = {}): MailValue =>
  new MailValue({
    pid: title.length,
    title,
    text,
    info,
    time: Math.floor(Date.now() / 1000) - 5000,
    id: 1,
    type: info ? MailType.rewards : MailType.text,
    state: MailState.waiting,
    ...values,
  });

const few = '9,99902,100|9,99901,10000|6,12082,1';
const letters = [
  letter('启程之礼', '些许薄礼，助主公招兵买马。', few),
  letter(
    '跨服巅峰对决第三十二赛季排名奖励',
    '主公神勇，位列前十！这是您应得的奖励，请及时领取，七天后将自动存入行囊。',
    `${few}|6,12130,5|6,12075,20|1,30107,1|6,12073,300`,
  ),
  letter('战报', '有人来袭。', 'key', { type: MailType.report }),
];
const handedOver = [
  letter(
    '竞技场每日奖励',
    '你在竞技场中排名第25，每日奖励请查收。（共60封，奖励已合计）（已到期，物品自动领取）',
    '9,99907,20400|6,19028,360|9,99901,4800000',
    { state: MailState.claimed },
  ),
];

function viewOf(mailValue: MailValue[]): MailView {
  const view = MailView.create<MailView>();
  view.settle(Object.assign(new MailModel(), { mailValue }));
  view.invalidNow();
  return view;
}

export default {
  MailView: () => viewOf(letters),
  'MailView with goods of old letters': () => viewOf(handedOver),
};
