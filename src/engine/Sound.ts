import { host } from './host';
import { loader } from './Loader';

/** A sound that takes longer to load no longer fits what it was meant for. */
const TOO_LATE = 500;

/** Short sounds, any number at once, and one piece of music. */
class Sound {
  soundMuted = false;
  #musicMuted = false;
  #music: { path: string; repeat: boolean } | undefined;

  /** Path of the music that plays, or would play if it weren't muted. */
  get music(): string | undefined {
    return this.#music?.path;
  }

  get musicMuted(): boolean {
    return this.#musicMuted;
  }
  set musicMuted(muted: boolean) {
    this.#musicMuted = muted;
    host.music.pause(muted);
  }

  playSound(path: string): void {
    if (this.soundMuted) return;
    const file = loader.getRes(path);
    if (file) host.playSound(file as ArrayBuffer);
    else void this.#playOnceLoaded(path);
  }

  /** Plays music once or endlessly. Endless music that plays already goes on. */
  playMusic(path: string, loops = Number.POSITIVE_INFINITY): void {
    const repeat = loops !== 1;
    if (repeat && this.#music?.repeat && path === this.#music.path) return;
    const music = { path, repeat };
    this.#music = music;
    host.music.play(loader.addressOf(path), repeat, () => {
      if (music === this.#music) this.#music = undefined;
    });
  }

  stopMusic(): void {
    this.#music = undefined;
    host.music.stop();
  }

  async #playOnceLoaded(path: string): Promise<void> {
    const asked = Date.now();
    if (!(await loader.demand(path)) || Date.now() - asked > TOO_LATE || this.soundMuted) return;
    host.playSound(loader.getRes(path) as ArrayBuffer);
  }
}

export const sound = new Sound();
