/** List entry for a furniture suit in the handbook. It shows how many of its pieces the player owns. */
import { type Node, NodeEvent, type PointerEvent } from '../../../../../engine';
import { SuitItemUI } from '../../../../../gen/ui/ui/manor/item/SuitItemUI';
import { ViewMgr } from '../../../../../mg/view/common/ViewMgr';
import { type FurnitureSuitRef, ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { suitState } from '../../../../../model/manor/suitState';
import { ManorFurnitureUtil } from '../ManorFurnitureUtil';

export class SuitItem extends SuitItemUI {
  private suit: FurnitureSuitRef | null = null;

  constructor() {
    super();
    this.opens(this.imgSuit, 'SuitAttrDialog');
    this.opens(this.btnTemplate, 'ManorTemplate');
  }

  /** Opens a dialog when `node` is tapped. A tap anywhere else on this list entry unfolds the suit's pieces. */
  private opens(node: Node, screen: 'SuitAttrDialog' | 'ManorTemplate') {
    node.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      event.stopPropagation();
      if (this.suit) ViewMgr.it.pushFrom(node, screen, this.suit);
    });
  }

  /** Shows a furniture suit (matching set). Without an argument, updates the suit that is already shown. */
  update(suit = this.suit) {
    if (!suit) return;
    this.suit = suit;
    const { pieces, owned, canActivate } = suitState(suit);
    const worth = (refIds: readonly number[]) =>
      refIds.reduce((sum, refId) => sum + (ManorRefMgr.it.getFurnitureRefById(refId)?.prosperity ?? 0), 0);
    this.imgSuit.skin = ManorFurnitureUtil.getManorSkin(suit.icon);
    this.txtName.text = suit.name;
    this.txtProsperity.text = `${worth(owned)}/${worth(pieces)}`;
    this.txtCount.text = `${owned.length}/${pieces.length}`;
    this.imgActive.visible = canActivate;
  }

  expand(suitRefId?: number) {
    this.imgArrow.rotation = suitRefId && suitRefId === this.suit?.refId ? 180 : 0;
  }
}
