/**
 * Lets a test player win talents (staff members), pets and clothes in prize draws, to check which of them players can
 * get.
 */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { WishType } from '../../src/core/defs/WishType';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { WishTreeCostType } from '../../src/runtime/net/protocol/enums';
import type { Earning, Earnings } from './Earnings';

/**
 * The test player makes at most this many ten-prize draws from each prize pool. This is enough to get prizes with a
 * chance of one in a hundred.
 */
const TIMES = 40;

const draw =
  (...pools: WishType[]): Earning =>
  async (her) => {
    for (const refId of pools)
      await her.exhaust(() => her.ask(CmdCode.WishTree, { refId, costType: WishTreeCostType.TenSummon }), TIMES);
  };

/**
 * The test player makes at most this many ten-prize draws for clothes. The number is higher than `TIMES`, because the
 * finest clothes are rarer.
 */
const PATIENCE = 5 * TIMES;

export const earnings: Earnings = {
  async [eGetWay.DIAMOND_WISH](her) {
    const refId = WishType.DIAMAND;
    await her.exhaust(() => her.ask(CmdCode.WishTree, { refId, costType: WishTreeCostType.TenSummon }), PATIENCE);
  },
  [eGetWay.TalentRecruit]: draw(WishType.TALENT1, WishType.TALENT2),
  [eGetWay.PET_LOTTERY]: draw(WishType.PET),
};
