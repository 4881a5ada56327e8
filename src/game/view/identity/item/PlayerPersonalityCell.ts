/** List entry with a portrait, a portrait frame or a chat bubble, and its name. */
import { PlayerPersonalityCellUI } from '../../../../gen/ui/ui/identity/item/PlayerPersonalityCellUI';
import { PlayerProxy } from '../../../../model/player/PlayerProxy';
import type { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';
import { type Decoration, isOwned, previewDecoration } from '../decorations';

/**
 * Draws a decoration of the given `kind` with its name, lock, worn mark and selection mark. One
 * class serves the different kinds, because `previewDecoration` gets the kind along with the ID.
 */
interface Entry {
  row: Decoration;
  kind: CmdPlayerPersonalityType;
  /**
   * Asked at each `setData`, so a redraw picks up a changed selection. It is called without its
   * object, so it can't rely on `this`.
   */
  isSelected(): boolean;
}

export class PlayerPersonalityCell extends PlayerPersonalityCellUI {
  override $varName = 'PlayerPersonalityCell';

  setData({ row, kind, isSelected }: Entry) {
    previewDecoration(this, kind, row.id);
    this.lblName.text = row.name;
    this.imgLock.visible = !isOwned(row.id);
    this.imgWorn.visible = PlayerProxy.re.isWearPersonality(kind, row.id);
    this.imgSelected.visible = isSelected();
  }
}
