/** The hub of chat, mail and friends, and the mailbox. */
export default {
  contact_tab: '聊天,邮件,好友',
  contact_chat: '聊天',
  contact_mail: '邮件',
  contact_friend: '好友',

  mail_mail: '邮件',
  mail_allreward: '全部领取',
  mail_alldelete: '全部删除',
  mail_nothing: '没有邮件',
  mail_delete: '删除',
  mail_receive: '领取',
  mail_see: '查看',
  mail_remainingday: '天后过期',
  mail_remaininghour: '小时后过期',
  mail_expire: '即将过期',
  mail_equipbaglimit: '装备背包空间不足',
  mail_herobaglimit: '武将数量已达上限',
  mail_notcollect: '没有可领取的邮件',
  mail_haveuncollected: '还有未领取的邮件',
} as const;
