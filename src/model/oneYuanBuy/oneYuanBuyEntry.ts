/**
 * Opens the screens that sell small daily packs (一元特惠) from buttons on the city screen, and from links on other
 * screens. Several activities can sell such packs at the same time: one on the top-up screen, the others in dialogs.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { elimitBuyGift } from '../../core/defs/elimitBuyGift';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { rechargePage, same, through, type Way, when } from '../jump/ways';
import { DyOneYuanBuyProxy } from './DyOneYuanBuyProxy';

const dialog: Way = ({ fnId }) => {
  const offer = DyOneYuanBuyProxy.re.getActivityDyOneYuanBuyVO(fnId);
  if (!offer || offer.isIndex(elimitBuyGift.BuyGift1)) return true;
  ViewMgr.it.pushByName('DyOneYuanBuyNewDialog', offer.activityId);
};

export const oneYuanBuyEntry = new ActivityEntry({
  kind: Kind.OneYuanBuyActivity,
  functions: [eFnId.dyOneYuanBuy, ...through(eFnId.DyOneYuanBuy70, eFnId.DyOneYuanBuy74)],
  isShown: ({ refId }) => refId === eFnId.dyOneYuanBuy || DyOneYuanBuyProxy.re.isOpen(refId),
  face: 'own',
  ways: {
    [eGetWay.DyOneYuanBuy]: when(() => DyOneYuanBuyProxy.re.findFirstOpenActivity(), rechargePage(eFnId.dyOneYuanBuy)),
    ...same(through(eGetWay.DyOneYuanBuy436, eGetWay.DyOneYuanBuy438), dialog),
    ...same([eGetWay.DyOneYuanBuy477, eGetWay.DyOneYuanBuy478], dialog),
  },
});
