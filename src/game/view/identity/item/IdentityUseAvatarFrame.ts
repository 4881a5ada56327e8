/** List entry with a portrait frame, shown without a portrait. */
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';
import { IdentityUseItem } from './IdentityUseItem';

/**
 * Gives the shared `setData` of `IdentityUseItem` the frame type and the picture, which comes
 * straight from the frame's ID, without the plain frame that `IdentityHeadItem` falls back on.
 */
export class IdentityUseAvatarFrame extends IdentityUseItem {
  override $varName = 'IdentityUseAvatarFrame';
  protected override readonly kind = CmdPlayerPersonalityType.avatarFrame;

  protected override showPicture(id: number) {
    this.imgFrame.skin = PathUtil.getHeadFrameUrl(id);
  }
}
