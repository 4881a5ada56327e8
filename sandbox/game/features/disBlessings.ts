/** Blessings at a discount. */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { DisBlessingsRef } from '../../../src/model/disBlessings/DisBlessingsRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { resetPacks } from '../resetPacks';

const PRICES = [100, 600, 1_200, 3_000, 6_800];

/**
 * The callback uses `blessings` while that constant is still being defined. This works only as
 * long as `resetPacks` stores the callback for later: a call during setup would throw. In the
 * message, `vo` is read before the reward is given, because object fields are evaluated in order.
 */
const blessings = resetPacks(
  eFnId.DisBlessings,
  table<DisBlessingsRef>('DisBlessingsRef'),
  PRICES,
  (server, player, pack) =>
    server.tell(player, CmdCode.DisBlessingsBc, {
      vo: blessings.stateOf(server, player, pack),
      reward: server.give(player, pack.reward),
    }),
);

export const handlers: Handlers = {
  [CmdCode.DisBlessingsInfo]: (_, { server, player }) => ({ vos: blessings.all(server, player) }),
};

export const offers: Feature['offers'] = { [CmdPayType.disBlessings]: blessings.offer };
