/** Plays sounds on a page. */
import type { Sound } from '@pixi/sound';
import { loader } from '../assets/Loader';
import type { PlayableSound, SoundRun } from './Device';

/** The library opens the device's audio as soon as it loads, so that it comes with the first sound. */
let library: Promise<typeof import('@pixi/sound') | null> | undefined;

export async function readPageSound(path: string): Promise<PlayableSound | null> {
  library ??= import('@pixi/sound').catch(forgetLibrary);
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

/** The next sound asks for it again. */
function forgetLibrary(error: unknown) {
  library = undefined;
  console.warn("can't play sounds yet", error);
  return null;
}

const playable = (sound: Sound): PlayableSound => ({
  get isOpen() {
    return sound.context.audioContext?.state !== 'suspended';
  },
  play: (options) => sound.play(options) as SoundRun,
});
