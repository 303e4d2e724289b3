/** The places to trade; some texts are their own keys. */
export default {
  神秘商人: '神秘商人',
  货铺: '货铺',
} as const;
