/** Plays sounds on a page. */
import type { Sound } from '@pixi/sound';
import { loader } from '../assets/Loader';
import type { PlayableSound, SoundRun } from './Device';

/** The library opens the device's audio as soon as it loads, so that it comes with the first sound. */
let library: Promise<typeof import('@pixi/sound') | null> | undefined;

export async function readPageSound(path: string): Promise<PlayableSound | null> {
  library ??= import('@pixi/sound').then(wakeByTaps).catch(forgetLibrary);
  const content = loader.read<ArrayBuffer>(path, { type: 'buffer', cache: false });
  const player = await library;
  const source = await content;
  if (!player || !source) return null;
  return new Promise((resolve) => {
    const loaded = (error: Error | null, sound?: Sound) => {
      if (error) console.warn(`can't play ${path}`, error);
      resolve(error || !sound ? null : playable(sound));
    };
    // Decoding empties the buffer, which the loader may still hold.
    player.Sound.from({ source: source.slice(0), preload: true, loaded });
  });
}

/** A phone call leaves Safari's audio "interrupted", and the library wakes only what is "suspended". */
function wakeByTaps(player: typeof import('@pixi/sound')) {
  const { audioContext } = player.sound.context;
  const wake = () => {
    // During the call it refuses.
    if (audioContext?.state === 'interrupted') audioContext.resume().catch(() => {});
  };
  for (const tap of ['mousedown', 'touchend']) document.addEventListener(tap, wake, true);
  return player;
}

/** The next sound asks for it again. */
function forgetLibrary(error: unknown) {
  library = undefined;
  console.warn("can't play sounds yet", error);
  return null;
}

const playable = (sound: Sound): PlayableSound => ({
  get isOpen() {
    const { audioContext } = sound.context;
    return !audioContext || audioContext.state === 'running';
  },
  play: (options) => sound.play(options) as SoundRun,
});
