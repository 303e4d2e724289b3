/** The championship of all servers. */
export default {
  championgame_title: '巅峰冠军赛',
  竞猜: '竞猜',
  晋级赛: '晋级赛',
  冠军赛: '冠军赛',
  对战详情: '对战详情',
  回放: '回放',
  详细对战: '详细对战',
  championgame_info:
    '<font color="￥a8321f">赛程</font><br/>每周一休赛；周二、周三预选赛；周四、周五晋级赛；周六、周日冠军赛。<br/>武道大会即竞技场，排名前100的玩家自动参赛。<br/><font color="￥a8321f">比赛</font><br/>每场比赛三局两胜，由系统自动进行。晋级赛起，败者淘汰。<br/>晋级赛与冠军赛期间，只有休整阶段才能刷新参赛阵容。<br/><font color="￥a8321f">竞猜</font><br/>每轮开战前可用竞猜币下注一次。猜中按赔率返还竞猜币，猜错则失去下注的竞猜币。<br/>每个赛季开始时，竞猜币不足500会补足至500。<br/><font color="￥a8321f">奖励</font><br/>赛季结束后，按最终排名通过邮件发放奖励。',
} as const;
