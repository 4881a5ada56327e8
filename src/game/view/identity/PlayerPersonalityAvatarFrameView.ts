/** Frames around portraits. */
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { PlayerPersonalityPage } from './PlayerPersonalityPage';

export class PlayerPersonalityAvatarFrameView extends PlayerPersonalityPage {
  static readonly NAME = 'PlayerPersonalityAvatarFrameView';
  override $varName = PlayerPersonalityAvatarFrameView.NAME;
  protected override readonly kind = CmdPlayerPersonalityType.avatarFrame;
}
