import { lineUp } from '#controls/fight/places';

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
  /** Fired by the playback when a won wave makes room for the next one. */
  NEXT_WAVE_EVENT: 'NextWaveEvent',
  BATTLE_RESULT_EVENT: 'BattleResultEvent',
  EXIT_BATTLE_EVENT: 'ExitBattleEvent',
  BATTLE_ERROR_EVENT: 'BattleErrorEvent',
  BATTLE_SKIP_ERROR_EVENT: 'BattleSkipErrorEvent',
  INIT_RECEIVE_EVENT: 'initReceiveEvent',

  BATTLE_TYPE_CATCH: 1,
  BATTLE_TYPE_MAP: 2,
  BATTLE_TYPE_HANGUP: 3,
  BATTLE_TYPE_RANK_NORMAL: 4,
  BATTLE_TYPE_RANK_MATCH: 5,
  BATTLE_TYPE_DAYTREASURE: 6,
  BATTLE_TYPE_TOWER: 7,
  BATTLE_TYPE_ARENA: 8,
  BATTLE_TYPE_MAPBOSS: 9,
  BATTLE_TYPE_MAPNPC: 10,
  BATTLE_TYPE_MAPCATC: 11,
  BATTLE_TYPE_BOSS: 12,
  BATTLE_TYPE_HANDBOOK: 13,
  BATTLE_TYPE_OREHOLE: 14,
  /** A stored battle is shown again. */
  BATTLE_TYPE_REPORT: 15,
  BATTLE_TYPE_MAPROLE: 16,
  BATTLE_TYPE_COMPARE: 17,
  BATTLE_TYPE_UNIONCOPY: 18,
  BATTLE_TYPE_CITY: 19,
  BATTLE_TYPE_CROSSSERVICEARENA: 20,
  BATTLE_TYPE_ATTACKBOSS: 22,
  BATTLE_TYPE_RPG: 24,
  BATTLE_TYPE_MAZEATTACK: 25,
  BATTLE_TYPE_UNIONBATTLE: 26,
  /** One of several waves. */
  BATTLE_TYPE_PASSFIGHT: 27,

  BATTLE_EXECUTE_TIMELINE: 1,
  BATTLE_EXECUTE_IMMEDIATE: 2,

  // What a course is, and what happens to one hero in it
  BATTLE_ROUND_ACTION_NEXT: -8,
  BATTLE_ROUND_ACTION_START: -7,
  BATTLE_ROUND_ACTION_OVER: -6,
  BATTLE_ENTER_ACTION_START: -5,
  BATTLE_ENTER_ACTION_OVER: -4,
  BATTLE_ACTION_START: -3,
  BATTLE_ACTION_OVER: -2,
  BATTLE_ACTION_EXIT: -1,
  BATTLE_ACTION_NOTHING: 0,
  BATTLE_ACTION_REDUCEHP: 1,
  BATTLE_ACTION_INCREASEHP: 2,
  BATTLE_ACTION_INCREASERAGE: 3,
  BATTLE_ACTION_REDUCERAGE: 4,
  BATTLE_ACTION_ADDBUFF: 5,
  BATTLE_ACTION_REMOVEBUFF: 6,
  BATTLE_ACTION_STRIKE: 7,
  BATTLE_ACTION_STRIKEBACK: 8,
  BATTLE_ACTION_SPLASHINK: 9,
  BATTLE_ACTION_POISON: 10,
  BATTLE_ACTION_BURN: 11,
  BATTLE_ACTION_REBIRTH: 12,
  BATTLE_ACTION_DEATH: 13,
  BATTLE_ACTION_CONFUSION: 14,
  BATTLE_ACTION_REBOUND_HURT: 15,
  BATTLE_ACTION_BLOOD: 16,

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
