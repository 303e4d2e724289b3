import { lineUp } from '#controls/fight/places';
import { BattleAction, BattleType } from '#data/battles';

const point = (x: number, y: number) => ({ x, y });

/** Heroes one below the other. */
const column = (x: number, ys: readonly number[]) => ys.map((y) => point(x, y));
const heroRows = [200, 270, 130];
const partnerRows = [200, 130, 270, 60, 340];
const guardRows = [192, 244, 140, 296, 88, 348, 36, 400];

/** Names, numbers and measures of battles. Points are pixels of the design. */
export const BattleConst = {
  DEST: 1000,
  RECOVER_BATTLE: 'recoverBattle',
  READY_BATTLE: 'readyBattle',
  PLAYER_OPERATE_BATTLE: 'playerOperateBattle',
  SKIP_BATTLE: 'skipBattle',
  REPLENISH_BATTLE_COURSE: 'ReplenishBattleCourse',
  CHECK_BATTLE_RECORD: 'CheckBattleRecord',
  INIT_RECEIVE: 'initReceive',
  PUSH_ENTER_BATTLE: 'pushEnterBattle',
  PUSH_START_BATTLE: 'pushStartBattle',
  PUSH_PLAYER_OPERATE: 'pushPlayerOperate',
  PUSH_BATTLE_COURSE: 'pushBattleCourse',
  PUSH_BATTLE_RESULT: 'pushBattleResult',
  HANGUP_FLOOR_FIGHT_REQ: 'hangupFloorFight',

  // Events of the model
  ENTER_BATTLE_EVENT: 'EnterBattleEvent',
  /** Fired by the loading screen. */
  LOAD_BATTLE_COMPLETE_EVENT: 'LoadBattleCompleteEvent',
  /** Another battle begins while this one is shown. */
  BREAK_OFF_BATTLE_EVENT: 'BreakOffBattleEvent',
  START_BATTLE_EVENT: 'StartBattleEvent',
  PLAYER_OPERATE_EVENT: 'PlayerOperateEvent',
  /** The server has refused the player's choice. */
  PLAYER_OPERATE_ERROR_EVENT: 'PlayerOperateErrorEvent',
  EXECUTE_BATTLE_COURSE_EVENT: 'ExecuteBattleCourseEvent',
  /** Fired by the playback when it has shown all courses that have arrived. */
  EXECUTE_BATTLE_COURSE_OVER_EVENT: 'ExecuteBattleCourseOverEvent',
  BATTLE_RESULT_EVENT: 'BattleResultEvent',
  EXIT_BATTLE_EVENT: 'ExitBattleEvent',
  BATTLE_ERROR_EVENT: 'BattleErrorEvent',
  BATTLE_SKIP_ERROR_EVENT: 'BattleSkipErrorEvent',
  INIT_RECEIVE_EVENT: 'initReceiveEvent',

  BATTLE_TYPE_CATCH: BattleType.capture,
  BATTLE_TYPE_MAP: BattleType.map,
  BATTLE_TYPE_HANGUP: BattleType.idleFloor,
  BATTLE_TYPE_RANK_NORMAL: BattleType.match,
  BATTLE_TYPE_RANK_MATCH: BattleType.rankedMatch,
  BATTLE_TYPE_DAYTREASURE: BattleType.dungeon,
  BATTLE_TYPE_TOWER: BattleType.tower,
  BATTLE_TYPE_ARENA: BattleType.arena,
  BATTLE_TYPE_MAPBOSS: BattleType.worldBoss,
  BATTLE_TYPE_MAPNPC: BattleType.mapGuard,
  BATTLE_TYPE_MAPCATC: BattleType.mapHero,
  BATTLE_TYPE_BOSS: BattleType.crusade,
  BATTLE_TYPE_HANDBOOK: BattleType.trial,
  BATTLE_TYPE_OREHOLE: BattleType.mine,
  BATTLE_TYPE_REPORT: BattleType.report,
  BATTLE_TYPE_MAPROLE: BattleType.robbery,
  BATTLE_TYPE_COMPARE: BattleType.comparison,
  BATTLE_TYPE_UNIONCOPY: BattleType.guildDungeon,
  BATTLE_TYPE_CITY: BattleType.city,
  BATTLE_TYPE_CROSSSERVICEARENA: BattleType.crossServerArena,
  BATTLE_TYPE_ATTACKBOSS: BattleType.guildInvasion,
  BATTLE_TYPE_RPG: BattleType.story,
  BATTLE_TYPE_MAZEATTACK: BattleType.maze,
  BATTLE_TYPE_UNIONBATTLE: BattleType.guildBattle,
  BATTLE_TYPE_PASSFIGHT: BattleType.wave,

  BATTLE_EXECUTE_TIMELINE: 1,
  BATTLE_EXECUTE_IMMEDIATE: 2,

  // What a course is, and what happens to one hero in it
  BATTLE_ROUND_ACTION_NEXT: BattleAction.nextRound,
  BATTLE_ROUND_ACTION_START: BattleAction.roundStart,
  BATTLE_ROUND_ACTION_OVER: BattleAction.roundOver,
  BATTLE_ENTER_ACTION_START: BattleAction.enterStart,
  BATTLE_ENTER_ACTION_OVER: BattleAction.enterOver,
  BATTLE_ACTION_START: BattleAction.turnStart,
  BATTLE_ACTION_OVER: BattleAction.turnOver,
  BATTLE_ACTION_EXIT: BattleAction.exit,
  BATTLE_ACTION_NOTHING: BattleAction.nothing,
  BATTLE_ACTION_REDUCEHP: BattleAction.loseLife,
  BATTLE_ACTION_INCREASEHP: BattleAction.heal,
  BATTLE_ACTION_INCREASERAGE: BattleAction.rageUp,
  BATTLE_ACTION_REDUCERAGE: BattleAction.rageDown,
  BATTLE_ACTION_ADDBUFF: BattleAction.addBuff,
  BATTLE_ACTION_REMOVEBUFF: BattleAction.removeBuff,
  BATTLE_ACTION_STRIKE: BattleAction.strike,
  BATTLE_ACTION_STRIKEBACK: BattleAction.strikeBack,
  BATTLE_ACTION_SPLASHINK: BattleAction.callSkill,
  BATTLE_ACTION_POISON: BattleAction.poison,
  BATTLE_ACTION_BURN: BattleAction.burn,
  BATTLE_ACTION_REBIRTH: BattleAction.revive,
  BATTLE_ACTION_DEATH: BattleAction.death,
  BATTLE_ACTION_CONFUSION: BattleAction.confusion,
  BATTLE_ACTION_REBOUND_HURT: BattleAction.rebound,
  BATTLE_ACTION_BLOOD: BattleAction.bleed,

  DIRECTION_OWNER: 1,
  DIRECTION_ENEMY: 2,

  SHAKER_HORIZONAL: 1,
  SHAKER_VERTICAL: 2,

  HERO_OFFSET: 0,
  BOSS_OFFSET: 100,
  /** Frames a second. */
  ANIMATE_FPS: 12,
  FRAME_TIME: 1 / 12,
  MOVE_TIME: 200,
  STOP_TIME: 200,
  TRACK_SPEED: 2250,
  TIME_LINE_SPEED: 1,
  /** Between two columns and two rows of a line-up. */
  HorizontalGap: lineUp.across,
  VeriticalGap: lineUp.down,

  OwnerHeroPosition: lineUp.own,
  EnemyHeroPosition: lineUp.enemy,

  // Where a moving hero stops, seen from its target; the names with 2 are for armies
  MOVE_BATTLE_FOLLOW_OFFSET_OWNER: point(-60, 30),
  MOVE_BATTLE_FOLLOW_OFFSET_ENEMY: point(180, 30),
  MOVE_BATTLE_CENTER_OFFSET: point(-60, 105),
  MOVE_BATTLE_TEAM_CENTER_OFFSET: point(120, 105),
  BATTLE_HERO_CENTER_OFFSET: point(0, 0),
  MOVE_BATTLE_FOLLOW_OFFSET_OWNER2: point(-110, 140),
  MOVE_BATTLE_FOLLOW_OFFSET_ENEMY2: point(400, 140),
  MOVE_BATTLE_CENTER_OFFSET2: point(0, 140),
  MOVE_BATTLE_TEAM_CENTER_OFFSET2: point(0, 140),
  BATTLE_HERO_CENTER_OFFSET2: point(0, 140),

  // Armies: where the two blocks stand, and everybody's place in them
  BATTLE_ONNER_POS: point(-300, 0),
  BATTLE_ENEMY_POS: point(20, 0),
  BATTLE_ONNER_HERO_ROLE_POS: point(434, 162),
  BATTLE_ONNER_HERO_UP_HERO_POS: [...column(340, heroRows), ...column(270, heroRows)],
  BATTLE_ONNER_HERO_UP_PARTNER_POS: [...column(190, partnerRows), ...column(120, partnerRows)],
  BATTLE_ONNER_HERO_UP_DEFHERO_POS: [...column(54, guardRows), ...column(0, guardRows)],
  BATTLE_ENEMY_HERO_ROLE_POS: point(32, 162),
  BATTLE_ENEMY_HERO_UP_HERO_POS: [...column(124, heroRows), ...column(194, heroRows)],
  BATTLE_ENEMY_HERO_UP_PARTNER_POS: [...column(274, partnerRows), ...column(344, partnerRows)],
  BATTLE_ENEMY_HERO_UP_DEFHERO_POS: [...column(426, guardRows), ...column(480, guardRows)],
} as const;

type Event = Extract<(typeof BattleConst)[keyof typeof BattleConst], `${string}Event`>;

/** The model's events. What has happened is read there; a battle's end says whether the player goes on. */
export type BattleEvents = Record<Exclude<Event, 'ExitBattleEvent'>, []> & {
  ExitBattleEvent: [goesOn?: boolean];
};
