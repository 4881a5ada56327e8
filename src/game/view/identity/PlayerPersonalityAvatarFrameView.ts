/** Tab page where the player chooses a portrait frame. */
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { PlayerPersonalityPage } from './PlayerPersonalityPage';

export class PlayerPersonalityAvatarFrameView extends PlayerPersonalityPage {
  static readonly NAME = 'PlayerPersonalityAvatarFrameView';
  override $varName = PlayerPersonalityAvatarFrameView.NAME;
  protected override readonly kind = CmdPlayerPersonalityType.avatarFrame;
}
