/** List entry with a portrait, shown without a frame. */
import { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';
import { IdentityUseItem } from './IdentityUseItem';

/**
 * Gives the shared `setData` of `IdentityUseItem` the portrait type and the portrait itself.
 */
export class IdentityUseAvatar extends IdentityUseItem {
  override $varName = 'IdentityUseAvatar';
  protected override readonly kind = CmdPlayerPersonalityType.avatar;

  protected override showPicture(id: number) {
    this.viewHead.visible = true;
    this.viewHead.setDataById(id, 0);
    // `setDataById` sets a frame picture even for ID 0, falling back to the plain one, so the
    // frame has to be hidden here.
    this.viewHead.imgFrame.visible = false;
  }
}
