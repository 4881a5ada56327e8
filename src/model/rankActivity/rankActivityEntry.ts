/**
 * Opens the contests (有奖冲榜) in which players compete for ranks, and the shops of these contests. Players tap a button
 * on the city screen, or a link on another screen.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { eShopId } from '../../core/defs/eShopId';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { rankHub, shop, when } from '../jump/ways';
import { DyRankActivityProxy } from './DyRankActivityProxy';

export const rankActivityEntry = new ActivityEntry({
  kind: Kind.RankActivity,
  functions: [eFnId.dyRankActivity],
  isShown: () => DyRankActivityProxy.re.hasDyRankActivity(),
  ways: {
    [eGetWay.DyRankActivity]: when(() => DyRankActivityProxy.re.hasDyRankActivity(), rankHub('DyRankActivityView2')),
    [eGetWay.RANK_ACTIVITY_GIFT]: (jump) =>
      !!DyRankActivityProxy.re.jumpLastRankActivityShop(jump.click) ||
      shop(eShopId.DiamondShopSecondPage, ({ source }) => source)(jump),
  },
});
