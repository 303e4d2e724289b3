/** Inviting friends (1071). */
export default {
  recommendnumber_myrecommendnumber: '我的推荐编号',
  recommendnumber_myrecommendreward: '推荐奖励',
  recommendnumber_alreadyinvitationnum: '已推荐好友',
  recommendnumber_alreadyinvitationnumber: '已推荐好友：',
  recommendnumber_achieve: '好友达到{0}级',
  recommendnumber_receive: '领取',
  recommendnumber_notreceive: '未达成',
  recommendnumber_copy: '复制',
  recommendnumber_copyfailed: '复制失败，请手动记下编号',
  recommendnumber_share: '分享',
  recommendnumber_sharetext:
    '霜岚纪元，一款三国题材的挂机策略游戏！我的推荐码是：{0}，推荐成功有机会还可以获得最高66%的元宝奖励，一起来玩吧！',
  recommendnumber_info:
    '【如何推荐】将您的推荐编号告诉好友，好友创建角色时填写，即可成为您推荐的好友，并领取开局礼包。<br/>【推荐奖励】每有一名推荐的好友达到指定等级，您即可领取一次对应的奖励，每档最多领取十次。',
} as const;
