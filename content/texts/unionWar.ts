/** The war of the guilds. */
export default {
  union_battleinfo: '军团战中，各军团在六处战场争夺积分。<br/>击败敌军可获得积分，积分最高的军团占领战场。',
} as const;
