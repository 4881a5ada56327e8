/** Server side of the newcomer pack (新手大礼), which new players can buy once, before its time runs out. */
import { Second } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { NewHandGiftRef } from '../../../src/model/newHandGift/NewHandGiftMgr';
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
import { CLOSED, USED_UP } from '../refusals';

const [gift] = table<NewHandGiftRef>('NewHandGiftRef');
/** Price in hundredths of a yuan. */
const PRICE = 3_000;

interface Offered {
  /** When the time for buying the pack began, or 0 if the pack hasn't been offered yet. */
  since: number;
  /** True if the player's VIP experience was already high enough for the pack when the pack was offered. */
  isEarned: boolean;
  isBuy: boolean;
}

const offeredTo = (server: GameServer, player: Player) =>
  server.stateOf<Offered>(player, 'newHandGift', () => ({ since: 0, isEarned: false, isBuy: false }));

const isEarned = ({ items }: Player) => (items[eItem.VIP_EXP] ?? 0) >= gift.needVipExp;

function infosOf(server: GameServer, player: Player) {
  const { since, isBuy } = offeredTo(server, player);
  return since ? [{ refId: gift.refId, startTime: BigInt(since), isBuy }] : [];
}

/**
 * Offers the pack to the player, and starts its time limit. Called again when the player gets enough VIP experience to
 * buy the pack, so that they have the full time for it.
 */
function activate(server: GameServer, player: Player) {
  Object.assign(offeredTo(server, player), { since: server.now(), isEarned: isEarned(player) });
  server.tell(player, CmdCode.NewHandGiftActiveBc, { infos: infosOf(server, player) });
}

export const handlers: Handlers = {
  [CmdCode.NewHandGiftInfo](_, { server, player }) {
    const isDue = player.level >= levelOf(eFnId.NewHandGift) && server.sum(player, 'loginDay') > 1;
    if (isDue && !offeredTo(server, player).since) activate(server, player);
    return { infos: infosOf(server, player) };
  },
};

export const onCount: Feature['onCount'] = (server, player, kind, _, detail) => {
  if (kind !== 'gain' || detail !== eItem.VIP_EXP) return;
  const { since, isEarned: wasEarned, isBuy } = offeredTo(server, player);
  if (since && !wasEarned && !isBuy && isEarned(player)) activate(server, player);
};

export const offers: Feature['offers'] = {
  [CmdPayType.newHandGiftType]: {
    products: [priced(gift.productId, '新手大礼', PRICE)],
    check(server, player) {
      const { since, isBuy } = offeredTo(server, player);
      if (isBuy) throw error(USED_UP);
      if (!isEarned(player) || server.now() >= since + gift.time * Second) throw error(CLOSED);
    },
    deliver(server, player) {
      offeredTo(server, player).isBuy = true;
      const [info] = infosOf(server, player);
      server.tell(player, CmdCode.NewHandGiftBuyBc, { info, reward: server.give(player, gift.reward) });
    },
  },
};
