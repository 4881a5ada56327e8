/** List entry that says why the player's caravan has stopped its automatic trade on the silk road. */
import { Lang } from '../../../../core/text/Lang';
import { SilkRoadAutoEndItemUI } from '../../../../gen/ui/ui/silkRoad/item/SilkRoadAutoEndItemUI';

/** 0 if the camels are tired, 1 if the player has stopped the trade. */
export type EndKind = 0 | 1;

export class SilkRoadAutoEndItem extends SilkRoadAutoEndItemUI {
  override $varName = 'SilkRoadAutoEndItem';

  setData(kind: EndKind) {
    this.lbEnd.text = [Lang.zz96, Lang.zz97][kind];
  }
}
