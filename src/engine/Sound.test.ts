/*
 * Replaces the host's file fetching and audio output with recorders, then checks what the shared
 * sound object plays, and when. Fetched files contain their own address, so a played buffer can be
 * read back as a path.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from './host';
import { loader } from './Loader';
import { sound } from './Sound';

const CLICK = 'audio/sound/normal_button.wav';
let played: string[];
let end: () => void;

beforeEach(() => {
  played = [];
  host.fetchFile = async (address) => new TextEncoder().encode(address).buffer;
  host.playSound = (file) => void played.push(new TextDecoder().decode(file));
  host.music = {
    play: (address, repeat, ended) => {
      played.push(`${address} ${repeat}`);
      end = ended;
    },
    stop: () => played.push('stop'),
    pause: (paused) => played.push(`pause ${paused}`),
  };
});

test('a sound plays at once when it is loaded, and not at all when it arrives too late or muted', async () => {
  sound.playSound(CLICK);
  await vi.waitFor(() => expect(played).toEqual([CLICK]));
  sound.playSound(CLICK);
  // Played inside the call, without waiting, because the loader has the file by now.
  expect(played).toHaveLength(2);
  sound.soundMuted = true;
  sound.playSound(CLICK);
  sound.soundMuted = false;
  expect(played).toHaveLength(2);

  const now = Date.now();
  host.fetchFile = async () => {
    // The clock jumps 3 s while the file loads, well past the 500 ms after which a sound is
    // dropped.
    vi.spyOn(Date, 'now').mockReturnValue(now + 3000);
    return new ArrayBuffer();
  };
  sound.playSound('audio/sound/slow.wav');
  await vi.waitFor(() => expect(loader.getRes('audio/sound/slow.wav')).toBeDefined());
  vi.restoreAllMocks();
  expect(played).toHaveLength(2);
});

test('music can be resumed by its path after another piece played once', () => {
  sound.playMusic('main.mp3');
  sound.playMusic('main.mp3');
  const { music } = sound;
  sound.playMusic('win.mp3', 1);
  // The next play overwrites `end`; calling the old one late must not clear the music that
  // replaced it.
  const endOfWin = end;
  sound.playMusic(music!);
  endOfWin();
  expect(played).toEqual(['main.mp3 true', 'win.mp3 false', 'main.mp3 true']);
  expect(sound.music).toBe('main.mp3');
  sound.playMusic('win.mp3', 1);
  end();
  expect(sound.music).toBeUndefined();
});
