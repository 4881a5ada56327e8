/**
 * Server side of triggered packs (机缘礼包): something like a lost battle triggers the offer of a pack, which lasts for a
 * short time. Each pack is offered at most once a day.
 */
import { Hour } from '../../../src/core/defs/Constants';
import { ELimitCustom } from '../../../src/core/defs/ELimitCustom';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { LimitGiftRef } from '../../../src/model/limitGift/LimitGiftRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { priced } from '../../tables/support/priced';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { levelOf } from '../gates';
import type { Player } from '../Player';
import { BAD_REQUEST, CLOSED } from '../refusals';

const STAYS = 2 * Hour;
const [OFFERED, BOUGHT] = [0, 1];
/** Prices in hundredths of a yuan, by product id. */
const PRICES: Record<number, number> = { 1401: 600 };

const gifts = table<LimitGiftRef>('LimitGiftRef');

/** Returns when the offer of each pack ends for this player, by the pack's id. */
const offersTo = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'limitGifts', () => ({}));

const isOffered = (server: GameServer, player: Player, refId: number) =>
  (offersTo(server, player)[refId] ?? 0) > server.now();

/**
 * Offers a pack to the player if the rules allow it. Never refuses the request, because the client sends it
 * automatically, for example after a lost battle.
 */
function offerGift(server: GameServer, player: Player, gift: LimitGiftRef | undefined) {
  if (!gift || player.level < levelOf(eFnId.limitGift)) return;
  const name = `limit gift offer ${gift.refId}`;
  if (server.used(player, name) || isOffered(server, player, gift.refId)) return;
  server.use(player, name, 1);
  const until = server.now() + STAYS;
  offersTo(server, player)[gift.refId] = until;
  server.tell(player, CmdCode.LimitGiftBc, {
    gift: { refId: gift.refId, status: OFFERED, endTime: BigInt(until) },
  });
}

export const handlers: Handlers = {
  [CmdCode.LimitGiftInfo]: (_, { server, player }) => ({
    gifts: gifts
      .filter(({ refId }) => isOffered(server, player, refId))
      .map(({ refId }) => ({ refId, status: OFFERED, endTime: BigInt(offersTo(server, player)[refId]) })),
  }),

  [CmdCode.LimitGiftCheck]({ refId = [] }, { server, player }) {
    for (const gift of gifts) if (refId.includes(gift.refId)) offerGift(server, player, gift);
    return {};
  },

  [CmdCode.LimitGiftCheckItemEnoughGift]({ itemRefId }, { server, player }) {
    const isMeant = ({ custom: [code, item] }: LimitGiftRef) => code === ELimitCustom.Custom21 && item === itemRefId;
    offerGift(server, player, gifts.find(isMeant));
    return {};
  },

  [CmdCode.LimitGiftBuy]({ refId }, call) {
    const gift = gifts.find((gift) => gift.refId === refId);
    if (!gift || gift.productId) throw error(BAD_REQUEST);
    if (!isOffered(call.server, call.player, gift.refId)) throw error(CLOSED);
    call.take(gift.cost);
    delete offersTo(call.server, call.player)[gift.refId];
    return { rewards: call.give(gift.reward) };
  },
};

const sold = gifts.filter(({ productId }) => productId);
const giftOf = (product: number) => sold.find(({ productId }) => productId === product) as LimitGiftRef;

export const offers: Feature['offers'] = {
  [CmdPayType.LimitGift]: {
    products: sold.map(({ productId: id, name }) => priced(id, name, PRICES[id])),
    check(server, player, { id }) {
      if (!isOffered(server, player, giftOf(id).refId)) throw error(CLOSED);
    },
    deliver(server, player, { id }) {
      const { refId, reward } = giftOf(id);
      delete offersTo(server, player)[refId];
      server.give(player, reward);
      server.tell(player, CmdCode.LimitGiftBc, { gift: { refId, status: BOUGHT } });
    },
  },
};
