/**
 * Opens the limited packs (限购礼包) from buttons on the city screen, and from links on other screens. Each player can buy
 * such a pack only a few times. Some of the packs are on a tab page of the top-up screen, others in dialogs.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { elimitBuyGift } from '../../core/defs/elimitBuyGift';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { rechargePage, same, through, type Way, when } from '../jump/ways';
import { DyLimitBuyGiftProxy } from './DyLimitBuyGiftProxy';

const dialog =
  (page = 0): Way =>
  ({ fnId }) => {
    const offer = DyLimitBuyGiftProxy.re.getActivityDyDyLimitBuyGiftVO(fnId);
    if (!offer || offer.isIndex(elimitBuyGift.BuyGift1)) return true;
    ViewMgr.it.pushByName('DyLimitBuyGiftNewDialog', [offer.activityId, page]);
  };

export const limitBuyGiftEntry = new ActivityEntry({
  kind: Kind.LimitBuyGiftActivity,
  functions: [eFnId.dyLimitBuyGift, ...through(eFnId.dyLimitBuyGift3680, eFnId.dyLimitBuyGift3690)],
  isShown: ({ refId }) => refId === eFnId.dyLimitBuyGift || DyLimitBuyGiftProxy.re.isOpen(refId),
  face: 'own',
  ways: {
    [eGetWay.DyLimitBuy]: when(
      () => DyLimitBuyGiftProxy.re.findFirstOpenActivity(),
      rechargePage(eFnId.dyLimitBuyGift),
    ),
    ...same(through(eGetWay.DyLimitBuy439, eGetWay.DyLimitBuy444), dialog()),
    ...same([...through(eGetWay.DyLimitBuy445, eGetWay.DyLimitBuy448), eGetWay.DyLimitBuy473], dialog(1)),
  },
});
