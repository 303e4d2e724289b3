/** The kinds of battles. They tell the client which result screen belongs to one, and who chooses skills in it. */
export const BattleType = {
  capture: 1,
  map: 2,
  idleFloor: 3,
  match: 4,
  rankedMatch: 5,
  /** One that a player goes through alone; `guildDungeon` is fought by all members. */
  dungeon: 6,
  tower: 7,
  /** Also matches of the championship. */
  arena: 8,
  worldBoss: 9,
  mapGuard: 10,
  mapHero: 11,
  crusade: 12,
  /** Against heroes of the handbook. */
  trial: 13,
  mine: 14,
  /** A stored battle is shown again. */
  report: 15,
  /** Against whom players rob, on the map, in Kyushu or at a vein. */
  robbery: 16,
  comparison: 17,
  guildDungeon: 18,
  city: 19,
  crossServerArena: 20,
  guildInvasion: 22,
  story: 24,
  /** Also errands. */
  maze: 25,
  guildBattle: 26,
  /** One of several waves. */
  wave: 27,
} as const;

/** Here the server decides for everybody. In all other battles players choose the skills of their heroes. */
export const withoutChoices: readonly number[] = [
  BattleType.worldBoss,
  BattleType.mapGuard,
  BattleType.mapHero,
  BattleType.crusade,
  BattleType.mine,
  BattleType.report,
  BattleType.guildDungeon,
  BattleType.guildInvasion,
  BattleType.guildBattle,
];

/** Fought by armies: heroes with partners and guards. */
export const foughtByArmies: readonly number[] = [BattleType.map, BattleType.mapGuard, BattleType.city];

/** What a course of a battle is, and what happens to one hero in it. */
export const BattleAction = {
  nextRound: -8,
  roundStart: -7,
  roundOver: -6,
  enterStart: -5,
  enterOver: -4,
  turnStart: -3,
  turnOver: -2,
  exit: -1,
  nothing: 0,
  loseLife: 1,
  heal: 2,
  rageUp: 3,
  rageDown: 4,
  addBuff: 5,
  removeBuff: 6,
  strike: 7,
  strikeBack: 8,
  callSkill: 9,
  poison: 10,
  burn: 11,
  revive: 12,
  death: 13,
  confusion: 14,
  rebound: 15,
  bleed: 16,
} as const;
