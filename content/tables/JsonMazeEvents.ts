import { amount, inSilver, inSouls, recruitOrder, refiningStone } from '../items';
import { numbered, table } from '../table';

interface Adventure {
  name: string;
  /** The story; some need none. */
  desc: string;
  /** As often as the maze's number says. */
  reward: string;
}

const adventures: readonly [name: string, desc: string, reward: string][] = [
  ['枯井微光', '井底泛着微光，顺着绳索探下去，竟捞起一袋碎银。', inSilver(700)],
  ['迷途商队', '商队在迷宫中绕了三日，你指明出路，掌柜以货相谢。', amount('item', refiningStone, 3)],
  ['残破石碑', '', inSouls(80)],
  ['隐士指路', '白发老者抚须而笑，留下一纸荐书便不见了踪影。', amount('item', recruitOrder)],
];

/** What can happen on the way through a maze. */
export default table<Adventure>(numbered(1, adventures, ([name, desc, reward]) => ({ name, desc, reward })));
