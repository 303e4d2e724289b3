import { ClaimState } from '#data/ClaimState';
import { storage } from '#engine/Storage';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { SocketConnection } from '#network/SocketConnection';
import { PlatformManager } from '#platform/PlatformManager';
import { whenIdle } from './page';
import { showPopup } from './popups';

/** With this step the first lessons end; one platform wants to know. */
const LAST_OF_FIRST = 10508;

/** Draws the finger and what it says. */
interface Overlay {
  lead(step: number): void;
  removeSelf(): void;
}
let makeOverlay: () => Promise<Overlay>;
let overlay: Overlay | undefined;

/** Tells where the overlay comes from. It is fetched with the first lesson. */
export function provideGuide(make: () => Promise<Overlay>): void {
  makeOverlay = make;
}

/** Nobody is led through more of them at a stretch; the others wait as tasks. */
const IN_A_ROW = 2;
/** Lessons that begin by themselves, each as soon as the player has nothing else to do; also after a restart. */
const following = {
  get key(): string {
    return `lessons${DataManager.userValue.id}`;
  },
  get lessons(): number[] {
    const kept = storage.getItem(this.key);
    return kept ? kept.split(',').map(Number) : [];
  },
  set lessons(lessons: readonly number[]) {
    storage.setItem(this.key, lessons.join());
  },
};
type Step = [done: number, next: number];
/** Steps that the server has not answered: a dead line takes them without a sign. */
const untold = new Set<Step>();
/** The player has left a lesson: in this run of the game none begins unasked any more. */
let isUnwanted = false;
/** The step that is shown, also while a record of the player arrives that knows only the one before. */
let current = 0;

const instance = {
  /** Whether a lesson runs. */
  isShow: false,
  guideId: 0,
  /** The player has done what the present step asks for. */
  onDelayGuide(): void {
    if (instance.isShow) goOn();
  },
};

/**
 * The finger that points at what to tap next. Screens tell it when a step has happened on them; where each step leads
 * stands in `features/guide/steps.ts`. The server keeps the step, so that a lesson goes on after a restart.
 */
export const GuidePopup = {
  instance,

  /** Starts a lesson with the given step. */
  Show(step: number): void {
    if (!isLesson(step)) return;
    following.lessons = [];
    begin(step, 0);
  },

  /** Ends the lesson that runs. */
  Hide(): void {
    if (!instance.isShow) return;
    following.lessons = [];
    stop();
    report(0, 0);
  },

  /** The player wants to go on alone. */
  leave(): void {
    isUnwanted = true;
    GuidePopup.Hide();
  },

  /** Starts lessons that nobody has asked for, one after the other. */
  follow(steps: readonly number[]): void {
    if (isUnwanted) return;
    following.lessons = [...new Set([...following.lessons, ...steps])].slice(0, IN_A_ROW);
    whenIdle(startFollowing);
  },

  /** Goes on where the player was when the game ended. */
  resume(): void {
    const { step_point: step } = DataManager.userValue;
    if (following.lessons.length) whenIdle(startFollowing);
    if (step === 0 || instance.isShow) return;
    if (isLesson(step)) begin(step, 0);
    else if (rowOf(step)) void showPopup('DialoguePopup', step);
    else GuidePopup.endStory();
  },

  /** A story has ended, which may lead to a lesson. */
  endStory(next = -1): void {
    DataManager.userValue.step_point = 0;
    if (next > 0) GuidePopup.Show(next);
    if (!instance.isShow) report(0, 0);
  },
};

/** Whether the player knows already what the lesson with this first step teaches. */
export const isLearnt = (lesson: number): boolean =>
  DataManager.guide?.values.some(({ id, state }) => id === lesson && state > ClaimState.open) ?? false;

/** The tutorial goes on when it has waited at one of these steps. */
export function goOnAt(...steps: readonly number[]): void {
  if (steps.includes(DataManager.userValue.step_point)) GuidePopup.instance.onDelayGuide();
}

const rowOf = (step: number) => DataManager.getJsonItem('JsonGuideNewSteps', step);
const isLesson = (step: number): boolean => rowOf(step)?.gtype === 0;

function begin(step: number, done: number): void {
  instance.isShow = true;
  current = step;
  DataManager.userValue.step_point = step;
  report(done, step);
  if (overlay) overlay.lead(step);
  else void speaker.load([{ desc: '', run: fetchOverlay }]).then(leadOn);
}

async function fetchOverlay(): Promise<void> {
  overlay ??= await makeOverlay();
}
function leadOn(): void {
  if (instance.isShow) overlay?.lead(current);
}

function goOn(): void {
  const { id, nextstep, jump_id: story } = rowOf(DataManager.userValue.step_point)!;
  if (nextstep > 0) return begin(nextstep, id);
  stop();
  report(id, Math.max(story, 0));
  if (story > 0) {
    // Nothing else comes in between while it is fetched.
    DataManager.userValue.step_point = story;
    void showPopup('DialoguePopup', story);
  }
  if (id === LAST_OF_FIRST && GameConfig.LOGIN_PLATFORM === 'miravo_qq')
    for (const event of ['6', '4']) PlatformManager.instance.ExtraFunction(event);
}

function stop(): void {
  instance.isShow = false;
  instance.guideId = 0;
  DataManager.userValue.step_point = 0;
  overlay?.removeSelf();
}

function startFollowing(): void {
  const [next, ...others] = following.lessons.filter((lesson) => isLesson(lesson) && !isLearnt(lesson));
  following.lessons = others;
  if (!next) return;
  begin(next, 0);
  whenIdle(startFollowing);
}

/** Tells the server which step is done and with which one to go on; what it has not heard, when the connection is back. */
function report(done: number, next: number): void {
  const step: Step = [done, next];
  untold.add(step);
  GlobalModel.instance.addEventListener('EnterGameRequestCompleteEvent', instance, catchUp);
  if (SocketConnection.instance.isConnected) tell(step);
}

function tell(step: Step): void {
  GlobalModel.instance.doGuiComplete(...step, () => untold.delete(step));
}

/** Meanwhile the player's record came with the step that the server knew. */
function catchUp(): void {
  const [, step] = [...untold].at(-1) ?? [];
  if (step === undefined) return;
  DataManager.userValue.step_point = step;
  for (const each of untold) tell(each);
}
