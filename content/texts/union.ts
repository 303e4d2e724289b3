/** Guilds. */
export default {
  union_znywzwsz: '只能使用中文、英文和数字',
  union_zxwbwbd: '内容不能为空',
  union_zxghjjln: '军团{0}拒绝了您的申请',
  union_zxghtynjr: '军团{0}同意了您的申请',
  union_zxnybtcgh: '您已被请出军团{0}',
  union_zxnybgsm: '您已被{0}为{1}',
  union_zxnybgsmmz: '您已被任命为{0}',
  union_zxjz: '降职',
  union_zxsz: '升职',
  union_scrhz: '团长',
  union_scrfhz: '副团长',
  union_scrcy: '成员',
  union_zxcsjbzx: '您已成为新的团长',
  union_lianmyjs: '军团已解散',
};
