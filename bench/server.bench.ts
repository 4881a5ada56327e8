/** The sandbox's game server: whoever has left costs nothing. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { GameServer } from '../sandbox/game/GameServer';
import { CmdCode } from '../src/runtime/net/CmdCode';
import { quickest } from './support/inTurns';

const ROUNDS = 100;
const BEATS = 20;
const MANY = 100;

/** Somebody who plays on a server, after so many others have played and left. */
async function playerAfter(others: number, file: string) {
  const server = new GameServer({ file });
  for (let index = 0; index < others; index++) {
    const { id } = await server.join(`guest ${index}`);
    server.cut(id);
  }
  return server.join('player');
}

export async function figures() {
  const folder = mkdtempSync(join(tmpdir(), 'worlds-'));
  const players = [await playerAfter(0, join(folder, 'one.json')), await playerAfter(MANY, join(folder, 'many.json'))];
  const beats = players.map((player) => async () => {
    for (let beat = 0; beat < BEATS; beat++) await player.ask(CmdCode.HeartBeat);
  });
  const [one, many] = await quickest(ROUNDS, ...beats);
  rmSync(folder, { recursive: true });
  return [
    { name: 'a heartbeat on the sandbox’s server', value: one / BEATS, unit: ' ms' },
    { name: `the same after ${MANY} others have played and left`, ratio: many / one, goal: 1.2 },
  ];
}
