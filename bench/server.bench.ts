/**
 * Checks that the sandbox's game server hardly becomes slower if many players have played before and are offline now.
 */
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
/** Number of other players. They are enough to fill the leaderboards and the list of recommended friends. */
const SOME = 30;
const DAYS = 5;
const LOGINS = 20;
/**
 * Time when the players log in. An item contest takes place then, so all players can score points for its leaderboard.
 */
const START = Date.UTC(2026, 2, 5, 4);
const LATER = 45 * Minute;

/** Starts a server on which `others` players log in and leave. Returns one more player, who stays online. */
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

/**
 * Requests for which the server has to look at all players. Each request is measured separately, because other programs
 * disturb short measurements less.
 */
const lists = (player: OtherPlayer) => [
  ...[CmdRankType.makeMoney, CmdRankType.power, CmdRankType.arena].map(
    (type) => () => player.ask(CmdCode.RankListInfo, { reqInfo: [{ type, index: 1 }] }),
  ),
  () => player.ask(CmdCode.FriendRecommendList),
];

/** Returns the milliseconds that the server needs to catch up on a whole day in which it has done nothing. */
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
    { name: 'heartbeat on the sandbox’s game server', value: one / BEATS, unit: ' ms' },
    { name: `heartbeat after ${MANY} players have left, compared with none`, ratio: many / one, goal: 1.2 },
    { name: 'heartbeat after they have left, if the server saves no file', ratio: manyUnkept / oneUnkept, goal: 1.2 },
    {
      name: `leaderboards and recommended friends after ${SOME} players have left`,
      value: sum(listsOfSome),
      unit: ' ms',
    },
    // Compared with heartbeats, which take equally long for any number of players. A comparison with fewer players
    // wouldn't show that the work for each player has become slower.
    {
      name: `these lists after ${3 * MANY} have left, compared with ${BEATS} heartbeats`,
      ratio: sum(listsOfMany) / (BEATS * beat),
      goal: 2,
    },
    { name: `catching up with a day after ${MANY / 2} players have left`, value: aDay, unit: ' ms' },
    { name: 'catching up with a day after four times as many have left', ratio: aDayOfMany / aDay, goal: 4 },
    { name: 'first login on a new server, and the market’s leaderboard', value: login, unit: ' ms' },
  ];
}
