/** Shows the details of a player's title (称号): how to get it, how long it lasts, and its bonuses. */
import { Lang } from '../../../core/text/Lang';
import type { Label, Node } from '../../../engine';
import type { DesignationRef } from '../../../model/player/DesignationRefMgr';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { IdentityTitleAttrItem } from './item/IdentityTitleAttrItem';

/**
 * Fills the texts of any view that has these labels and the box, then lays out the title's bonuses
 * in a row from left to right.
 */
interface TitleTexts extends Node {
  lblCondition: Label;
  lblDays: Label;
  lblLimit: Label;
  boxAttr: Node;
}

export function tellTitle(view: TitleTexts, { designationRefId, desc }: DesignationRef) {
  view.lblCondition.text = desc || Lang.p623;
  view.lblDays.text = PlayerProxy.re.getTitleValidDays(designationRefId);
  view.lblLimit.text = PlayerProxy.re.getTitleTimeLimit(designationRefId);
  // Without this, the bonuses of the title shown before would stay under the new ones.
  view.boxAttr.destroyChildren();
  let x = 0;
  for (const line of PlayerProxy.re.getTitleAttr(designationRefId)) {
    const item = new IdentityTitleAttrItem();
    item.setData(line);
    view.boxAttr.addChild(item.pos(x, 0));
    // The item works out its width in `setData`, so that call comes first. Widths of 80 and 60 put
    // three items at 0, 80 and 140.
    x += item.width;
  }
}
