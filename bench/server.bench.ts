/** The sandbox's game server: whoever has left costs nothing. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { GameServer } from '../sandbox/game/GameServer';
import { Minute } from '../src/core/defs/Constants';
import { CmdCode } from '../src/runtime/net/CmdCode';
import { quickest } from './support/inTurns';

const ROUNDS = 100;
const BEATS = 20;
const MANY = 100;
/** The hour's contest runs when they come, and its rewards lie ready when they are measured: there everybody counts. */
const START = Date.UTC(2026, 2, 5, 4);
const LATER = 45 * Minute;

/** Somebody who plays on a server, after so many others have played and left. */
async function playerAfter(others: number, file?: string) {
  let now = START;
  const server = new GameServer({ file, now: () => now });
  const join = async (name: string) => {
    const player = await server.join(name);
    server.count(server.world.byId(player.id)!, 'rankScore', 100, 'fireworks');
    return player;
  };
  for (let index = 0; index < others; index++) server.cut((await join(`guest ${index}`)).id);
  const player = await join('player');
  now += LATER;
  return player;
}

export async function figures() {
  const folder = mkdtempSync(join(tmpdir(), 'worlds-'));
  const players = [
    await playerAfter(0, join(folder, 'one.json')),
    await playerAfter(MANY, join(folder, 'many.json')),
    await playerAfter(0),
    await playerAfter(MANY),
  ];
  const beats = players.map((player) => async () => {
    for (let beat = 0; beat < BEATS; beat++) await player.ask(CmdCode.HeartBeat);
  });
  const [one, many, oneUnkept, manyUnkept] = await quickest(ROUNDS, ...beats);
  rmSync(folder, { recursive: true });
  return [
    { name: 'a heartbeat on the sandbox’s server', value: one / BEATS, unit: ' ms' },
    { name: `the same after ${MANY} others have played and left`, ratio: many / one, goal: 1.2 },
    { name: 'the same without a file', ratio: manyUnkept / oneUnkept, goal: 1.2 },
  ];
}
