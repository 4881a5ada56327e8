/**
 * Server side of events on the silk road, where players trade. An event is a fork in the road, somebody who needs help,
 * a pedlar, or a game of dice. Players can deal with each event once.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CmdSilkRoadDealEventReqMsg } from '../../../src/gen/proto/silkRoad_pb';
import { eventReward } from '../../../src/model/silkRoad/eventReward';
import type { SilkRoadRewardRef, SilkRoadTypeRef, SilkRoadWeightRef } from '../../../src/model/silkRoad/SilkRoadRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constantText, table } from '../../tables';
import { stackOf } from '../../tables/support/stacks';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { BAD_REQUEST, CLOSED } from '../refusals';
import { checkReserve } from '../silkReserve';
import { weighted } from '../weighted';
import { isOpen } from './funcOpen';
import { sendOut } from './shops';

declare global {
  interface Deeds {
    /** Counts how often the player has dealt with an event on the silk road. */
    silkEvent: true;
  }
}

const OVER = 6918;
/** How many events fit on the map. */
const MOST = 6;
/** If fewer events than this wait for a player, another one appears every hour. */
const FEW = 3;
/** Types of events: a fork in the road, somebody who needs a talent's help, a pedlar, and a game with two dice. */
const [CHOICE, DISPATCH, PEDLAR, DICE] = [1, 2, 3, 4] as const;
/** Smallest sum of two dice that counts as high. Players guess whether the sum is high or low. */
const BIG = 7;

const types = table<SilkRoadTypeRef>('SilkRoadTypeRef');
const rows = table<SilkRoadWeightRef>('SilkRoadWeightRef');
const rewards = table<SilkRoadRewardRef>('SilkRoadRewardRef');
const stake = constantText('SILK_ROAD_RANDOM_LUCK_EVENT_COST');

interface Waiting {
  eventUniqueId: number;
  eventRefId: number;
  playerLevel: number;
}

interface Road {
  lastId: number;
  events: Waiting[];
}

/** Returns the events that wait for the player. At first, there is one of each type. */
function roadOf(server: GameServer, player: Player) {
  const road = server.stateOf<Road>(player, 'silkEvents', () => ({ lastId: 0, events: [] }));
  if (!road.lastId)
    for (const { refId } of types)
      add(
        road,
        player,
        rows.filter(({ type }) => type === refId),
      );
  return road;
}

function add(road: Road, { level }: Player, among = rows) {
  road.events.push({ eventUniqueId: ++road.lastId, eventRefId: weighted(among).refId, playerLevel: level });
}

const stacksIn = (text: string): [number, number][] =>
  text.split(',').flatMap((entry) => {
    const [refId, count] = stackOf(entry);
    return refId ? [[refId, count]] : [];
  });
const shown = (text: string) => stacksIn(text).map(([refId, count]) => itemRecord(refId, count));

const rowOf = (refId: number) => rows.find((row) => row.refId === refId) as SilkRoadWeightRef;
const rewardOf = (event: Waiting) => eventReward(rewards, event) as SilkRoadRewardRef;

export const eventsOf = (server: GameServer, player: Player) =>
  roadOf(server, player).events.map((event) => ({
    ...event,
    shopReward: rowOf(event.eventRefId).type === PEDLAR ? shown(rewardOf(event).reward) : [],
  }));

/** Adds a random event, unless the player already has `limit` events. */
export function meetSomebody(server: GameServer, player: Player, limit = MOST) {
  const road = roadOf(server, player);
  if (road.events.length >= limit) return;
  add(road, player);
  server.tell(player, CmdCode.SilkRoadEventBc, { events: eventsOf(server, player) });
}

export const hourly: Feature['hourly'] = (server) => {
  for (const player of server.world.players) if (player.features.silkEvents) meetSomebody(server, player, FEW);
};

// ---- results of each type of event

type Asked = Init<CmdSilkRoadDealEventReqMsg>;
type Kind = keyof typeof endings;

const endings = {
  /** The player chooses one of three roads. After the choice, the rewards are assigned to the roads at random. */
  [CHOICE](call: Call, event: Waiting, { index = 0 }: Asked) {
    const { reward, reward1, reward2 } = rewardOf(event);
    const gifts = [reward, reward1, reward2]
      .map((gift) => ({ gift, place: Math.random() }))
      .sort((a, b) => a.place - b.place);
    const found = gifts[index]?.gift;
    if (!found) throw error(BAD_REQUEST);
    const selectEventReward = gifts.map(({ gift }, way) => ({ index: way, reward: shown(gift) }));
    return { index, selectEventReward, reward: call.give(found) };
  },

  [DISPATCH](call: Call, event: Waiting, { talentRefId = 0 }: Asked) {
    const dispatchSuccess = sendOut(call, rowOf(event.eventRefId), talentRefId);
    const { reward, reward1 } = rewardOf(event);
    return { dispatchSuccess, reward: call.give(dispatchSuccess ? reward : reward1) };
  },

  [PEDLAR](call: Call, event: Waiting) {
    const { cost, reward } = rewardOf(event);
    checkReserve(call.player, stacksIn(cost));
    call.take(cost);
    return { reward: call.give(reward) };
  },

  [DICE](call: Call, event: Waiting, { moreAndLess = false }: Asked) {
    call.take(stake);
    const [left, right] = [1, 2].map(() => 1 + Math.floor(Math.random() * 6));
    const isRight = left + right >= BIG === moreAndLess;
    const { reward, reward1 } = rewardOf(event);
    return { dice: { left, right }, result: isRight, reward: call.give(isRight ? reward : reward1) };
  },
};

export const handlers: Handlers = {
  [CmdCode.SilkRoadDealEvent](asked, call) {
    const { server, player } = call;
    if (!isOpen(server, player, eFnId.SilkRoad)) throw error(CLOSED);
    const road = roadOf(server, player);
    const event = road.events.find(({ eventUniqueId }) => eventUniqueId === asked.eventUniqueId);
    if (!event) throw error(OVER);
    const { type } = rowOf(event.eventRefId);
    const answer = asked.giveUp ? { giveUp: true } : endings[type as Kind](call, event, asked);
    road.events = road.events.filter((one) => one !== event);
    if (!asked.giveUp) server.count(player, 'silkEvent');
    return { type, ...answer, event: eventsOf(server, player) };
  },
};
