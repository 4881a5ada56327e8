/** Plays sounds in a web page. */
import type { Sound } from '@pixi/sound';
import { loader } from '../assets/Loader';
import type { PlayableSound, SoundRun } from './Device';

/** Sound library. It isn't loaded before the first sound, because loading it opens the audio device. */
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
    // Decode a copy, because decoding empties the buffer, and the loader may still need it.
    player.Sound.from({ source: source.slice(0), preload: true, loaded });
  });
}

/**
 * After a phone call, resumes the sound at the player's next tap. The library only resumes sound that is "suspended",
 * but Safari calls this state "interrupted".
 */
function wakeByTaps(player: typeof import('@pixi/sound')) {
  const { audioContext } = player.sound.context;
  const wake = () => {
    // `resume` fails while a phone call lasts, so each tap tries again.
    if (audioContext?.state === 'interrupted') audioContext.resume().catch(() => {});
  };
  for (const tap of ['mousedown', 'touchend']) document.addEventListener(tap, wake, true);
  return player;
}

/** Called if the library can't be loaded. The next sound then tries to load it again. */
function forgetLibrary(error: unknown) {
  library = undefined;
  console.warn("can't load the sound library", error);
  return null;
}

const playable = (sound: Sound): PlayableSound => ({
  get isOpen() {
    const { audioContext } = sound.context;
    return !audioContext || audioContext.state === 'running';
  },
  play: (options) => sound.play(options) as SoundRun,
});
