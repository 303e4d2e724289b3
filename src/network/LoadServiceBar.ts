import { speaker } from '#framework/speaker';
import { UpdateManager } from '#managers/UpdateManager';
import { isAnswerAwaited } from './routing';
import { SocketConnection } from './SocketConnection';

/** Quick answers never show the bar. */
const DELAY = 500;
/** The same for answers that nobody waits for: what stays away longer may have been lost with the connection. */
const QUIET_DELAY = 5000;
/** So long after the bar has appeared the connection counts as lost. */
const PATIENCE = 15_000;

let isShown = false;
/** Who waits for an answer: the player, or only the screen, for what was asked quietly. */
let waiting: 'player' | 'screen' | undefined;
let isQuiet = false;
/** The bar appears soon. */
let isComing = false;

function appear(): void {
  cover();
  // Where no answer can come, nobody has to wait for it.
  if (SocketConnection.instance.isClosed) giveUp();
  else UpdateManager.instance.delayCall(instance, giveUp, PATIENCE);
}

function giveUp(): void {
  speaker.reconnect();
}

function cover(): void {
  isComing = false;
  isShown = true;
  speaker.showWaiting();
}

const instance = {
  /** Whether the player waits for an answer, also while that is too short for the bar, or another one has taken it away. */
  get isAwaiting(): boolean {
    return waiting === 'player' || isAnswerAwaited();
  },

  /** Covers the screen unless an answer comes soon. Without `check` it does so at once, until `Hide` is called. */
  Show(check = true): void {
    waiting = 'player';
    if (!check) return cover();
    // Without a connection, who taps on impatiently doesn't put off the way back.
    if (isComing && SocketConnection.instance.isClosed) return;
    isComing = true;
    UpdateManager.instance.delayCall(instance, appear, DELAY);
  },

  /**
   * What is asked for meanwhile, and what follows from its answers, nobody waits for: it renews what the player looks at. The
   * same goes for all that follows from pushes and from the ends of countdowns.
   */
  quietly(ask: () => void): void {
    const wasQuiet = isQuiet;
    isQuiet = true;
    try {
      ask();
    } finally {
      isQuiet = wasQuiet;
    }
  },
  get isQuiet(): boolean {
    return isQuiet;
  },
  /** Something was asked for quietly. */
  ShowLate(): void {
    if (waiting) return;
    waiting = 'screen';
    UpdateManager.instance.delayCall(instance, appear, QUIET_DELAY);
  },
  /** Its answer has come. Whoever waits for another one goes on waiting. */
  HideLate(): void {
    if (waiting === 'screen') instance.Hide();
  },

  Hide(): void {
    waiting = undefined;
    isComing = false;
    UpdateManager.instance.removeDelayCall(instance, appear);
    UpdateManager.instance.removeDelayCall(instance, giveUp);
    if (isShown) speaker.hideWaiting();
    isShown = false;
  },
};

/** The one waiting bar of all requests: whatever arrives first takes it away. */
export const LoadServiceBar = { instance };
