/** The tutorial, its stories, the notices of a new level, and advice. */
export default {
  common_clickcontinue: '点击继续',
  common_battling: '战斗中...',

  common_creategift: '初入三国',
  common_creategifttips1: '貂蝉：',
  common_creategifttips2: '乱世茫茫，吾已在此恭候多时。',
  common_creategifttips3: '愿助主公，成就一番霸业！',
  common_creategifttips4: '您可获得：',

  guides_lq: '领取',
  guides_ylq: '已领取',
  guides_djbz: '{0}级后可以开始此指引',

  limitLevel_djpd: '{0}级',
  limitLevel_djts: '变强之路',
  limitLevel_djtswb: '从这些地方着手，很快就能更进一步',

  create_selecttips: '你选择了以{0}的身份踏入乱世。#天下大势，从此因你而变。',
  create_general: '豪侠',
  create_ambitiousperson: '谋士',
  create_adviser: '武将',
  create_hero: '医者',

  target_congratulations: '恭喜您官升至',
  target_is: '您现在是',
  target_become: '欲成为',
  target_needcomplete: '需完成以下目标：',

  common_legendcontinue: '您的传奇正在继续',
  common_promotionto: '已晋升至',
  common_unlockingfunction: '解锁功能',
  common_cityupgradetips: '继续提升等级，晋升更高的官阶',
  common_above: '已至巅峰，天下无双',

  raiders_wybq: '我要变强',
  raiders_gw: '官方',
  raiders_djfh: '点击返回',
  raiders_djyd: '点击阅读',
  raiders_evaluatelabel: '综合评价',
  raiders_currentscore: '当前评分',
  raiders_scoretranscend: '超过了{0}%的玩家',
  raiders_score1: '急需提升',
  raiders_score2: '稳步成长',
  raiders_score3: '实力出众',
  raiders_evaluate1: '潜力无限',
  raiders_evaluate2: '一方豪杰',
  raiders_evaluate3: '天下无双',
};
