/**
 * Places in the player's `ext_icon`, which tell what waits behind an entry: -1 hides it, 0 is nothing, 1 a red dot, more
 * is a count.
 */
export const Slot = {
  /** Day by day. */
  sevenDays: [0, 14, 15, 16, 17, 18, 19],
  sevenDayCompetition: 1,
  startGift: 3,
  /** The categories of the activity hub but for welfare. */
  activities: [7, 73, 74, 75, 76, 77],
  welfare: 8,
  onlineRewards: 9,
  gainActivity: 10,
  checkIn: 11,
  dailyTasks: 12,
  mail: 13,
  trialTower: 20,
  exploration: 21,
  boss: 22,
  dailyDungeon: 23,
  arena: 24,
  rankedMatch: 25,
  freeDraw: 26,
  fitness: 27,
  tactics: 28,
  handbook: 29,
  /** In the order of the rankings. */
  leaderboard: [30, 31, 32, 33, 34, 35, 56],
  freeSilver: 37,
  straightPackage: 38,
  firstRecharge: 39,
  guildApplications: 40,
  guildDungeon: 41,
  guildEnvelopes: 42,
  guildDonation: 43,
  friendApplications: 44,
  battlePass: 45,
  marketPass: 49,
  rankedMatchesLeft: 52,
  ownMine: 53,
  passedFloors: 54,
  crusadeBoss: 59,
  veinMining: 60,
  /** Cards of the challenge hub. The first is -1 while the world boss is there, but the tries are used up. */
  challenges: [61, 62],
  granary: 63,
  expedition: 64,
  crossServerArena: 65,
  kyushu: 66,
  /** Own matches, and guesses. */
  championship: [67, 68],
  city: 100,
  levelPresent: 101,
} as const;
