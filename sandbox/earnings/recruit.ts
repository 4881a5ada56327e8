/** Draws: talents for tickets and for points, and pets out of eggs. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { WishType } from '../../src/core/defs/WishType';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { WishTreeCostType } from '../../src/runtime/net/protocol/enums';
import type { Earning, Earnings } from './Earnings';

/** Ten each: then whoever comes once in a hundred has come, too. */
const TIMES = 40;

const draw =
  (...pools: WishType[]): Earning =>
  async (her) => {
    for (const refId of pools)
      await her.exhaust(() => her.ask(CmdCode.WishTree, { refId, costType: WishTreeCostType.TenSummon }), TIMES);
  };

/** The finest garments are rare. */
const PATIENCE = 5 * TIMES;

export const earnings: Earnings = {
  async [eGetWay.DIAMOND_WISH](her) {
    const refId = WishType.DIAMAND;
    await her.exhaust(() => her.ask(CmdCode.WishTree, { refId, costType: WishTreeCostType.TenSummon }), PATIENCE);
  },
  [eGetWay.TalentRecruit]: draw(WishType.TALENT1, WishType.TALENT2),
  [eGetWay.PET_LOTTERY]: draw(WishType.PET),
};
