/** The road a player takes, in the built client in a real browser: from the address to the main city, out of it and back. */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { Player } from './Player';
import type { Sandbox, Stretch } from './Stretch';
import { serveBuild } from './serveBuild';

const stretches = import.meta.glob<Stretch>('./road/*.ts', { eager: true });

let sandbox: Sandbox;
let player: Player;
const first = `road${Date.now().toString(36)}`;

beforeAll(async () => {
  sandbox = await serveBuild();
  player = await Player.at(sandbox.address);
});
afterAll(async () => {
  await player?.leaves();
  sandbox?.close();
});

it('leads a new player from the agreement into her city', async () => {
  await player.sees('AgreeStatementDialog');
  // Phones are slow: what the first screen does without comes behind it.
  expect(await player.page.evaluate(bytesSoFar)).toBeLessThan(1.5 * 2 ** 20);
  await player.taps('btnOk');
  await player.logsIn(first, true);
  await player.seesStory();
  const role = sandbox.game.world.byOpenId(first);
  expect([await player.text('txtUserName'), await player.text('lbLv')]).toEqual([role?.nickname, String(role?.level)]);
  // Her first walk around the city: the guide closes all other ways.
  await player.goesBy(['btnMainCity', 'btnHome', 'btnMainShop', 'MainTaskView'], 'MainTaskDialogView');
  await player.taps('btnClose');
  await player.comesHome();
});

it.each(Object.keys(stretches).sort())('goes on with %s', async (file) => {
  await stretches[file].walk(player, sandbox.game.world.byOpenId(first)?.playerId ?? 0, sandbox);
  // What comes up by itself may come late.
  await player.comesHome();
});

it('keeps the city through a dropped line', async () => {
  const playerId = sandbox.game.world.byOpenId(first)?.playerId ?? 0;
  sandbox.game.cut(playerId);
  expect(sandbox.game.isOnline(playerId)).toBe(false);
  await expect.poll(() => sandbox.game.isOnline(playerId)).toBe(true);
  await player.sees('MainCityView');
});

it('shows all pictures again after the graphics card has dropped them', async () => {
  const before = await player.blackness();
  await player.page.evaluate(async () => {
    const card = document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context');
    card?.loseContext();
    await new Promise((done) => setTimeout(done, 100));
    card?.restoreContext();
  });
  await player.rests(500);
  expect(await player.blackness()).toBeLessThan(before + 25);
});

it('leads a player who was sent out back to the login, where another account sees nothing of hers', async () => {
  const hers = await player.text('txtUserName');
  sandbox.game.kick(sandbox.game.world.byOpenId(first)?.playerId ?? 0);
  await player.sees('CommonAlertDialog');
  await player.taps('btnConfirm');
  const second = `${first}b`;
  await player.logsIn(second, true);
  await player.seesStory();
  const own = await player.text('txtUserName');
  expect([own, own === hers]).toEqual([sandbox.game.world.byOpenId(second)?.nickname, false]);
  expect(player.errors).toEqual([]);
});

/** In the page: what has travelled to it. */
function bytesSoFar() {
  const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  return files.reduce((bytes, { transferSize }) => bytes + transferSize, 0);
}
