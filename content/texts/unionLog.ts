/** What has happened in a guild. */
export default {
  union_quanbu: '全部',
  union_scrghz: '军团战',
  union_scrghjxqk: '建设',
  union_scrghfbqk: '副本',
} as const;
