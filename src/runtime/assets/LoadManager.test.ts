/**
 * Tests what loads after the player taps Start. The login, the player's data and the files may be ready in any order.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { tables } from '../../../sandbox/tables';
import { packFile } from '../../../sandbox/tables/pack';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { gameContext } from '../../core/util/gameContext';
import { clock, loader, sceneMap, stage } from '../../engine';
import { LineError } from '../../engine/assets/fetchFile';
import { AppFacade } from '../../framework/AppFacade';
import { Command } from '../../framework/Command';
import { EventCenter } from '../../framework/EventCenter';
import { host } from '../../framework/host';
import { forgetSingles } from '../../framework/single';
import { LoadManager, type LoadProgress } from './LoadManager';
import { WxLocalFile } from './WxLocalFile';

let files: Record<string, unknown>;
let steps: (LoadProgress | string)[];
let texts: string[];

/**
 * Writes the failure into the same list as the progress steps, so that tests can check after which
 * step it came.
 */
class OnLoadFail extends Command {
  override execute() {
    steps.push('failed');
  }
}

beforeEach(() => {
  forgetSingles();
  clock.hold();
  steps = [];
  texts = [];
  Global.isLogin = false;
  files = { 'ref/ref0.json': packFile(tables), 'ui.json': { 'ui/some/Scene': { type: 'View' } } };
  // Every file except the two above fails. Loading goes on without fonts and atlases, but not
  // without the tables or the layouts.
  loader.fetchFile = async (url) => {
    if (!(url in files)) throw new Error('404');
    return files[url];
  };
  AppFacade.it.registerCommand(NotifyName.LOAD_FAIL, OnLoadFail);
});
afterEach(() => {
  clock.release();
  LoadManager.ins().clearLoadProgress();
  // The constructor of `LoadManager` adds listeners with itself as caller, and `load` may add one
  // for the login. If they stayed, they would also react to the events of later tests.
  EventCenter.ED.offAllCaller(LoadManager.ins());
});

function start() {
  const progress = (step: LoadProgress) => steps.push(step);
  LoadManager.ins().enterGameLoad(progress, (text: string) => texts.push(text));
}

const values = () => steps.map((step) => (typeof step === 'string' ? step : step.value));
const until = (done: () => boolean) => expect.poll(done).toBe(true);

it("moves the progress bar step by step, and waits for the login, the files and the player's data", async () => {
  start();
  await until(() => values().includes(0.9));
  expect(steps.filter((step) => typeof step !== 'string' && step.request)).toHaveLength(1);
  expect(sceneMap.has('ui/some/Scene')).toBe(true);
  // The bar reaches 0.9 shortly before `load` starts to listen for `LOAD_OPENING_RES`. Without
  // this pause, the event could be sent too early and be lost.
  await new Promise((done) => setTimeout(done, 20));
  EventCenter.event(NotifyName.LOAD_OPENING_RES);
  await until(() => LoadManager.ins().isLoaded);
  // The value 1 is still missing although all files are there, because the player's data hasn't
  // arrived. Setting `isRequestEnd` below moves the bar at once, so no wait is needed after it.
  expect(values()).toEqual([0.5, 0.65, 0.8, 0.9, 0.95]);
  LoadManager.ins().isRequestEnd = true;
  expect(steps.at(-1)).toMatchObject({ value: 1, finish: true });
});

it('loads the ground that players see first in the main city, before the city opens', async () => {
  const { fetchFile } = loader;
  const asked = new Set<string>();
  loader.fetchFile = (...file) => {
    asked.add(file[0]);
    return fetchFile(...file);
  };
  // With the login already done, `load` goes straight on to the last files, and no event has to be
  // sent.
  Global.isLogin = true;
  start();
  await until(() => LoadManager.ins().isLoaded);
  await new Promise(setImmediate);
  expect([...asked].filter((url) => url.includes('bg/'))).toEqual([
    'ui/bg/maincity_bg_03.jpg',
    'ui/bg/maincity_bg_02.jpg',
  ]);
});

describe('loading', () => {
  // Each step moves the bar before it loads anything, so the value of the failed step is still in
  // the list: 0.5 for the tables, 0.65 for the layouts.
  it.each([
    ['the tables', 'ref/ref0.json', [0.5, 'failed']],
    ['the layouts', 'ui.json', [0.5, 0.65, 'failed']],
  ])('fails if %s are missing', async (_, file, expected) => {
    delete files[file];
    start();
    await until(() => steps.at(-1) === 'failed');
    expect(values()).toEqual(expected);
  });
});

it('on a slow connection, loads the fonts only while no other file is loading', async () => {
  const asked: string[] = [];
  const { fetchFile } = loader;
  loader.fetchFile = (...file) => {
    asked.push(file[0]);
    return fetchFile(...file);
  };
  // Both calls of `preLoadFonts` below start their own pass through the fonts, so the same path
  // may be requested twice.
  const fonts = () => [...new Set(asked)].filter((url) => url.endsWith('.ttf'));
  const pass = async (quarters = 8) => {
    for (let quarter = 0; quarter < quarters; quarter++) {
      clock.move(250);
      stage.step();
      // Lets the code that waits in `sleep` go on and start its next wait before the clock moves
      // again.
      await new Promise(setImmediate);
    }
  };
  LoadManager.ins().preLoadFonts(true);
  // The player logs out, and returns to the login screen before the fonts have loaded.
  LoadManager.ins().preLoadFonts();
  start();
  await until(() => values().includes(0.9));
  await pass();
  // Two seconds have passed, but the fonts hold back as long as `onProgress` is set, which lasts
  // until `clearLoadProgress`.
  expect(fonts()).toEqual([]);
  LoadManager.ins().clearLoadProgress();
  // After a disturbance, three quiet quarters of a second are enough for the first font. The
  // second font needs four more of its own, so it can't follow within this pass.
  await pass(4);
  await until(() => fonts().length === 1);
  start();
  await pass();
  expect(fonts()).toHaveLength(1);
  LoadManager.ins().clearLoadProgress();
  await pass();
  await until(() => fonts().length > 1);
});

it('loads the fonts after the player taps Start if the connection was broken before', async () => {
  const { fetchFile } = loader;
  let isBroken = true;
  const arrived: string[] = [];
  loader.fetchFile = async (url, ...how) => {
    if (!url.endsWith('.ttf')) return fetchFile(url, ...how);
    if (isBroken) throw new LineError();
    arrived.push(url);
    throw new Error('no font after all');
  };
  LoadManager.ins().preLoadFonts();
  // Gives the first requests time to fail while the connection is still broken.
  await new Promise((done) => setTimeout(done, 20));
  isBroken = false;
  start();
  await until(() => values().includes(0.9));
  // `loadFonts` calls `fetchFonts` again, which must request both fonts anew. The order in which
  // they arrive doesn't matter here.
  expect([...new Set(arrived)].sort()).toEqual(['font/fz.ttf', 'font/hky.ttf']);
});

it('stops loading when the player logs out', async () => {
  Global.isLogin = true;
  start();
  // `start` has already run up to the first wait, so 0.5 is reported. `clear` then changes `run`,
  // and `load` returns after the tables without a further step or a failure message.
  LoadManager.ins().clear();
  await new Promise((done) => setTimeout(done, 50));
  expect([values(), LoadManager.ins().isLoaded]).toEqual([[0.5], false]);
});

it.each([
  ['never answers for a font', () => {}],
  ['throws an error for a font', () => JSON.parse('')],
])('saves its files on the device in a mini-game, and goes on if the host %s', async (_, loadFont) => {
  host.isMiniGame = true;
  gameContext.channel = () => ({ loadFont });
  // The spy stays in place after the first case, so its calls must be cleared or the second case
  // would count them too.
  const kept = vi.spyOn(WxLocalFile, 'cacheFile').mockClear();
  LoadManager.ins().preLoadFonts();
  start();
  await until(() => values().includes(0.8));
  // The clock is held, so a time limit on the wait for a font can run out only if the test moves
  // it.
  clock.move(10_000);
  stage.step();
  await until(() => values().includes(0.9));
  host.isMiniGame = false;
  expect(kept.mock.calls.map(([key]) => key)).toEqual(['ref/ref0.json', 'ui.json']);
});

it('shows the texts of a loading step one after another, and keeps the last one', () => {
  start();
  // Nothing is awaited in this loop, so loading can't reach the next step and bring new texts.
  // Seconds 1 and 2 show the two texts, second 3 stops the timer, and second 4 changes nothing.
  for (let second = 0; second < 4; second++) {
    clock.move(1000);
    stage.step();
  }
  expect(texts).toHaveLength(2);
});
