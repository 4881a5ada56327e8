/** Server side of privilege cards (特权令): players buy a card once for daily rewards and lasting bonuses. */
import type { ePrivilegeEffectRefId } from '../../../src/core/defs/ePrivilegeEffectRefId';
import type { PrivilegeCardRef, PrivilegeEffectRef } from '../../../src/model/privilege/PrivilegeRefMgr';
import { effectNumber } from '../../../src/model/privilege/privilegeEffects';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { priced } from '../../tables/support/priced';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, USED_UP } from '../refusals';
import { openDayOf } from '../serverZone';

declare global {
  interface Figures {
    /** Records which privilege cards the player owns, by card id. */
    privilege: true;
  }
}

const cards = table<PrivilegeCardRef>('PrivilegeCardRef');
const effects = table<PrivilegeEffectRef>('PrivilegeEffectRef');
/** Prices of the cards in hundredths of a yuan. */
const PRICES = [3_000, 6_800, 9_800];

/**
 * Holds the ids of the bought cards, starting with an empty list. `deliver` pushes straight into
 * the returned array, so this has to hand out the stored list and not a copy.
 */
const boughtBy = (server: GameServer, player: Player) => server.stateOf<number[]>(player, 'privileges', () => []);

/**
 * Returns the bonus that the player's privilege cards give for an effect, for example the number of additional
 * postcards.
 */
export const privilege = (server: GameServer, player: Player, effect: ePrivilegeEffectRefId) =>
  effectNumber(
    effects.find(({ refId }) => refId === effect),
    cards,
    ({ refId }) => boughtBy(server, player).includes(refId),
  );

/**
 * Key of the daily claim, separate for each card: card 2 uses `privilege 2`. `infoOf` reads the
 * use under this key and the claim handler records it, so both must build it here.
 */
const reward = ({ refId }: PrivilegeCardRef) => `privilege ${refId}`;

/**
 * Computes a snapshot from the stored state at each call. Callers that change the state have to do
 * so first and call this afterwards, or the client gets outdated flags.
 */
const infoOf = (server: GameServer, player: Player, card: PrivilegeCardRef) => ({
  refId: card.refId,
  buy: boughtBy(server, player).includes(card.refId),
  dailyReward: server.used(player, reward(card)) > 0,
});

export const handlers: Handlers = {
  [CmdCode.PrivilegeCardInfo]: (_, { server, player }) => ({
    infos: cards.map((card) => infoOf(server, player, card)),
  }),

  [CmdCode.PrivilegeCardDailyReward]({ refId }, call) {
    const { server, player } = call;
    const card = cards.find((card) => card.refId === refId);
    if (!card || !infoOf(server, player, card).buy) throw error(BAD_REQUEST);
    if (infoOf(server, player, card).dailyReward) throw error(CLAIMED);
    // Records the claim before the reply is built, so that `infoOf` below already reports
    // `dailyReward` as true.
    call.use(reward(card), 1);
    return { info: infoOf(server, player, card), reward: call.give(card.dailyReward) };
  },
};

/**
 * The offered products are built from the same table, so the id of an offered product finds its
 * row here.
 */
const cardOf = (product: number) => cards.find(({ productId }) => productId === product) as PrivilegeCardRef;

/**
 * Prices are matched to cards by position, so `PRICES` must keep the order of the table rows: the
 * first card gets 3_000, which is 30 yuan.
 */
export const offers: Feature['offers'] = {
  [CmdPayType.privilegeCard]: {
    products: cards.map(({ productId, name }, index) => priced(productId, name, PRICES[index])),
    check(server, player, { id }) {
      const { refId, fnrefid, opendays } = cardOf(id);
      requireLevelOf(player, fnrefid);
      // A card with `opendays` 3 is refused while `openDayOf` returns 1 or 2, and is on sale from
      // 3 on.
      if (openDayOf(server.world.openTime, server.now()) < opendays) throw error(CLOSED);
      if (boughtBy(server, player).includes(refId)) throw error(USED_UP);
    },
    deliver(server, player, { id }) {
      const card = cardOf(id);
      // Ownership is stored before the message is built, so the `info` sent to the client has
      // `buy` set to true.
      boughtBy(server, player).push(card.refId);
      server.figure(player, 'privilege', 1, card.refId);
      server.tell(player, CmdCode.PrivilegeCardPayBc, {
        info: infoOf(server, player, card),
        reward: server.give(player, card.reward),
      });
    },
  },
};
