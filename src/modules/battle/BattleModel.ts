import { battle } from '#data/addresses/battle';
import { foughtByArmies } from '#data/battles';
import type { ActionResult } from '#data/messages/common';
import {
  BattleHeroAttributeValue,
  BattleHeroValue,
  type BattleCourseValue,
  type BattleInfoResponse,
  BattleRewardResponse,
  type BattleUserValue,
  type PlayerOperateRequest,
  type PushBattleCourseResponse,
  type PushPlayerOperateResponse,
  type RepBattleCourseResponse,
} from '#data/messages/modules/battle';
import { Logger } from '#engine/Logger';
import { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { EncodeHelper } from '#helpers/EncodeHelper';
import { DataManager } from '#managers/DataManager';
import { ActionResultCheck } from '#network/ActionResultCheck';
import { BattleConst, type BattleEvents } from './BattleConst';

/** The step of the tutorial that shows two armies. */
export const ARMY_STEP = 10013;

/** How often the server is asked for the same missing courses. Then the battle goes on without them. */
const MOST_ASKS = 3;
const MOST_ASKED_AT_ONCE = 200;

const timeScales = [1, 1.5, 1.55] as const;
/** At the highest speed nobody waits to read: what only waits is cut to half. */
const pauseScales = [1, 1.5, 3.1] as const;

/** The battle that the server has sent, its courses in their order, and what the player may decide in it. */
export class BattleModel extends Model<BattleEvents> {
  /** What the module that asked for the fight wants to find again at its end. */
  parameter: unknown;

  ownerUsers: BattleUserValue[] = [];
  enemyUsers: BattleUserValue[] = [];
  ownerHeros: BattleHeroValue[] = [];
  enemyHeros: BattleHeroValue[] = [];
  ownerPartners: BattleHeroValue[] = [];
  enemyPartners: BattleHeroValue[] = [];
  ownerGuards: BattleHeroValue[] = [];
  enemyGuards: BattleHeroValue[] = [];

  /** Whose turns wait for a decision, in order. */
  operatePlayer: PushPlayerOperateResponse[] = [];
  rewardValue: BattleRewardResponse | undefined;
  /** Whether the player's side is the attacking one. */
  isAttacker = false;
  battleType = 0;
  BattleKey: string | undefined;
  readonly isBoss = false;
  /** An interrupted battle is taken up again. */
  isRecover = false;
  isBattle = false;
  /** Courses are missing, and the server has been asked for them. */
  isCheckCourse = false;
  /** A stored battle is asked for or shown. */
  isReplay = false;
  /** 1 for heroes alone, 2 with partners, 3 with guards. */
  battleVisual = 1;
  /** 2 shows every hero by itself, 1 each side as an army. */
  battleMode = 2;
  /** The player has risen from `oldLevel` during the battle. */
  isLevelUp = false;
  oldLevel = 0;
  /** The battle was left for another place than the one it began at. */
  isFailJump = false;

  #timeStep: number = timeScales.length;
  /** In the order of their indices, each once. */
  #courses: BattleCourseValue[] = [];
  /** The index of the course that was handed out last. */
  #played = 0;
  #asks = 0;
  /** The key of the stored battle that was asked for. */
  #askedFor: string | undefined;
  /** The key of the battle before. */
  #formerKey: string | undefined;

  /** The battle was fought before and is only shown. */
  get isStored(): boolean {
    return this.isReplay || this.battleType === BattleConst.BATTLE_TYPE_REPORT;
  }

  /** Speed 1 to 3. */
  get timeStep(): number {
    return this.#timeStep;
  }
  set timeStep(step: number) {
    this.#timeStep = step;
  }
  get timeScale(): number {
    return timeScales[this.#timeStep - 1] ?? 1;
  }
  get pauseScale(): number {
    return pauseScales[this.#timeStep - 1] ?? 1;
  }

  override initialize(): void {
    this.onGranted(battle.recoverBattle, this.recoverBattleCallback, forgetLostBattle);
    this.register(battle.readyBattle, this.readyBattleCallback);
    this.register(battle.playerOperateBattle, this.playerOperateBattleCallback);
    this.register(battle.skipBattle, this.skipBattleCallback);
    this.register(battle.ReplenishBattleCourse, this.replenishBattleCourseCallback);
    this.register(battle.CheckBattleRecord, this.checkBattleRecordCallback);
    this.register(battle.initReceive, this.initiativeReceiveCallback);
    this.register(battle.pushEnterBattle, this.pushEnterBattleCallback);
    this.register(battle.pushStartBattle, this.pushStartBattleCallback);
    this.register(battle.pushPlayerOperate, this.pushPlayerOperateCallback);
    this.register(battle.pushBattleCourse, this.pushBattleCourseCallback);
    this.register(battle.pushBattleResult, this.pushBattleResultCallback);
  }

  doRecoverBattle(battleKey: string): void {
    // Offers, hints and lessons wait until it has come.
    DataManager.userValue.battleKey = battleKey;
    this.request(battle.recoverBattle, { battleKey, token: signed(DataManager.userValue.id, battleKey) });
  }
  doReadyBattle(battleKey: string): void {
    this.request(battle.readyBattle, { battleKey, token: signed(DataManager.userValue.id, battleKey) });
  }
  doPlayerOperateBattle(
    operTid: string,
    targetTid: string,
    skillId: number,
    timelines: string,
    battleKey: string,
  ): void {
    this.request(battle.playerOperateBattle, {
      operCharacterId: DataManager.userValue.id,
      operTid,
      targetTid,
      skillId,
      timelines,
      token: signed(operTid, targetTid, battleKey),
      battleKey,
    });
  }
  /** Asks for the end of the battle. */
  doSkipBattle(): void {
    this.request(battle.skipBattle);
  }
  /** Leaves the battle wherever it stands. */
  leave(): void {
    this.dispatchEvent(BattleConst.EXIT_BATTLE_EVENT);
  }
  /** Asks for courses by their indices, joined by ",". */
  doReplenishBattleCourse(repIndexs: string, battleKey: string): void {
    const token = signed(repIndexs, DataManager.userValue.id, battleKey);
    this.request(battle.ReplenishBattleCourse, { repIndexs, battleKey, token });
  }
  /** Asks for a stored battle, which arrives like any other. */
  doCheckBattleRecord(battleKey: string): void {
    if (this.isBattle) {
      speaker.toast('正在战斗中...');
      return;
    }
    this.isReplay = true;
    this.#askedFor = battleKey;
    this.request(battle.CheckBattleRecord, { battleKey });
  }
  /** Asks for the result of a battle whose courses are all played. */
  doInitiativeReceive(): void {
    const battleKey = this.BattleKey;
    if (battleKey === undefined || battleKey === '') return;
    this.request(battle.initReceive, { battleKey, token: signed(battleKey, DataManager.userValue.id) });
  }

  recoverBattleCallback(): void {
    Logger.log('恢复战斗成功！');
    this.#breakOff();
    this.isRecover = true;
  }
  readyBattleCallback(reply: ActionResult): void {
    if (ActionResultCheck.Check(reply)) Logger.log('战斗准备完毕成功！');
  }
  playerOperateBattleCallback(reply: ActionResult, request?: PlayerOperateRequest): void {
    if (!isGranted(reply)) {
      // The player may be in another battle by now.
      if (request?.battleKey === this.BattleKey) this.dispatchEvent(BattleConst.PLAYER_OPERATE_ERROR_EVENT);
      return;
    }
    this.dispatchEvent(BattleConst.PLAYER_OPERATE_EVENT);
    Logger.log('玩家战斗操作成功！');
  }
  skipBattleCallback(reply: ActionResult): void {
    if (isGranted(reply)) Logger.log('跳过战斗成功！');
    else this.dispatchEvent(BattleConst.BATTLE_SKIP_ERROR_EVENT);
  }
  replenishBattleCourseCallback({ actionResult, battleCourses }: RepBattleCourseResponse): void {
    if (!this.isBattle) return;
    this.isCheckCourse = false;
    if (isGranted(actionResult)) {
      Logger.log('补回战斗回合数据成功！');
      this.#append(battleCourses);
    }
    this.dispatchEvent(BattleConst.EXECUTE_BATTLE_COURSE_EVENT);
  }
  checkBattleRecordCallback(reply: ActionResult): void {
    if (ActionResultCheck.Check(reply)) Logger.log('查看战报成功！');
    else if (!this.isBattle) {
      // Or the next battle would count as a replay.
      this.isReplay = false;
      this.dispatchEvent(BattleConst.BATTLE_ERROR_EVENT);
    }
  }
  initiativeReceiveCallback(reply: ActionResult): void {
    Logger.log('收到战斗奖励数据');
    if (ActionResultCheck.Check(reply) || !this.isBattle || this.rewardValue) return;
    // There is nothing left to wait for.
    this.dispatchEvent(BattleConst.BATTLE_ERROR_EVENT);
  }

  pushEnterBattleCallback(record: BattleInfoResponse): void {
    if (!record.atkPlayers.length || !record.defPlayers.length) return;
    Logger.log(`进入战斗，战斗Key：${record.battleKey}`);
    this.parseBattleData(record);
  }
  pushStartBattleCallback(push: ActionResult): void {
    if (ActionResultCheck.Check(push) && this.isBattle && push.msg === this.BattleKey)
      this.dispatchEvent(BattleConst.START_BATTLE_EVENT);
  }
  pushPlayerOperateCallback(push: PushPlayerOperateResponse): void {
    if (!this.isBattle || push.operCharacterId === 0) return;
    Logger.log('收到玩家操作数据');
    this.operatePlayer.push(push);
    this.dispatchEvent(BattleConst.EXECUTE_BATTLE_COURSE_EVENT);
  }
  pushBattleCourseCallback({ battleCourses }: PushBattleCourseResponse): void {
    if (!this.isBattle || !battleCourses.length) return;
    Logger.log('收到战斗回合行动数据');
    this.#append(battleCourses);
    this.dispatchEvent(BattleConst.EXECUTE_BATTLE_COURSE_EVENT);
  }
  pushBattleResultCallback(push: BattleRewardResponse): void {
    const { battleKey } = push;
    const isLate = Boolean(battleKey) && battleKey === this.#formerKey && battleKey !== this.BattleKey;
    if (!this.isBattle || isLate) return;
    Logger.log('收到战斗结果数据');
    this.rewardValue = push;
    this.dispatchEvent(BattleConst.BATTLE_RESULT_EVENT);
  }

  /** Takes a battle over; one that still runs is taken down first. */
  parseBattleData(record: BattleInfoResponse): void {
    this.#breakOff();
    // A stored battle may have been lost with the connection, and this is one that the player fights.
    if (this.#askedFor && this.#askedFor !== record.battleKey) this.isReplay = false;
    this.#askedFor = undefined;
    const { id, nickname, step_point: step } = DataManager.userValue;
    this.isAttacker = !record.defPlayers.some(
      (user) => user.characterId === id && user.nickname === nickname,
    );
    const attackers = [record.atkPlayers, record.atkHeros, record.atkPartners, record.atkGuards] as const;
    const defenders = [record.defPlayers, record.defHeros, record.defPartners, record.defGuards] as const;
    const [own, enemy] = this.isAttacker ? [attackers, defenders] : [defenders, attackers];
    [this.ownerUsers, this.ownerHeros, this.ownerPartners, this.ownerGuards] = own;
    [this.enemyUsers, this.enemyHeros, this.enemyPartners, this.enemyGuards] = enemy;

    this.#forgetCourses();
    this.#append(record.battleCourses);
    // A battle that is taken up again goes on with the last course that was played.
    if (this.isRecover) this.#played = Math.max((this.#courses.at(-1)?.index ?? 0) - 1, 0);
    this.operatePlayer = [];
    this.rewardValue = undefined;
    this.battleType = record.battleType;
    this.#formerKey = this.BattleKey;
    this.BattleKey = record.battleKey;

    const isArmy = foughtByArmies.includes(Number.parseInt(record.battleKey ?? '')) || step === ARMY_STEP;
    this.battleMode = isArmy ? 1 : 2;
    const hasGuards = this.ownerGuards.length + this.enemyGuards.length > 0;
    const hasPartners = this.ownerPartners.length + this.enemyPartners.length > 0;
    this.battleVisual = step === ARMY_STEP ? 2 : hasGuards ? 3 : hasPartners ? 2 : 1;

    if (this.isStored) {
      const { win, battleType, battleKey } = record;
      this.rewardValue = new BattleRewardResponse({ win, battleType, battleKey });
    }
    this.isBattle = true;
    forgetLostBattle();
    this.dispatchEvent(BattleConst.ENTER_BATTLE_EVENT);
  }

  /** The next course, if it is there. Asks the server for courses that are missing before it. */
  getNextCourse(): BattleCourseValue | undefined {
    const next = this.#courses.find(({ index }) => index > this.#played);
    if (!next) return undefined;
    if (next.index > this.#played + 1 && this.#asks < MOST_ASKS) {
      this.#asks += 1;
      this.isCheckCourse = true;
      const missing = Array.from(
        { length: Math.min(next.index - this.#played - 1, MOST_ASKED_AT_ONCE) },
        (_, place) => this.#played + place + 1,
      );
      this.doReplenishBattleCourse(missing.join(), this.BattleKey ?? '');
      return undefined;
    }
    this.#asks = 0;
    this.#played = next.index;
    return next;
  }

  hasNextCourse(): boolean {
    return this.#courses.some(({ index }) => index > this.#played);
  }

  /** Courses that were played before the battle was interrupted. */
  get playedCourses(): readonly BattleCourseValue[] {
    return this.#courses.filter(({ index }) => index <= this.#played);
  }

  /** Who is to decide next. */
  getNextOperate(remove = true): PushPlayerOperateResponse | undefined {
    return remove ? this.operatePlayer.shift() : this.operatePlayer[0];
  }

  isPlayerTeam(characterId: number): boolean {
    return this.ownerUsers.some((user) => user.characterId === characterId);
  }
  /** The captain of the attackers (1) or the defenders (2). */
  getPlayerCaptain(direction: number): BattleUserValue | undefined {
    const attackers = this.isAttacker ? this.ownerUsers : this.enemyUsers;
    const defenders = this.isAttacker ? this.enemyUsers : this.ownerUsers;
    return [attackers, defenders][direction - 1]?.find(({ isCaptain }) => isCaptain);
  }
  getBattleHero(characterId: number, heroId: number, upPos: number): BattleHeroValue | undefined {
    return this.#heroes.find(
      (hero) => hero.characterId === characterId && hero.heroId === heroId && hero.upPos === upPos,
    );
  }
  /** 1 for the player's side, 2 for everybody else. */
  getCharacterDirection(characterId: number): number {
    return this.isPlayerTeam(characterId) ? BattleConst.DIRECTION_OWNER : BattleConst.DIRECTION_ENEMY;
  }

  setHeroStatus(serverId: number, characterId: number, heroId: number, upPos: number, status: number): void {
    this.#change([serverId, characterId, heroId, upPos], status > 0 ? { status } : { status, hp: 0 });
  }
  setHeroHp(serverId: number, characterId: number, heroId: number, upPos: number, hp: number): void {
    this.#change([serverId, characterId, heroId, upPos], { hp });
  }
  setHeroRage(serverId: number, characterId: number, heroId: number, upPos: number, rage: number): void {
    this.#change([serverId, characterId, heroId, upPos], { rage });
  }

  cloneBattleHeroValue(hero: BattleHeroValue): BattleHeroValue {
    const { attr = new BattleHeroAttributeValue() } = hero;
    return new BattleHeroValue({
      serverId: hero.serverId,
      characterId: hero.characterId,
      upPos: hero.upPos,
      heroId: hero.heroId,
      level: hero.level,
      reliveLevel: hero.reliveLevel,
      qualifications: hero.qualifications,
      quality: hero.quality,
      fashionId: hero.fashionId,
      maxHp: hero.maxHp,
      remainHp: hero.remainHp,
      defaultRage: hero.defaultRage,
      attr: new BattleHeroAttributeValue({
        normalskillId: attr.normalskillId,
        rageskillId: attr.rageskillId,
        awakeSkillId: attr.awakeSkillId,
        rage: attr.rage,
        hp: attr.hp,
        buff: attr.buff,
        status: attr.status,
      }),
    });
  }

  /** Ends the battle. What its requester and the result screens still read stays until the next one. */
  clear(): void {
    this.isRecover = false;
    this.isReplay = false;
    this.isBattle = false;
    [this.ownerUsers, this.enemyUsers] = [[], []];
    [this.ownerHeros, this.ownerPartners, this.ownerGuards] = [[], [], []];
    [this.enemyHeros, this.enemyPartners, this.enemyGuards] = [[], [], []];
    this.#forgetCourses();
    this.operatePlayer = [];
    this.rewardValue = undefined;
    this.battleVisual = 1;
  }

  /** Another battle takes the place of the running one. */
  #breakOff(): void {
    if (!this.isBattle) return;
    this.dispatchEvent(BattleConst.BREAK_OFF_BATTLE_EVENT);
    this.clear();
  }

  static sortCourse(a: BattleCourseValue, b: BattleCourseValue): number {
    return a.index - b.index;
  }

  get #heroes(): BattleHeroValue[] {
    return [...this.ownerHeros, ...this.enemyHeros];
  }

  #change(
    [serverId, characterId, heroId, upPos]: readonly number[],
    values: Partial<Pick<BattleHeroAttributeValue, 'status' | 'hp' | 'rage'>>,
  ): void {
    for (const hero of this.#heroes) {
      const isMeant =
        hero.serverId === serverId &&
        hero.characterId === characterId &&
        hero.heroId === heroId &&
        hero.upPos === upPos;
      if (isMeant) Object.assign((hero.attr ??= new BattleHeroAttributeValue()), values);
    }
  }

  /** Courses come in any order and some come twice; the first of each index counts. */
  #append(courses: readonly BattleCourseValue[]): void {
    const known = new Set(this.#courses.map(({ index }) => index));
    for (const course of courses) {
      if (course.index < 1 || known.has(course.index)) continue;
      known.add(course.index);
      this.#courses.push(course);
    }
    this.#courses.sort(BattleModel.sortCourse);
  }

  #forgetCourses(): void {
    this.#courses = [];
    this.#played = 0;
    this.#asks = 0;
    this.isCheckCourse = false;
  }
}

const signed = (...parts: (string | number)[]): string => EncodeHelper.SignKey(parts.join(''));

/** Whether a request was granted; the player reads nothing of it. */
const isGranted = (reply: ActionResult | undefined): boolean => ActionResultCheck.Check(reply, false, false);

function forgetLostBattle(): void {
  DataManager.userValue.battleKey = '';
}
