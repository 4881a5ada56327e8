/** The sandbox's game server: whoever has left costs next to nothing. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { GameServer } from '../sandbox/game/GameServer';
import type { OtherPlayer } from '../sandbox/game/OtherPlayer';
import { Day, Minute } from '../src/core/defs/Constants';
import { CmdCode } from '../src/runtime/net/CmdCode';
import { CmdKfRankType, CmdRankType } from '../src/runtime/net/protocol/enums';
import { quickest, quickestOf } from './support/inTurns';

const ROUNDS = 100;
const BEATS = 20;
const MANY = 100;
/** They fill the lists. */
const SOME = 30;
const DAYS = 5;
const LOGINS = 20;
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

const beats = (player: OtherPlayer) => async () => {
  for (let beat = 0; beat < BEATS; beat++) await player.ask(CmdCode.HeartBeat);
};

/** What is asked of all players at once. Each is measured by itself: on a busy machine only short runs go undisturbed. */
const lists = (player: OtherPlayer) => [
  ...[CmdRankType.makeMoney, CmdRankType.power, CmdRankType.arena].map(
    (type) => () => player.ask(CmdCode.RankListInfo, { reqInfo: [{ type, index: 1 }] }),
  ),
  () => player.ask(CmdCode.FriendRecommendList),
];

/** The server stood still for a day. */
async function dayAfter(others: number) {
  let now = START;
  const server = new GameServer({ now: () => now });
  for (let index = 0; index < others; index++) server.cut((await server.join(`guest ${index}`, { level: 12 })).id);
  now += Day;
  const start = performance.now();
  server.catchUp();
  return performance.now() - start;
}

const newWorld = async () => {
  const player = await new GameServer({ now: () => START }).join('player');
  await player.ask(CmdCode.KfStallRankInfo, { type: CmdKfRankType.kfStallLastRank, index: 1, pageSize: 200 });
};

const sum = (times: number[]) => times.reduce((all, time) => all + time, 0);

export async function figures() {
  const folder = mkdtempSync(join(tmpdir(), 'worlds-'));
  const players = [
    await playerAfter(0, join(folder, 'one.json')),
    await playerAfter(MANY, join(folder, 'many.json')),
    await playerAfter(0),
    await playerAfter(MANY),
  ];
  const [one, many, oneUnkept, manyUnkept] = await quickest(ROUNDS, ...players.map(beats));
  rmSync(folder, { recursive: true });
  const listsOfSome = await quickest(ROUNDS, ...lists(await playerAfter(SOME)));
  const last = await playerAfter(3 * MANY);
  const [beat, ...listsOfMany] = await quickest(ROUNDS, () => last.ask(CmdCode.HeartBeat), ...lists(last));
  const [aDay, aDayOfMany] = await quickestOf(DAYS, ...[MANY / 2, 2 * MANY].map((others) => () => dayAfter(others)));
  const [login] = await quickest(LOGINS, newWorld);
  return [
    { name: 'a heartbeat on the sandbox’s server', value: one / BEATS, unit: ' ms' },
    { name: `the same after ${MANY} others have played and left`, ratio: many / one, goal: 1.2 },
    { name: 'the same without a file', ratio: manyUnkept / oneUnkept, goal: 1.2 },
    { name: `three boards and the recommended friends after ${SOME} others`, value: sum(listsOfSome), unit: ' ms' },
    // Against the same after fewer, what makes each player dearer wouldn't show.
    {
      name: `the same after ${3 * MANY}, against ${BEATS} heartbeats`,
      ratio: sum(listsOfMany) / (BEATS * beat),
      goal: 2,
    },
    { name: `a day that passes at once after ${MANY / 2} others`, value: aDay, unit: ' ms' },
    { name: 'the same with four times as many', ratio: aDayOfMany / aDay, goal: 4 },
    { name: 'a new world with its first login and the market’s board', value: login, unit: ' ms' },
  ];
}
