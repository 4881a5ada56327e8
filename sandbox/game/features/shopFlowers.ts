/** Server side of flower baskets: players send them to each other's shops, which then earn more for a day. */
import type { IndustryFlowerConfigRef, IndustryFlowerRef } from '../../../src/model/building/config/IndustryRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { hasBanned } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { KEPT_APART, UNWANTED } from '../refusals';
import { ALONE, banOn } from '../spokesmen';
import { note } from './change';
import { ownsShop } from './shops';

const NO_SHOP = 1520;
const GIVEN_TODAY = 1521;
const NO_ROOM = 1522;
const NONE_LEFT = 1523;

const FIRST_SHOP = 1;
/** How many flower baskets (gifts for other players' shops) each player can send for free every day. */
const FREE = 3;
const [basket] = table<IndustryFlowerRef>('IndustryFlowerRef');
/** How many flower baskets from other players each shop can hold, by shop id. */
const room = new Map(table<IndustryFlowerConfigRef>('IndustryFlowerConfigRef').map((row) => [row.refId, row.recLimit]));
/** How much each basket adds to a shop's income, in ten-thousandths. */
const effect = Number(basket.addEffect.split('_')[1]);
const prices = basket.prices.split(',');

interface Flowers {
  /** Flower baskets that others have sent to the player's shops, by shop id. `from` is the sender's player id. */
  baskets: Record<number, { from: number; time: number }[]>;
  /**
   * Everybody who has sent the player a basket or received one from the player, by player id. `time` and `shop` are
   * those of the last basket.
   */
  partners: Record<number, { time: number; shop: number; sent: number; got: number }>;
}

const flowersOf = (server: GameServer, player: Player) =>
  server.stateOf<Flowers>(player, 'shopFlowers', () => ({ baskets: {}, partners: {} }));

function freshIn(server: GameServer, player: Player, shop: number) {
  const baskets = flowersOf(server, player).baskets[shop] ?? [];
  return baskets.filter(({ time }) => time + basket.duration * 1000 > server.now());
}

export const shopBonus: Feature['shopBonus'] = (server, player, shop) => ({
  rate: effect * freshIn(server, player, shop).length,
});

export const basketsOf = (server: GameServer, player: Player) =>
  [...room.keys()].map((shop) => ({
    buildingId: shop,
    effectRecord: freshIn(server, player, shop).map(({ from, time }) => record(server, from, time)),
  }));

export const flowerInfo = (server: GameServer, player: Player) => ({
  effectInfo: basketsOf(server, player),
  partners: Object.keys(flowersOf(server, player).partners).map((id) => partner(server, player, Number(id))),
  giveCount: server.used(player, 'basket', 'day'),
  freeLimit: FREE,
});

const record = (server: GameServer, from: number, time: number) => ({
  playerId: from,
  playerName: server.world.byId(from)?.nickname,
  flowerRefId: basket.refId,
  sendTime: BigInt(time),
});

const isGiven = (server: GameServer, from: Player, to: number) => server.used(from, `basket${to}`, 'day') > 0;

/**
 * Returns an entry for the client's list of players with whom `player` has exchanged flower baskets. `id` is the other
 * player's id.
 */
function partner(server: GameServer, player: Player, id: number) {
  const other = server.world.byId(id);
  const { time, shop, sent, got } = flowersOf(server, player).partners[id];
  return {
    playerId: id,
    serverId: other?.serverId,
    playerName: other?.nickname,
    playerPersonality: other?.personality,
    sendTime: BigInt(time),
    buildingId: shop,
    online: server.isOnline(id),
    offlineTime: BigInt(other?.lastSeenTime ?? 0),
    sendCount: sent,
    getCount: got,
    isGiven: isGiven(server, player, id),
  };
}

function leave(server: GameServer, from: Player, to: Player, shop: number) {
  const time = server.now();
  const theirs = flowersOf(server, to);
  const others = freshIn(server, to, shop).filter((one) => one.from !== from.playerId);
  theirs.baskets[shop] = [...others, { from: from.playerId, time }];
  const remember = (owner: Player, other: Player, side: 'sent' | 'got') => {
    const { partners } = flowersOf(server, owner);
    const known = partners[other.playerId] ?? { sent: 0, got: 0 };
    partners[other.playerId] = { ...known, time, shop, [side]: known[side] + 1 };
  };
  remember(to, from, 'got');
  remember(from, to, 'sent');
  server.later(time + basket.duration * 1000, 'shopFlowers.withers', to, shop);
  const gift = record(server, from.playerId, time);
  const sender = partner(server, to, from.playerId);
  server.tell(to, CmdCode.BuildingFlowerSendBc, { record: gift, partner: sender, buildingId: shop });
  return gift;
}

export const handlers: Handlers = {
  [CmdCode.BuildingFlowerSend]({ playerId = 0, buildingId = 0 }, call) {
    const { server, player } = call;
    const other = server.world.byId(playerId);
    if (!other || other === player || !ownsShop(server, other, buildingId)) throw error(NO_SHOP);
    if (hasBanned(server, other, player)) throw error(UNWANTED);
    if ([player, other].some((one) => banOn(server, one, ALONE))) throw error(KEPT_APART);
    if (isGiven(server, player, playerId)) throw error(GIVEN_TODAY);
    if (freshIn(server, other, buildingId).length >= (room.get(buildingId) ?? 0)) throw error(NO_ROOM);
    const given = server.used(player, 'basket', 'day');
    if (given >= basket.sendLimit) throw error(NONE_LEFT);
    if (given >= FREE) call.take(prices[Math.min(given - FREE, prices.length - 1)]);
    call.use('basket', basket.sendLimit, 'day');
    call.use(`basket${playerId}`, 1, 'day');
    const gift = leave(server, player, other, buildingId);
    return { record: gift, partner: partner(server, player, playerId) };
  },
};

export const due: Feature['due'] = {
  /**
   * Removes baskets whose flowers have withered, so that the shop earns less again. Doesn't send the new income,
   * because the client gets it with the player's data.
   */
  withers(server, player, shop: number) {
    const { baskets } = flowersOf(server, player);
    const fresh = freshIn(server, player, shop);
    for (const { from } of (baskets[shop] ?? []).filter((one) => !fresh.includes(one))) {
      const giver = server.world.byId(from)?.nickname ?? '';
      note(server, player, 'basketWithers', [giver, shop, basket.itemRefId, `${effect / 100}%`]);
    }
    baskets[shop] = fresh;
  },
};

/** Lets a simulated player send a basket to an online player, at most one a day to the same player. */
export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) => {
  if (!places.includes('shops')) return false;
  const guests = server.neighbours
    .guests()
    .filter((one) => !hasBanned(server, one, neighbour) && !banOn(server, one, ALONE));
  const guest = guests.find(({ playerId }) => !isGiven(server, neighbour, playerId));
  if (!guest || freshIn(server, guest, FIRST_SHOP).length >= (room.get(FIRST_SHOP) ?? 0)) return false;
  server.use(neighbour, `basket${guest.playerId}`, 1, 'day');
  leave(server, neighbour, guest, FIRST_SHOP);
  return true;
};
