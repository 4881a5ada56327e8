/**
 * Line below rewards that tells whether a monthly card increases them. Players without the card can tap it to buy one.
 */
import { ColorConsts } from '../../../core/defs/Colors';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eMonthCardType } from '../../../core/defs/eMonthCardType';
import { Lang } from '../../../core/text/Lang';
import type { Label, Node, PointerEvent } from '../../../engine';
import { ActivityProxy } from '../../../model/activity/ActivityProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';

/** Updates the line about the monthly card. Hides this line until monthly cards are unlocked. */
export function showCardLine({ boxCard, lbCard }: { boxCard: Node; lbCard: Label }) {
  const hasCard = ActivityProxy.re.stateOfCard(eMonthCardType.eternalGoldDiamond);
  boxCard.visible = hasCard !== undefined;
  lbCard.text = hasCard ? Lang.p286 : Lang.p287;
  lbCard.color = hasCard ? ColorConsts.GREEN1 : ColorConsts.RED;
  lbCard.underline = !hasCard;
  lbCard.clickHandler = (click: PointerEvent) => {
    if (!hasCard) GetWayMgr.it.pushMediatorOfId(eGetWay.Monthly_Card, [0, 3], click);
  };
}
