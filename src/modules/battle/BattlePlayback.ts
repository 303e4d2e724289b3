import type { BattleCourseValue, BattleHeroValue } from '#data/messages/modules/battle';
import { Dispatcher } from '#engine/Dispatcher';
import { FrameAnimation } from '#engine/FrameAnimation';
import { Logger } from '#engine/Logger';
import { timer } from '#engine/Timer';
import { speaker } from '#framework/speaker';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { LoadServiceBar } from '#network/LoadServiceBar';
import { BattleConst } from './BattleConst';
import type { BattleModel } from './BattleModel';
import type { BattleScene } from './BattleScene';
import { Choosing } from './playback/Choosing';
import { playCourse } from './playback/courses';
import type { Effect } from './playback/effects';
import { Fighter } from './playback/Fighter';
import { openingLine, type Line } from './playback/openingLine';
import { resultOf } from './playback/results';
import { Statistics } from './playback/statistics';
import { Steps } from './playback/Steps';
import { TimeLine } from './playback/timeLine';

interface Round {
  number: number;
  of: number;
  /** Who acts in it, in order. */
  order: readonly Fighter[];
}

/** Skipping is for players of this level, or of this VIP level. */
const SKIP_LEVEL = 25;
const SKIP_VIP = 6;

/** Milliseconds of one frame of an animation, by speed. */
const frameIntervals = [83, 55, 41] as const;

/** How long the server may take to send what follows the courses that were seen, and to answer. */
const GRACE = 500;
const PATIENCE = 20_000;

/** What the boss waves count while no run is known, as after a reload, and after the last wave. */
const NO_RUN = 1;
const withoutNextWave: readonly number[] = [NO_RUN, 6];

/**
 * Plays a battle course by course: it changes the heroes and tells the scene what to show. After a skip, and for what was
 * seen before an interruption, the same steps run through at once, so a battle ends the same way however it is seen.
 */
export class BattlePlayback extends Dispatcher {
  readonly model: BattleModel;
  readonly scene: BattleScene;

  fighters: readonly Fighter[] = [];
  round: Round | undefined;
  timeLine = new TimeLine([]);
  statistics = new Statistics([]);
  /** What one of the heroes says at the start. */
  line: Line | undefined;
  /** Whose turn it is to choose a skill, and the choice itself when it is the player's. */
  readonly choosing: Choosing;
  steps = new Steps();

  #hasEntered = false;
  #isStarted = false;
  #isPlaying = false;
  #isSkipped = false;
  #isRoundSkipped = false;
  #hasAskedForResult = false;
  #isResultOpen = false;
  #awaitsWave = false;

  constructor(model: BattleModel, scene: BattleScene) {
    super();
    this.model = model;
    this.scene = scene;
    this.choosing = new Choosing(this);
  }

  /** The wave of a battle in several waves; 0 when it is taken up again and nobody knows. */
  get wave(): number {
    return (ModuleManager.getModelByName('PassGame')?.waveNum ?? 1) - 1;
  }
  /** Whether each side is an army rather than single heroes. */
  get isArmy(): boolean {
    return this.model.battleMode === 1;
  }
  /** Whether the buttons of the battle can be used. */
  get isRunning(): boolean {
    return this.#isStarted && !this.#isSkipped && !this.#isResultOpen;
  }

  /** Whether the player can go away in the middle: nothing depends on a battle that was fought before. */
  get canLeave(): boolean {
    return this.#hasEntered && this.model.isStored && !this.#isResultOpen;
  }
  /** Whether a wave is won, and the field waits for the next one. */
  get awaitsWave(): boolean {
    return this.#awaitsWave;
  }

  readonly find = (tid: string): Fighter | undefined => this.fighters.find((fighter) => fighter.tid === tid);

  /** The length of a pause at the present speed. */
  ms(ms: number): number {
    return ms / this.model.pauseScale;
  }
  frames(count: number): number {
    return (count * FrameAnimation.interval) / this.model.timeScale;
  }
  pause(ms: number): Promise<void> {
    return this.steps.pause(this.ms(ms));
  }
  pauseFrames(count: number): Promise<void> {
    return this.steps.pause(this.frames(count));
  }

  /** Lets both sides enter, then plays what has arrived and what is still to come. A battle starts once. */
  async startBattle(): Promise<void> {
    const { model, steps } = this;
    if (this.#hasEntered || !model.isBattle) return;
    this.#hasEntered = true;
    this.fighters = [...this.#side(model.ownerHeros, 1), ...this.#side(model.enemyHeros, 2)];
    this.timeLine = new TimeLine(this.fighters);
    this.statistics = new Statistics(this.fighters);
    this.line = openingLine(this.fighters, model.battleType);
    this.choosing.start();
    this.#setFrameInterval();
    if (!model.isReplay) model.doReadyBattle(model.BattleKey ?? '');
    if (model.isRecover) await this.#catchUp();
    await steps.show(() => this.scene.enter(this));
    this.#isStarted = true;
    this.scene.drawControls();
    this.executeNextCourse();
  }

  /** Plays on when new courses are there. One is played at a time. */
  executeNextCourse(): void {
    if (this.#isStarted && !this.#isPlaying) void this.#play();
  }

  /** Counts what has happened to a hero and shows it. */
  tell(effect: Effect): void {
    const { number, actor, fighter } = effect;
    if (number) this.statistics.add(number.points, number.sign, actor, fighter);
    void this.steps.show(() => this.scene.show(effect));
  }

  /** The next speed; after the highest one the lowest again. */
  onClickSpeed(): void {
    this.model.timeStep = (this.model.timeStep % frameIntervals.length) + 1;
    this.#setFrameInterval();
    this.scene.drawControls();
  }

  onClickAuto(): void {
    this.choosing.isAuto = !this.choosing.isAuto;
    this.scene.drawControls();
  }

  onClickSkip(): void {
    this.skipDialogue();
  }
  /** Goes to the end of the battle at once. Stories skip whatever the player's level is. */
  skipDialogue(force = false): void {
    if (!this.isRunning || !(force || maySkip())) return;
    this.#isSkipped = true;
    this.steps.hurry();
    this.choosing.stop();
    this.scene.drawControls();
    this.showResult();
  }

  /** Goes to the start of the next round, or to where the player has to choose before. */
  onClickSkipRound(): void {
    if (!this.isRunning || this.choosing.choice || !(this.model.isStored || maySkip())) return;
    this.#isRoundSkipped = true;
    this.steps.hurry();
  }

  onClickExit(): void {
    if (this.canLeave) this.model.leave();
  }

  /** Ends a skipped battle: with its result, or by asking for one. */
  showResult(): void {
    if (this.model.rewardValue) this.showOpenFinishView();
    else this.#askForResult(() => this.model.doSkipBattle());
  }
  /** The server doesn't let the battle be skipped: it goes on from where it stands. */
  onSkipRefused(): void {
    if (this.model.rewardValue) return this.showResult();
    this.steps.calm();
    this.#isSkipped = false;
    this.#isRoundSkipped = false;
    this.#hasAskedForResult = false;
    if (!this.#isPlaying) this.#onCourseFinished();
  }

  /** Opens the screen that ends the battle, once all that has arrived of it was seen. */
  showOpenFinishView(): void {
    const { model } = this;
    const isSeen = this.#isStarted && !this.#isPlaying && !model.hasNextCourse();
    if (!model.rewardValue || this.#isResultOpen || !(isSeen || this.#isSkipped || model.isCheckCourse))
      return;
    this.#isResultOpen = true;
    this.choosing.stop();
    this.scene.drawControls();
    if (model.battleType === BattleConst.BATTLE_TYPE_PASSFIGHT && !model.isReplay && this.#goToNextWave())
      return;
    const result = resultOf(model);
    if (result) this.scene.openResult(result);
    else void this.pause(1000).then(() => model.dispatchEvent(BattleConst.EXIT_BATTLE_EVENT));
  }
  hideOpenFinishView(): void {
    if (this.#isResultOpen) this.scene.closeResult();
  }

  /** Forgets the battle; nothing of it reaches the next one. */
  clear(): void {
    timer.clearAll(this);
    this.steps.end();
    this.steps = new Steps();
    this.#hasEntered = false;
    this.#isStarted = false;
    this.#isPlaying = false;
    this.#isSkipped = false;
    this.#isRoundSkipped = false;
    this.#hasAskedForResult = false;
    this.#isResultOpen = false;
    this.#awaitsWave = false;
    this.fighters = [];
    this.round = undefined;
    this.choosing.stop();
    FrameAnimation.interval = frameIntervals[0];
    this.scene.clear();
  }

  /** Heroes who fight alone are only there when they are alive. */
  #side(heroes: readonly BattleHeroValue[], side: number): Fighter[] {
    return heroes.map((hero) => new Fighter(hero, side)).filter(({ isAlive }) => this.isArmy || isAlive);
  }

  async #play(): Promise<void> {
    const { model, steps } = this;
    this.#isPlaying = true;
    for (let course = model.getNextCourse(); course; course = model.getNextCourse()) {
      if (course.action === BattleConst.BATTLE_ROUND_ACTION_NEXT) await this.#watchAgain();
      await this.#playSafely(course);
      if (steps !== this.steps) return;
    }
    this.#isPlaying = false;
    if (steps.isHurried) this.scene.drawFighters();
    if (model.isCheckCourse) this.awaitMore();
    else this.#onCourseFinished();
  }

  /** Ends the skipping of a round. What it has cut short needs until the next frame to be over. */
  async #watchAgain(): Promise<void> {
    if (!this.#isRoundSkipped) return;
    await new Promise<void>((resolve) => timer.once(1, this, resolve));
    this.#isRoundSkipped = false;
    if (!this.#isSkipped) this.steps.calm();
    this.scene.drawFighters();
  }

  async #playSafely(course: BattleCourseValue): Promise<void> {
    await playCourse(course, this).catch((error: unknown) =>
      Logger.log(`Course ${course.index} could not be played: ${String(error)}`),
    );
  }

  /** All that has arrived was seen: the player chooses, the result opens, or the server is asked for it. */
  #onCourseFinished(): void {
    const { model } = this;
    // Who has skipped doesn't want to choose any more.
    if (!this.#isSkipped) this.dispatchEvent(BattleConst.EXECUTE_BATTLE_COURSE_OVER_EVENT);
    if (this.choosing.choice) void this.#watchAgain();
    if (model.rewardValue) this.showOpenFinishView();
    else this.awaitMore(this.choosing.isWaiting || this.#hasAskedForResult ? PATIENCE : GRACE);
  }

  /** Courses, a choice or the result may be on their way. If nothing comes, the battle is over. */
  awaitMore(ms = PATIENCE): void {
    timer.once(ms, this, this.#onSilence);
  }

  #onSilence(): void {
    const { model } = this;
    if (this.#isPlaying || this.choosing.choice) return;
    if (model.rewardValue && !this.#awaitsWave) return this.showOpenFinishView();
    if (!this.#hasAskedForResult && !this.#awaitsWave)
      return LoadServiceBar.instance.quietly(() => this.#askForResult(() => model.doInitiativeReceive()));
    speaker.toast(DataManager.GetLanguage('login_noanswer'));
    model.dispatchEvent(BattleConst.BATTLE_ERROR_EVENT);
  }

  #askForResult(ask: () => void): void {
    if (this.#hasAskedForResult) return;
    this.#hasAskedForResult = true;
    this.awaitMore();
    ask();
  }

  /** Brings everybody to where the battle was interrupted, without showing it. */
  async #catchUp(): Promise<void> {
    const { steps } = this;
    const unseen = new Steps();
    unseen.hurry();
    this.steps = unseen;
    for (const course of this.model.playedCourses) await this.#playSafely(course);
    if (this.steps === unseen) this.steps = steps;
  }

  /** A won wave leads to the next one at once, unless it was the last. The field stays until that has come. */
  #goToNextWave(): boolean {
    const waves = ModuleManager.getModelByName('PassGame');
    const { isWin = false, rewards = [] } = this.model.rewardValue ?? {};
    if (!isWin) return false;
    // A run that nobody knows any more ends here, unless this was its last wave, which brings something at once.
    if ((waves?.waveNum ?? NO_RUN) === NO_RUN && !rewards.length)
      speaker.toast(DataManager.GetLanguage('passgame_cutoff'));
    if (!waves || withoutNextWave.includes(waves.waveNum)) return false;
    this.model.isFailJump = false;
    this.#awaitsWave = true;
    this.awaitMore();
    waves.doReusePassBattleFight();
    return true;
  }

  #setFrameInterval(): void {
    FrameAnimation.interval = frameIntervals[this.model.timeStep - 1] ?? frameIntervals[0];
  }
}

/** Whoever may not skip reads from when on. */
function maySkip(): boolean {
  const { level, vip } = DataManager.userValue;
  if (level >= SKIP_LEVEL || vip >= SKIP_VIP) return true;
  const name = DataManager.getJsonItem('JsonVipLevelup', SKIP_VIP)?.display_name;
  speaker.toast(text('battle_noskiplabel', SKIP_LEVEL, StringHelper.unicodeDecode(name)));
  return false;
}
