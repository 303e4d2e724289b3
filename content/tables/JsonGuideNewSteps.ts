import { table } from '../table';

/** A step of a lesson, or with `gtype` a page of a story. */
interface Step {
  /** Where to go on; 0 ends the chain. */
  nextstep: number;
  /** What follows the chain: a story after a lesson, a lesson after a story; -1 for nothing. */
  jump_id: number;
  /** What the player is told. */
  tips: string;
  /** How much lower than usual that stands, where it would cover what the step is about. */
  ui_offset: number;
  /** What is said before the step is over: speaker (1 the player, 2 the guide, 3 a stranger) and text, joined by "#". */
  lines: string;
  /** 1 a talk (side, speaker's hero and text, joined by "#"), 2 a narration, 3 a fight that is shown; 0 for lessons. */
  gtype: number;
  /** The lines of a page, joined by "|". */
  desc: string;
  /** The page that "skip" leads to; 0 where nothing can be skipped. */
  skip: number;
  background: string;
}

const plain: Step = {
  nextstep: 0,
  jump_id: -1,
  tips: '',
  ui_offset: 0,
  lines: '',
  gtype: 0,
  desc: '',
  skip: 0,
  background: '',
};

const step = (nextstep: number, tips: string): Step => ({ ...plain, nextstep, tips });
/** The guide speaks. */
const speech = (nextstep: number, ...lines: string[]): Step => ({
  ...plain,
  nextstep,
  lines: lines.map((line) => `2#${line}`).join('|'),
});
const talk = (next: Partial<Step>, ...lines: [side: 1 | 2, hero: number, text: string][]): Step => ({
  ...plain,
  gtype: 1,
  background: 'backgroundAnim1',
  desc: lines.map((line) => line.join('#')).join('|'),
  ...next,
});

const COMPANION = 10013;
const GUIDE = 10268;

export default table<Step>({
  // What every new player is shown.
  10401: step(10000, ''),
  10000: speech(
    10001,
    '主公，您终于来了！黄巾贼寇就在前方，百姓正盼着您出手相救。',
    '我是貂蝉，这一路由我为您引路。先去会会第一关的守将吧！',
  ),
  10001: step(10002, '点击“挑战”，向第1关的贼寇宣战！'),
  10002: step(10102, '点击“开始战斗”，将士会自己冲锋。'),
  10102: step(10105, '初战告捷！用将魂提升武将等级，让武将更强。'),
  10105: step(10302, '有一位伙伴愿意追随您，让他上阵并肩作战！'),
  10302: step(10303, '行囊里有合适的兵器，点击空位为武将穿戴。'),
  10303: step(10508, '选一件装备穿上，战力立刻提升。'),
  10508: {
    ...speech(
      0,
      '做得好！闯关、上阵、升级、穿戴，便是立足乱世的根本。',
      '等级越高，开放的功能越多。每到那时，我都会再来为您指路。',
    ),
    jump_id: 20001,
  },

  // Lessons, by the id of their first step.
  10301: step(0, '闯过的关卡越多，挂机收益越高。继续挑战！'),
  10902: step(0, '前路还长，继续挑战更高的关卡！'),
  10623: step(0, '点击“升级”，用将魂提升武将等级。'),
  13401: step(0, '商铺开张了，去看看有什么好东西。'),
  10702: step(10703, '寻宝已经开放，去招募您的下一位名将！'),
  10703: step(10704, '每天都有一次免费招募，现在就试试手气。'),
  10704: { ...step(10705, '恭喜主公喜得良将！'), ui_offset: -484 },
  10705: step(10802, '回到阵容，让新武将上阵。'),
  10802: step(10804, '点击空位，选择上阵的武将。'),
  10804: step(10805, '就是他了，让他上阵！'),
  10805: step(0, '带上新武将，再去挑战一关！'),
  10602: step(0, '一键穿戴，自动换上最好的装备。'),
  14201: step(0, '穿好装备，再一键强化，把银币变成战力。'),
  10951: step(10952, '快速扫荡，立刻获得数小时的挂机收益。'),
  10952: step(0, '每天第一次扫荡免费，别错过了。'),
  13601: step(0, '主城的兵营开放了！用兵力修习武艺，上阵武将都会变强。'),
  10801: step(0, '历练中有副本、远征与魔王，去看看哪一处已经开放。'),
  12702: step(0, '每日任务会带来丰厚的奖励，去看看吧。'),

  // Stories.
  20001: talk(
    { nextstep: 20002, skip: 20002 },
    [1, GUIDE, '主公请看，远处的烽火又起了。'],
    [2, COMPANION, '是黄巾的主力！他们占了大营，四处抢粮。'],
  ),
  20002: talk({ jump_id: 10301 }, [1, GUIDE, '每赢一关，就离太平近一步。主公，出发吧！']),
});
