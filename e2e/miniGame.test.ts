/**
 * Tests the game as a mini-game inside a host app (another app on the phone). The host app gives the mini-game a canvas
 * and functions of its own, but no web page.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { HostPlayer } from './HostPlayer';
import type { Sandbox } from './Stretch';
import { serveBuild } from './serveBuild';

/** Sounds that the simulated phone has played. */
declare const heard: string[];

let sandbox: Sandbox;
let player: HostPlayer;

beforeAll(async () => {
  sandbox = await serveBuild();
  player = await HostPlayer.at(`${sandbox.address}minigame.html`);
});
afterAll(async () => {
  await player?.leaves();
  sandbox?.close();
});

const her = () => sandbox.game.world.players.findLast(({ openId }) => openId?.includes('wx_'));

it('works without a web page, from the login to the main city, and after the player has left the app for a moment', async () => {
  await player.sees('AgreeStatementDialog');
  await player.taps('btnOk');
  await player.sees('OpeningView2');
  await player.opens('imgContinue', 'MainCityView');
  // The new-player guide first shows the city. The player has to tap the controls that the guide points at.
  await player.follows(['btnMainCity', 'btnHome', 'btnMainShop', 'MainTaskView'], 'MainTaskDialogView');
  await player.opens('btnClose', 'MainCityView');
  await expect.poll(() => player.page.evaluate(() => heard.length)).toBeGreaterThan(0);

  await player.taps('btnMainCity');
  await player.opens('imgIcon', 'FriendView', await player.rowWith('listRight', '好友'));
  await player.opens('btnAdd', 'FriendAddView');
  await player.types('inputName', '温小炉');
  // The list shows recommended players until the game has received the typed name, so the search is repeated.
  const searches = async () => {
    await player.taps('btnSearch');
    return player.ask('find', 'lbName', { list: 'listPlayer', row: 1 });
  };
  await expect.poll(searches).toBe(null);
  await player.rowWith('listPlayer', '温小炉');

  const before = await player.page.evaluate(() => heard.length);
  await player.isPutAway();
  await expect.poll(() => player.page.evaluate(() => heard.length)).toBeGreaterThan(before);
  const playerId = her()?.playerId ?? 0;
  sandbox.game.cut(playerId);
  await expect.poll(() => sandbox.game.isOnline(playerId)).toBe(true);
  await player.opens('btnClose', 'FriendView');
  expect(player.errors).toEqual([]);
});
