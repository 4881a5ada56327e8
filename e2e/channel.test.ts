/**
 * Tests login and payment on the web page of a platform (a website that offers the game). Here, the platform sends each
 * of its answers twice.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { setMood } from '../sandbox/backend/backend';
import { eItem } from '../src/core/defs/eItem';
import type { Client } from '../src/start/door';
import { Player } from './Player';
import type { Sandbox } from './Stretch';
import { serveBuild } from './serveBuild';

declare const client: Client;

let sandbox: Sandbox;
let player: Player;

beforeAll(async () => {
  sandbox = await serveBuild();
  setMood('host/', 'twice');
  player = await Player.at(`${sandbox.address}?web=dd&guide=1`);
});
afterAll(async () => {
  await player?.leaves();
  setMood('host/', 'well');
  sandbox?.close();
});

it('lets a player log in with an account of the platform and buy diamonds', async () => {
  await player.sees('AgreeStatementDialog');
  await player.taps('btnOk');
  await player.page.click('#channel-login button');
  await player.sees('NoticeLoginView');
  await player.taps('btnClose');
  await player.sees('LoginView');
  await player.taps('btnLogin');
  await player.arrives();
  await player.goesBy(['viewRes'], 'RechargeDiamondView');
  await player.finds('listDiamond');
  // The price isn't a button: a tap anywhere on the pack buys it.
  const { x, y, width, height } = (await player.page.evaluate(() => client.find('lbPrice', { row: 0 })))!;
  await player.page.mouse.click(x + width / 2, y + height / 2);
  await player.page.click('#channel-pay button');
  const her = sandbox.game.world.players.findLast(({ openId }) => openId?.startsWith('h5_'));
  // The first purchase of each pack gives twice as many diamonds.
  await expect.poll(() => her?.items[eItem.DIAMONDS]).toBe(500 + 2 * 60);
  expect(player.errors).toEqual([]);
});
