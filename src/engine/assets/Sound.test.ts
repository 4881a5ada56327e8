/*
 * Runs the sound player against a fake sound library and a fake audio context. Downloads are
 * replaced so that a file's content is its own URL, which lets the fake library name the sounds it
 * plays. Playing sounds sit in `heard` until they are stopped or ended, and the tests compare the
 * names there. All tests share one player, so a test that changes a volume or mutes a kind has to
 * put it back.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clock } from '../Clock';
import { loader } from './Loader';
import { sounds } from './Sound';

/** Sounds that are playing now. Calling `complete` tells `Sound.ts` that the sound has ended. */
const heard = new Map<{ volume: number }, { name: string; complete: () => void }>();
const audioContext = {
  state: 'running',
  async resume() {
    audioContext.state = 'running';
  },
};
/**
 * Read by the mock factory when the library is imported, not when `vi.mock` is called. Stays true
 * after the first test, so the later tests depend on that one.
 */
let isOnline = false;
const page = new EventTarget();

vi.mock('@pixi/sound', () => {
  if (!isOnline) throw new Error('offline');
  return {
    sound: { context: { audioContext } },
    Sound: {
      from({ source, loaded }: { source: ArrayBuffer; loaded: (error: null, sound: object) => void }) {
        const name = new TextDecoder().decode(source);
        const play = ({ complete, volume }: { complete: () => void; volume: number }) => {
          const instance = { volume, stop: () => heard.delete(instance) };
          heard.set(instance, { name, complete });
          return instance;
        };
        loaded(null, { play, context: { audioContext } });
      },
    },
  };
});

const names = () => [...heard.values()].map(({ name }) => name);
const settle = () => new Promise((done) => setTimeout(done, 5));
const end = () => {
  // Loops over a copy, because `complete` can start the next repetition at once. That adds a new
  // entry to `heard`, which a loop over the map itself would reach and end too.
  for (const [instance, { complete }] of [...heard]) {
    heard.delete(instance);
    complete();
  }
};

beforeEach(() => {
  audioContext.state = 'running';
  vi.stubGlobal('document', page);
  vi.spyOn(loader, 'fetchFile').mockImplementation(async (url) => new TextEncoder().encode(url).buffer);
});

afterEach(() => {
  for (const kind of ['music', 'effects', 'voice'] as const) sounds.stop(kind);
  vi.unstubAllGlobals();
});

it('plays nothing while the sound library can not be loaded, and tries again with the next sound', async () => {
  sounds.playEffect('ding.mp3');
  await settle();
  expect(names()).toEqual([]);
  isOnline = true;
  sounds.playEffect('ding.mp3');
  await settle();
  expect(names()).toEqual(['ding.mp3']);
});

it('plays only the music that was requested last, in whatever order the files load', async () => {
  // The second call stops the run of a.mp3, so its load finds the run gone and plays nothing. The
  // third call finds b.mp3 among the runs and returns without restarting it.
  sounds.playMusic('a.mp3');
  sounds.playMusic('b.mp3');
  await settle();
  sounds.playMusic('b.mp3');
  await settle();
  expect(names()).toEqual(['b.mp3']);
  sounds.stop('music');
  expect(names()).toEqual([]);
});

it('plays an effect as many times as requested, and none while effects are muted', async () => {
  // The first `end` starts the sound again with a count of 1, and the second removes the run.
  sounds.playEffect('ding.mp3', false, 2);
  await settle();
  end();
  expect(names()).toEqual(['ding.mp3']);
  end();
  expect(names()).toEqual([]);
  sounds.mute('effects', true);
  sounds.playEffect('ding.mp3');
  await settle();
  sounds.mute('effects', false);
  expect(names()).toEqual([]);
});

it('multiplies the volume of an effect by the volume that is set for all effects', async () => {
  // 0.5 for the kind times 0.5 for the sound gives 0.25. Raising the kind to 1 gives 0.5, and also
  // restores the default for later tests.
  sounds.setVolume('effects', 0.5);
  const sound = sounds.playEffect('wind.mp3', true)!;
  sound.volume = 0.5;
  await settle();
  const [instance] = heard.keys();
  const before = instance.volume;
  sounds.setVolume('effects', 1);
  expect([before, instance.volume]).toEqual([0.25, 0.5]);
  sound.stop();
  expect(names()).toEqual([]);
});

it('keeps music that is requested before the first tap of the player, but drops effects and voices', async () => {
  audioContext.state = 'suspended';
  sounds.playMusic('a.mp3');
  sounds.playEffect('click.mp3');
  sounds.playVoice('hello.mp3');
  await settle();
  expect(names()).toEqual(['a.mp3']);
});

it('drops effects that load too late, unless they play in a loop', async () => {
  clock.hold();
  for (const name of ['bell.mp3', 'bell.mp3', 'coins.mp3']) sounds.playEffect(name);
  sounds.playEffect('rain.mp3', true);
  // Exceeds the limit of 1000 ms, which applies only to effects that don't loop.
  clock.move(5000);
  await settle();
  clock.release();
  expect(names()).toEqual(['rain.mp3']);
});

it('plays sounds again after a phone call, from the next tap on', async () => {
  audioContext.state = 'interrupted';
  sounds.playEffect('missed.mp3');
  await settle();
  page.dispatchEvent(new Event('touchend'));
  sounds.playEffect('click.mp3');
  await settle();
  expect(names()).toEqual(['click.mp3']);
});
