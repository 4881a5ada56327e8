/**
 * Plays the built client in a real browser: from the first screen to the main city, through several features, and back
 * to the login.
 */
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

it('leads a new player from the agreement to the main city', async () => {
  await player.sees('AgreeStatementDialog');
  // Phones are slow, so the first screen must not wait for files that are only needed later.
  expect(await player.page.evaluate(bytesSoFar)).toBeLessThan(1.5 * 2 ** 20);
  await player.taps('btnOk');
  await player.logsIn(first, true);
  await player.seesStory();
  const role = sandbox.game.world.byOpenId(first);
  expect([await player.text('txtUserName'), await player.text('lbLv')]).toEqual([role?.nickname, String(role?.level)]);
  // The new-player guide first shows the city. Until the player has tapped these controls, no other control can be
  // tapped.
  await player.goesBy(['btnMainCity', 'btnHome', 'btnMainShop', 'MainTaskView'], 'MainTaskDialogView');
  await player.taps('btnClose');
  await player.comesHome();
});

it.each(Object.keys(stretches).sort())('plays the feature in %s', async (file) => {
  await stretches[file].walk(player, sandbox.game.world.byOpenId(first)?.playerId ?? 0, sandbox);
  // Closes the screens that open by themselves a little later.
  await player.comesHome();
});

it('keeps the city open when the connection breaks', async () => {
  const playerId = sandbox.game.world.byOpenId(first)?.playerId ?? 0;
  sandbox.game.cut(playerId);
  expect(sandbox.game.isOnline(playerId)).toBe(false);
  await expect.poll(() => sandbox.game.isOnline(playerId)).toBe(true);
  await player.sees('MainCityView');
});

/** Makes the graphics card lose its content, as phones do while the page is in the background. */
async function losesContent() {
  await player.page.evaluate(async () => {
    const card = document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context');
    card?.loseContext();
    await new Promise((done) => setTimeout(done, 100));
    card?.restoreContext();
  });
  await player.rests(500);
}

it('draws all pictures again after the graphics card has lost them', async () => {
  const before = await player.blackness();
  await losesContent();
  expect(await player.blackness()).toBeLessThan(before + 25);
});

it('draws all texts again after the graphics card has lost them', async () => {
  await player.goesBy(['btnRencai'], 'TalentInfoView');
  // On a larger page, the many texts of this screen need several textures.
  const { width, height } = player.page.viewportSize() ?? { width: 0, height: 0 };
  await player.page.setViewportSize({ width: 3 * width, height: 3 * height });
  await player.rests(2000);
  const before = await player.pixels();
  await losesContent();
  const after = await player.pixels();
  // Some pictures on this screen always move a little.
  expect(after.filter((pixel, index) => pixel !== before[index]).length).toBeLessThan(after.length / 50);
  await player.page.setViewportSize({ width, height });
  await player.taps('btnBack');
  await player.sees('MainCityView');
});

it('returns to the login if the server ends the session, and shows the next account no data of the first account', async () => {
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

/** Runs in the page: returns how many bytes it has loaded so far. */
function bytesSoFar() {
  const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  return files.reduce((bytes, { transferSize }) => bytes + transferSize, 0);
}
