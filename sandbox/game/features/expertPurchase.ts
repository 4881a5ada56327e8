/** The experts' packs. */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { ExpertPurchaseRef } from '../../../src/model/expertPurchase/ExpertPurchaseRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { resetPacks } from '../resetPacks';

/**
 * Passes the pack table and these prices to `resetPacks`, whose result answers the info request
 * and supplies the payment offer.
 */
const PRICES = [600, 3_000, 9_800];

/**
 * The callback uses `experts` itself, so it can run only after this assignment has finished. It
 * reads the pack's state before it gives the reward.
 */
const experts = resetPacks(
  eFnId.ExpertPurchase,
  table<ExpertPurchaseRef>('ExpertPurchaseRef'),
  PRICES,
  (server, player, pack) =>
    server.tell(player, CmdCode.ExpertPurchaseBc, {
      vo: experts.stateOf(server, player, pack),
      reward: server.give(player, pack.reward),
    }),
);

export const handlers: Handlers = {
  [CmdCode.ExpertPurchaseInfo]: (_, { server, player }) => ({ vos: experts.all(server, player) }),
};

export const offers: Feature['offers'] = { [CmdPayType.expertPurchase]: experts.offer };
