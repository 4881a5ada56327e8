/**
 * Plays sounds when the client runs as a mini-game. Each playing sound needs an audio player of the host app, which has
 * only a few.
 */
import { loader } from '../../assets/Loader';
import type { PlayableSound, SoundRun } from '../Device';
import { dropCopy, localFile } from './files';
import { type HostSound, type MiniGameHost, miniGameHost } from './MiniGameHost';

const loops = new Set<HostSound>();

/** Continues looped sounds when the player returns to the game. The host app stops all sounds when they leave it. */
export function resumeSounds() {
  for (const sound of loops) sound.play();
}

export async function readHostSound(path: string): Promise<PlayableSound | null> {
  if (!miniGameHost()?.createInnerAudioContext) return null;
  const url = loader.formatUrl(path);
  const fetch = () =>
    loader.queue.run(url, { priority: 1, cancelled: false }, () => localFile(url)) as Promise<string | null>;
  let src = await fetch();
  if (!src) return null;
  // Called after an error: deletes the stored copy of the file, which may be broken, and downloads the file again.
  const renew = async () => {
    if (src && (await dropCopy(src))) src = (await fetch()) ?? src;
  };
  return { isOpen: true, play: (options) => play(src as string, options, renew) };
}

function play(
  src: string,
  { loop, volume, muted, complete }: Parameters<PlayableSound['play']>[0],
  failed: () => unknown,
): SoundRun {
  const sound = (miniGameHost() as Required<MiniGameHost>).createInnerAudioContext();
  const state = { volume, muted };
  const apply = () => {
    sound.volume = state.muted ? 0 : state.volume;
  };
  const end = () => {
    loops.delete(sound);
    sound.destroy();
  };
  const over = () => {
    end();
    complete();
  };
  Object.assign(sound, { src, loop });
  apply();
  sound.onEnded(over);
  sound.onError((error) => {
    console.warn(`can't play ${src}`, error);
    void failed();
    over();
  });
  if (loop) loops.add(sound);
  sound.play();
  return {
    get volume() {
      return state.volume;
    },
    set volume(value) {
      state.volume = value;
      apply();
    },
    get muted() {
      return state.muted;
    },
    set muted(value) {
      state.muted = value;
      apply();
    },
    stop() {
      sound.stop();
      end();
    },
  };
}
