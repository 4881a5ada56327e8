/** Base class of the list entries for portraits, portrait frames and chat bubbles. */
import { IdentityUseItemUI } from '../../../../gen/ui/ui/identity/item/IdentityUseItemUI';
import { PlayerProxy } from '../../../../model/player/PlayerProxy';
import type { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';
import { type Decoration, isOwned } from '../decorations';

/**
 * Draws the marks that the entries share, then passes the ID to the subclass's `showPicture`. A
 * subclass also supplies `kind`, which tells `isWearPersonality` what type of decoration the ID
 * belongs to. Selection is separate: `setData` leaves the selection mark as it was, so the caller
 * sets it with `select`.
 */
export abstract class IdentityUseItem extends IdentityUseItemUI {
  override $varName = 'IdentityUseItem';
  protected abstract readonly kind: CmdPlayerPersonalityType;

  setData({ id, validDays }: Decoration) {
    this.imgLock.visible = !isOwned(id);
    this.imgWorn.visible = PlayerProxy.re.isWearPersonality(this.kind, id);
    this.imgTime.visible = validDays > 0;
    this.showPicture(id);
  }

  protected abstract showPicture(id: number): void;

  select(isSelected: boolean) {
    this.imgSelected.visible = isSelected;
  }
}
