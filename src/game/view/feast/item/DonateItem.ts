/** List entry for an ingredient, with a button that donates everything the player has of it to the guild's table. */
import { eITEM_SHOW_COUNT_TYPE } from '../../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { DonateItemUI } from '../../../../gen/ui/ui/feast/item/DonateItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { FeastProxy } from '../../../../model/feast/FeastProxy';
import type { ReceptionItemRef } from '../../../../model/feast/receptionTables';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemVO } from '../../../../model/item/ItemVO';
import { PACKS } from '../FeastShop';

/**
 * Shows an ingredient with the amount owned and turns a tap into a donation or a visit to the
 * shop. setData() stores the id, and the getter for the owned amount as well as donate() work from
 * that id.
 */
export class DonateItem extends DonateItemUI {
  override $varName = 'DonateItem';
  /**
   * Readable from outside because SubFeast looks up the entry of a donated ingredient by this id.
   */
  itemRefId = 0;

  constructor() {
    super();
    this.cell.showCountType = eITEM_SHOW_COUNT_TYPE.bagNum;
    this.btnDonate.on(NodeEvent.Tap, this, this.donate);
  }

  private get owned() {
    // Counted anew on each read, so a tap donates the amount owned at that moment and not the one
    // drawn earlier.
    return ItemProxy.re.getCount(this.itemRefId);
  }

  setData({ itemRefId, feastScore }: ReceptionItemRef) {
    this.itemRefId = itemRefId;
    const { btnDonate, owned } = this;
    this.cell.setData(new ItemVO(itemRefId, owned));
    this.lbScore.text = `${Lang.w135}${feastScore}`;
    // With none owned, the button changes its look and label, because a tap then opens the shop.
    btnDonate.gray = !owned;
    btnDonate.label = owned ? Lang.b15 : Lang.p852;
    // The badge needs both something to donate and time left in the feast.
    RPMgr.setIcon(owned > 0 && FeastProxy.re.getTime() > 0, btnDonate);
  }

  private donate({ target }: PointerEvent) {
    const { itemRefId, owned } = this;
    if (!owned) {
      ViewMgr.it.pushFrom(target, 'FeastShop', PACKS);
      return;
    }
    FeastProxy.re.sendReceptionFeastDonate(itemRefId, owned);
  }
}
