/** Why the trade that runs by itself has stopped. */
import { Lang } from '../../../../core/text/Lang';
import { SilkRoadAutoEndItemUI } from '../../../../gen/ui/ui/silkRoad/item/SilkRoadAutoEndItemUI';

/** The camels are tired, or she has stopped it. */
export type EndKind = 0 | 1;

export class SilkRoadAutoEndItem extends SilkRoadAutoEndItemUI {
  override $varName = 'SilkRoadAutoEndItem';

  setData(kind: EndKind) {
    this.lbEnd.text = [Lang.zz96, Lang.zz97][kind];
  }
}
