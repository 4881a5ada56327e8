/** Helpers for tests with two players, each on a page of their own. */
import { expect } from 'vitest';
import type { Client } from '../src/start/door';
import type { Player } from './Player';

declare const client: Client;

type Place = Parameters<Client['find']>[1];

/**
 * How long to wait until one player's action appears on the other player's screen. This can take many seconds on a busy
 * machine.
 */
export const soon = { timeout: 30_000, interval: 50 };

/** Creates an account and enters the main city. */
export async function comesToTown(player: Player, account: string) {
  await player.sees('AgreeStatementDialog');
  await player.taps('btnOk');
  await player.sees('AccountDialog');
  await player.types('inputUsername', account);
  await player.types('inputPassword', 'a good secret');
  await player.taps('labReg');
  await player.taps('btnLogin');
  await player.sees('NoticeLoginView');
  await player.taps('btnClose');
  await player.sees('LoginView');
  await player.taps('btnLogin');
  await player.arrives();
}

export const read = ({ page }: Player, name: string, place?: Place) =>
  page.evaluate(([name, place]) => client.find(name, place)?.text, [name, place] as const);

export const taps = ({ page }: Player, name: string, place: Place) =>
  page.evaluate(([name, place]) => client.tap(name, place), [name, place] as const);

/** Waits until a list has an entry with this text, and returns its index. */
export async function rowWith({ page }: Player, list: string, text: string, control = 'lbName') {
  let row = -1;
  const look = async () => {
    row = await page.evaluate(findRow, [list, text, control]);
    return row;
  };
  await expect.poll(look, soon).toBeGreaterThanOrEqual(0);
  return row;
}

function findRow([list, text, control]: string[]) {
  for (let row = 0; ; row++) {
    const found = client.find(control, { list, row });
    if (!found || found.text === text) return found ? row : -1;
  }
}
