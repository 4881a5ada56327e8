/** Two new players become friends and chat. Each of them immediately sees what the other one does. */
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { Client } from '../src/start/door';
import { comesToTown, read, rowWith, soon, taps } from './company';
import { Player } from './Player';
import type { Sandbox } from './Stretch';
import { serveBuild } from './serveBuild';

declare const client: Client;

let sandbox: Sandbox;
let player: Player;
let other: Player;
const MOST_LINES = 8;
const account = `pair${Date.now().toString(36)}`;

beforeAll(async () => {
  sandbox = await serveBuild();
  // This parameter turns off the new-player guide, which would open other screens.
  const address = `${sandbox.address}?guide=1`;
  [player, other] = [await Player.at(address), await Player.at(address)];
});
afterAll(async () => {
  await player?.leaves();
  await other?.leaves();
  sandbox?.close();
});

const nameOf = (openId: string) => sandbox.game.world.byOpenId(openId)?.nickname ?? '';

it('lets two new players become friends and chat', async () => {
  await comesToTown(player, account);
  await comesToTown(other, `${account}b`);
  const [hers, others] = [nameOf(account), nameOf(`${account}b`)];

  await opensFriends(other);
  await other.taps('btnAdd');
  await other.types('inputName', hers);
  await other.taps('btnSearch');
  await expect.poll(() => read(other, 'lbName', { list: 'listPlayer', row: 0 })).toBe(hers);
  await taps(other, 'btnYes', { list: 'listPlayer', row: 0 });
  await other.taps('btnClose');

  await opensFriends(player);
  await player.taps('btnAdd');
  await player.taps('item1');
  await expect.poll(() => read(player, 'lbName', { list: 'listPlayer', row: 0 })).toBe(others);
  await taps(player, 'btnYes', { list: 'listPlayer', row: 0 });
  await expect.poll(() => read(other, 'lbName', { list: 'listFriend', row: 0 }), soon).toBe(hers);
  await player.taps('btnClose');
  await player.comesHome();

  await taps(other, 'head', { list: 'listFriend', row: 0 });
  await other.sees('OtherPlayerDescDialog');
  await other.taps('btnChat');
  await other.sees('ChatDialogView');
  await says(other, '你好呀');
  await player.goesBy(['boxChatPreview'], 'ChatDialogView');
  const tab = { list: 'listTab', row: await rowWith(player, 'listTab', '私聊', 'btnTab') };
  await expect.poll(() => read(player, 'lbCount', tab), soon).toBe('1');
  await taps(player, 'btnTab', tab);
  await taps(player, 'lbName', { list: 'listPartner', row: 0 });
  await expect.poll(() => read(player, 'lbMsg', { row: 0 })).toBe('你好呀');
  await says(player, '街上见');
  await expect.poll(() => read(other, 'lbMsg', { row: 1 }), soon).toBe('街上见');
  await isQuick(player, other, '看见你了');

  for (const each of [player, other]) {
    await taps(each, 'btnTab', { list: 'listTab', row: await rowWith(each, 'listTab', '世界', 'btnTab') });
  }
  await isQuick(other, player, '今天好热闹');
  await player.comesHome();
  expect([...player.errors, ...other.errors]).toEqual([]);
});

async function opensFriends(player: Player) {
  const list = 'listRight';
  await player.comesHome();
  await player.taps('btnMainCity');
  await taps(player, 'imgIcon', { list, row: await rowWith(player, list, '好友') });
  await player.sees('FriendView');
}

/**
 * Checks that a chat message reaches the other player's screen within a second. One fast message is enough, because a
 * busy machine may delay some of them.
 */
async function isQuick(from: Player, to: Player, text: string) {
  const times: number[] = [];
  while (times.length < MOST_LINES && Math.min(...times) >= 1000) {
    const line = `${text}，${times.length + 1}`;
    // The chat makes players wait a few seconds between two messages.
    await from.rests(5500);
    await from.types('inputMsg', line);
    const arrival = to.page.evaluate(arrives, line);
    const sent = from.page.evaluate(sends);
    times.push((await arrival) - (await sent));
  }
  expect(Math.min(...times)).toBeLessThan(1000);
}

/** Runs in the page: sends the message, and returns the time at which the finger left the button. */
async function sends() {
  let time = 0;
  window.addEventListener('pointerup', () => (time = Date.now()), { capture: true, once: true });
  await client.tap('btnSend');
  return time;
}

/** Runs in the page: waits for a chat message, and returns the time at which it appeared. */
async function arrives(line: string) {
  const latest = Date.now() + 30_000;
  for (let row = 0; Date.now() < latest; ) {
    const found = client.find('lbMsg', { row });
    if (found?.visible && found.text === line) return Date.now();
    if (client.find('lbMsg', { row: row + 1 })) row++;
    else await new Promise((done) => setTimeout(done, 20));
  }
  throw new Error(`the message "${line}" has not arrived`);
}

async function says(player: Player, text: string) {
  await player.types('inputMsg', text);
  await player.taps('btnSend');
}
