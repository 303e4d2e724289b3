/** Levels above it mark those who run the game. */
const HIGHEST_VIP = 21;

export const vipName = (vip: number): string => (vip > HIGHEST_VIP ? `GM${vip - HIGHEST_VIP}` : `VIP${vip}`);
