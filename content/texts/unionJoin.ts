/** What all pages of a guild share. */
export default {
  union_main1: '军团建设',
  union_main2: '军团副本',
  union_main3: '红包',
  union_main4: '军团排行',
  union_main5: '成员',
  union_main6: '日志',
  union_jtgx: '建设',
  union_jtkj: '科技',
  union_jtrq: '入侵',
  union_jtsd: '商店',
  union_scrghpm: '排行',
  union_jtz: '军团战',
  union_scrgxnhdyxjl: '恭喜您获得以下奖励',
} as const;
