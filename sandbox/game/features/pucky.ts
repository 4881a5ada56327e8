/** Server side of mystery boxes (奇趣盲盒): players open one box a day for free, and more after payments. */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRedPointType } from '../../../src/runtime/net/protocol/enums';
import { puckyRewardRef } from '../../tables/support/puckyRound';
import { stackOf } from '../../tables/support/stacks';
import { checkRound, findRound, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import { cast } from '../cast';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { USED_UP } from '../refusals';
import { weighted } from '../weighted';
import { isOpen } from './funcOpen';

const { Pucky } = CmdEnumActivityType;
const ALL_OPEN = 6061;
const FREE = 'pucky free';
/** Payment for which the player can open one more box, in hundredths of a yuan. */
const PER_OPENING = 100;
/** How many rare rewards the history shows. */
const KEPT = 20;
const LAST = Math.max(...puckyRewardRef.map(({ round }) => round));

interface Boxes {
  round: number;
  /** How many boxes the player can open in addition to the free one. */
  count: number;
  /** Ids of the rewards in the opened boxes, by the position of the box. */
  open: Record<number, number>;
}

export const activities: Feature['activities'] = {
  pucky: {
    type: Pucky,
    shown: { activityName: '奇趣盲盒', description: '每日免费开启一盒，每轮藏有一份稀有好礼。' },
    played: 5 * Day,
    tables: { puckyRewardRef },
  },
};

const boxesOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Boxes>(server, player, round, () => ({ round: 1, count: 3, open: {} }));

const rowsOf = ({ round }: Boxes) => puckyRewardRef.filter((row) => row.round === round);
const leftIn = (boxes: Boxes) => rowsOf(boxes).filter(({ refId }) => !Object.values(boxes.open).includes(refId));

function infoOf(server: GameServer, player: Player, boxes: Boxes) {
  const { round, count, open } = boxes;
  const free = leftIn(boxes).length > 0 && !server.used(player, FREE);
  return { round, free, count, boxes: Object.entries(open).map(([index, refId]) => ({ index: Number(index), refId })) };
}

// ---- history of rare rewards

const found = (server: GameServer) =>
  server.world.state('pucky', () => ({
    history: cast
      .slice(2, 7)
      .map(({ name }, index) => find(name, puckyRewardRef.filter(({ rare }) => rare)[index % LAST])),
    // Players who are looking at the screen for mystery boxes. They are told about each new rare reward.
    lookers: [] as number[],
  }));

const find = (playerName: string, { reward }: { reward: string }) => ({
  playerName,
  itemRefId: stackOf(reward)[0],
});

function announce(server: GameServer, name: string, row: { reward: string }) {
  const { history, lookers } = found(server);
  history.unshift(find(name, row));
  history.splice(KEPT);
  for (const id of lookers) {
    const looker = server.world.byId(id);
    if (looker) server.tell(looker, CmdCode.PuckyPushBc, { history });
  }
}

/** Lets a simulated player find a rare reward while a player has the screen for mystery boxes open. */
export const neighbours: Feature['neighbours'] = (server, neighbour) => {
  const isSeen = found(server).lookers.some((id) => server.isOnline(id));
  if (!isSeen || !roundsOf(server, Pucky).some((round) => isPlayed(server, round))) return false;
  announce(server, neighbour.nickname, weighted(puckyRewardRef.filter(({ rare }) => rare)));
  return true;
};

// ---- requests

export const handlers: Handlers = {
  [CmdCode.PuckyInfo]({ activityId }, { server, player }) {
    const round = findRound(server, Pucky, activityId);
    if (!round) return { round: 1 };
    const { history, lookers } = found(server);
    if (!lookers.includes(player.playerId)) lookers.push(player.playerId);
    return { ...infoOf(server, player, boxesOf(server, player, round)), history };
  },

  [CmdCode.PuckySummon]({ activityId }, call) {
    const { server, player } = call;
    const boxes = boxesOf(server, player, checkRound(server, Pucky, activityId));
    const rows = leftIn(boxes);
    if (!rows.length) throw error(ALL_OPEN);
    if (!server.used(player, FREE)) call.use(FREE, 1);
    else if (boxes.count > 0) boxes.count--;
    else throw error(USED_UP);
    const row = weighted(rows);
    const places = [...rowsOf(boxes).keys()].filter((place) => !(place in boxes.open));
    const index = places[Math.floor(Math.random() * places.length)];
    boxes.open[index] = row.refId;
    if (!leftIn(boxes).length && boxes.round < LAST) Object.assign(boxes, { round: boxes.round + 1, open: {} });
    if (row.rare) announce(server, player.nickname, row);
    const { round, free, count } = infoOf(server, player, boxes);
    return { round, free, count, boxes: [{ index, refId: row.refId }], reward: call.give(row.reward) };
  },

  [CmdCode.PuckyExit](_, { server, player }) {
    const { lookers } = found(server);
    if (lookers.includes(player.playerId)) lookers.splice(lookers.indexOf(player.playerId), 1);
    return {};
  },
};

/** Payments let the player open more boxes. */
export const onCount: Feature['onCount'] = (server, player, kind, amount) => {
  if (kind !== 'pay') return;
  for (const round of roundsOf(server, Pucky).filter((one) => isPlayed(server, one))) {
    const boxes = boxesOf(server, player, round);
    boxes.count += Math.floor(amount / PER_OPENING);
    const { count, free } = infoOf(server, player, boxes);
    server.tell(player, CmdCode.PuckyCountChangeBc, { count, free });
  }
};

export const badges: Feature['badges'] = {
  [CmdRedPointType.PuckyRed]: (server, player) =>
    isOpen(server, player, eFnId.Pucky) &&
    roundsOf(server, Pucky).some((round) => {
      const boxes = boxesOf(server, player, round);
      const { free, count } = infoOf(server, player, boxes);
      return isPlayed(server, round) && leftIn(boxes).length > 0 && (free || count > 0);
    }),
};
