/**
 * Server side of the winners' banquet (名流宴): winners of ranking contests are guests there for a day. Once a day, each
 * player can ask one of them for advice, and gets diamonds for it.
 */
import { Day } from '../../../src/core/defs/Constants';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { banquetTitleOf, banquetTitles } from '../../tables/support/banquetTitles';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, NOT_DONE, USED_UP } from '../refusals';
import { dayOf } from '../serverZone';
import { standing } from '../standing';
import { lookOf } from './dress';

const REWARD = '1_100002_20';
const EVERYWHERE = 0;

interface Guest {
  title: number;
  /** ID of the server on which players see this contest winner; `EVERYWHERE` after a cross-server contest. */
  serverId: number;
  endTime: number;
  name: string;
  power: number;
  look: number[];
}

/** The most recent winner of each ranking contest. Each server has its own winners, except in cross-server contests. */
const guests = (server: GameServer) => server.world.state('banquet', (): { all: Guest[] } => ({ all: [] }));

const guestsOf = (server: GameServer, { serverId }: Player) =>
  guests(server).all.filter(
    (guest) => [EVERYWHERE, serverId].includes(guest.serverId) && server.now() < guest.endTime + Day,
  );

export const contestEnded: Feature['contestEnded'] = (server, { activityId, activity, endTime }, [first]) => {
  const title = banquetTitleOf(activityId.replace(/_\d+$/, ''));
  if (!title || !first) return;
  const { player } = first;
  const serverId = activity.contest.isOfOne ? player.serverId : EVERYWHERE;
  const power = Math.floor(standing(server, player, 'power'));
  const banquet = guests(server);
  banquet.all = banquet.all.filter((guest) => guest.title !== title || guest.serverId !== serverId);
  banquet.all.push({ title, serverId, endTime, name: player.nickname, power, look: lookOf(server, player) });
};

interface Visit {
  day: number;
  title: number;
}

const visitOf = (server: GameServer, player: Player) =>
  server.stateOf<Visit>(player, 'banquet', () => ({ day: 0, title: 0 }));

function consulted(server: GameServer, player: Player) {
  const { day, title } = visitOf(server, player);
  return day === dayOf(server.now()) ? title : 0;
}

export const handlers: Handlers = {
  [CmdCode.DynamicBanquetInfo](_, { server, player }) {
    const info = guestsOf(server, player);
    return {
      index: consulted(server, player),
      lastActivityEndTime: BigInt(Math.max(0, ...info.map(({ endTime }) => endTime))),
      info: info.map(({ title, name, power, look }) => ({
        index: title,
        playerName: name,
        prestige: BigInt(power),
        clothingRefId: look,
      })),
    };
  },

  /**
   * Gives the daily reward for asking a contest winner for advice. `index` is the number of the winner's title. The
   * player gets the reward even if nobody holds this title any more.
   */
  [CmdCode.DynamicBanquetTakeReward]({ index = 0 }, call) {
    const { server, player } = call;
    if (!banquetTitles[index - 1]) throw error(BAD_REQUEST);
    if (!guestsOf(server, player).length) throw error(NOT_DONE);
    if (consulted(server, player)) throw error(USED_UP);
    Object.assign(visitOf(server, player), { day: dayOf(server.now()), title: index });
    return { index, reward: call.give(REWARD) };
  },
};
