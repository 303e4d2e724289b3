import { rows, table } from '../table';

interface Plot {
  /** What is told on reaching an official rank, in pages separated by "#". */
  info: string;
  /** The opening line of the screen of ranks; {0} stands for the player's way. */
  target_info: string;
}

/** Only the first rank has an opening line; later ones are congratulated. */
const plot = (info: string, target_info = ''): Plot => ({ info, target_info });

const plain = plot('朝廷的诏书到了：你的功绩，值得更高的官职。#天下百姓，都在看着你的下一步。');

export default table<Plot>({
  1: plot('你不过是一介布衣，却已胸怀天下。#从今日起，建功立业，改写这乱世的结局吧。', '{0}，由此开始'),
  2: plot('乡里推举你为亭长，管辖十里之地。#官职虽小，却是通往天下的第一步。'),
  3: plot('讨贼有功，朝廷任命你为县尉。#练兵捕盗，你的名声渐渐传开。'),
  4: plot('百姓爱戴，众望所归，你成为一县之令。#粮仓渐满，投奔你的豪杰越来越多。'),
  ...rows(5, 12, () => plain),
});
