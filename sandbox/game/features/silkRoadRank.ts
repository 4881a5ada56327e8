/** Server side of the silk road's leaderboard: players and simulated players are ranked by their profit in a week. */
import { Hour } from '../../../src/core/defs/Constants';
import { isWithin } from '../../../src/model/silkRoad/bands';
import type { SilkRoadRankRewardRef } from '../../../src/model/silkRoad/SilkRoadRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { placeAmong, ranking } from '../ranking';
import { weekdayOf, weekOf, ZONE } from '../serverZone';
import { sendLetter } from './email';
import { entry } from './rank';

const PAGE = 20;
const WEEK = 7 * 24;
const TOP = 3;
/** Level from which simulated players trade on the silk road. */
const RIVALS_FROM = 9;
/** Typical profit in a week for simulated players of the level `RIVALS_FROM`. Higher levels earn more. */
const BEST = 30_000;

const prizes = table<SilkRoadRankRewardRef>('SilkRoadRankRewardRef');

/** A player's profits, by the number of the week. */
type Profits = Record<number, number>;
const profitsOf = (server: GameServer, player: Player) => server.stateOf<Profits>(player, 'silkProfit', () => ({}));

export function addProfit(server: GameServer, player: Player, profit: number) {
  const profits = profitsOf(server, player);
  const week = weekOf(server.now());
  profits[week] = (profits[week] ?? 0) + profit;
  for (const old of Object.keys(profits).map(Number)) if (old < week - 1) delete profits[old];
}

const hourOfWeek = (now: number) => Math.floor(now / Hour + ZONE + 3 * 24) % WEEK;

function profitIn(server: GameServer, player: Player, week: number) {
  if (player.openId) return player.features.silkProfit ? (profitsOf(server, player)[week] ?? 0) : 0;
  if (player.level < RIVALS_FROM) return 0;
  const luck = 0.7 + ((player.playerId * 31 + week * 17) % 60) / 100;
  const part = week === weekOf(server.now()) ? hourOfWeek(server.now()) / WEEK : 1;
  return Math.floor(BEST * (player.level - RIVALS_FROM + 1) ** 2 * luck * part);
}

const boardOf = (server: GameServer, { serverId }: Player, week: number) =>
  ranking(server, [serverId], (_, player) => profitIn(server, player, week));

/** Returns last week's best traders and the player's own rank. Returns nothing if the player didn't trade last week. */
export function lastRankTips(server: GameServer, player: Player) {
  const week = weekOf(server.now()) - 1;
  if (!profitIn(server, player, week)) return [];
  return boardOf(server, player, week)
    .map((place, index) => ({ place, rank: index + 1 }))
    .filter(({ place, rank }) => rank <= TOP || place.player === player)
    .map(({ place, rank }) => ({ rank, info: entry(server, place) }));
}

export const handlers: Handlers = {
  [CmdCode.SilkRoadProfitRank]({ lastWeek = false, index: page, pageSize }, { server, player }) {
    const places = boardOf(server, player, weekOf(server.now()) - (lastWeek ? 1 : 0));
    const rank = placeAmong(places, player);
    // `page` and `pageSize` are 0 if the client has left them out.
    const size = pageSize || PAGE;
    const start = ((page || 1) - 1) * size;
    return {
      rankInfos: places.slice(start, start + size).map((place) => entry(server, place)),
      myRank: { myRank: rank || -1, myScore: BigInt(places[rank - 1]?.score ?? 0) },
      totalSize: places.length,
    };
  },
};

/** Sends the rewards for last week's ranks when a new week begins. */
export const hourly: Feature['hourly'] = (server, hour) => {
  if (hour || weekdayOf(server.now()) !== 1) return;
  const week = weekOf(server.now()) - 1;
  for (const player of server.world.players.filter((one) => one.openId && profitIn(server, one, week))) {
    const rank = placeAmong(boardOf(server, player, week), player);
    const prize = prizes.find((row) => isWithin(row.rank, rank));
    if (prize)
      sendLetter(server, player, {
        title: '丝路商榜',
        text: '上周您在丝路上的净利润排到第<font color="#b23a22">{0}</font>名，行会备了一份贺礼，随信奉上。',
        values: [rank],
        goods: prize.reward,
      });
    server.tell(player, CmdCode.SilkRoadLastRankTipsBc, { lastRankTips: lastRankTips(server, player) });
  }
};
