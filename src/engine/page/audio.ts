import { Logger } from '../Logger';
import type { Host, MusicPlayer } from '../host';

/** A sound that had to wait longer for the browser's leave is dropped. */
const TOO_LATE = 200;

/** Seconds within which a sound heard again would only be a louder one. */
const AT_ONCE = 0.03;

/** Browsers stay silent until the player touches the page; any of these may count. */
const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown'];

/** Plays music and sounds on the page, silent while it is in the background. */
export function pageAudio(): Pick<Host, 'playSound' | 'music'> {
  const music = pageMusic();
  const decoded = new WeakMap<ArrayBuffer, Promise<AudioBuffer | undefined>>();
  const started = new WeakMap<AudioBuffer, number>();
  let context: AudioContext | undefined;

  const update = (): void => {
    void (document.hidden ? context?.suspend() : context?.resume());
    music.update();
  };
  const touched = (): void => {
    context ??= new AudioContext();
    update();
  };
  document.addEventListener('visibilitychange', update);
  for (const gesture of GESTURES) addEventListener(gesture, touched, { capture: true, passive: true });

  return {
    music,
    async playSound(file) {
      if (!context || document.hidden) return;
      const asked = performance.now();
      const sound = decoded.get(file) ?? decode(context, file);
      decoded.set(file, sound);
      const buffer = await sound;
      if (context.state !== 'running') await context.resume();
      if (!buffer || performance.now() - asked > TOO_LATE) return;
      const now = context.currentTime;
      if (now - (started.get(buffer) ?? -1) < AT_ONCE) return;
      started.set(buffer, now);
      const source = new AudioBufferSourceNode(context, { buffer });
      source.connect(context.destination);
      source.start();
    },
  };
}

async function decode(context: AudioContext, file: ArrayBuffer): Promise<AudioBuffer | undefined> {
  try {
    // Decoding takes the bytes away, so it gets its own.
    return await context.decodeAudioData(file.slice(0));
  } catch (error) {
    Logger.log(`Could not read a sound: ${String(error)}`);
    return undefined;
  }
}

/** One element streams all music: a browser that let it play once also lets it play the next piece. */
function pageMusic(): MusicPlayer & { update(): void } {
  const element = new Audio();
  let paused = false;
  let playing = false;
  let ended = (): void => {};

  const update = (): void => {
    if (!playing || paused || document.hidden) element.pause();
    // Refused before the first gesture, which then asks again.
    else if (element.paused) element.play().catch(() => {});
  };
  const end = (): void => {
    playing = false;
    ended();
  };
  element.addEventListener('ended', end);
  element.addEventListener('error', () => {
    Logger.log(`Could not play ${element.src}`);
    end();
  });

  return {
    update,
    play(address, repeat, whenEnded) {
      ended = whenEnded;
      element.src = address;
      element.loop = repeat;
      playing = true;
      update();
    },
    stop() {
      playing = false;
      update();
    },
    pause(pause) {
      paused = pause;
      update();
    },
  };
}
