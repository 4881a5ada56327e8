/*
 * Checks that volume settings written through the manager's setters are saved as text, and that
 * `init` puts them back into the sound engine.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { sounds } from '../../engine';
import { MusicManager } from './MusicManager';

afterEach(() => vi.unstubAllGlobals());

it('restores the saved volume settings of the player', () => {
  const texts = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => texts.set(key, text),
  });
  const music = MusicManager.ins();
  music.musicVolume = 0.4;
  music.mutedVoiceEffectc = true;
  // Changes the engine directly, which saves nothing, so the 0.4 and the muted voice can only come
  // back through `init`.
  sounds.setVolume('music', 1);
  sounds.mute('voice', false);
  MusicManager.init();
  expect([music.musicVolume, music.mutedVoiceEffectc, music.mutedMusic, music.musicSoundeffects]).toEqual([
    0.4,
    true,
    false,
    1,
  ]);
  sounds.mute('voice', false);
});
