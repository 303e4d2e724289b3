/** The tutorial, its stories, the notices of a new level, and advice. */
export default {
  guides_reward: '指引奖励',
  common_clickcontinue: '点击继续',
  common_battling: '战斗中...',
  common_goto: '前往',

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

  strategy_start:
    '乱世之中，先求立足。<br/><br/>1. <font color="￥a8321f">挑战关卡</font>：每闯过一关，挂机收益都会提高。<br/>2. <font color="￥a8321f">武将上阵</font>：上阵的位置空着，就是白白浪费战力。<br/>3. <font color="￥a8321f">提升等级</font>：将魂优先用在主将身上，其他武将不能超过主将。<br/>4. <font color="￥a8321f">免费寻宝</font>：4级开放后，每天都可以免费招募一次。',
  strategy_idle:
    '离开游戏时，将士们仍在替您征战。<br/><br/>银币、经验和将魂的多少，取决于您所在的关卡：关卡越高，收益越高，离线最多累积12小时。回来时记得打开宝箱领取。<br/><br/>急用资源时，可以使用<font color="￥a8321f">快速扫荡</font>，每天的第一次免费。',
  strategy_roles:
    '武将分为盾、武、谋、疗四种。<br/><br/>盾将站在前排，替队友承受伤害；武将和谋士输出；医者让队伍撑得更久。<br/><br/>一支稳妥的队伍：<font color="￥a8321f">一盾、一疗、其余输出</font>。打不过时，先看看对手缺哪一种。',
  strategy_gear:
    '银币有限，先后有别。<br/><br/>1. 先用<font color="￥a8321f">一键穿戴</font>换上最好的装备。<br/>2. 再<font color="￥a8321f">一键强化</font>，武器优先。<br/>3. 精炼石留给紫色以上的装备，换下来的旧装备可以分解，收回培养花费。',
} as const;
