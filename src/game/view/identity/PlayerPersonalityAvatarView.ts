/** Tab page where the player chooses a portrait. */
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { PlayerPersonalityPage } from './PlayerPersonalityPage';

/**
 * Selects portraits as the kind of decoration, while the base class does all the work of listing,
 * previewing and wearing them.
 */
export class PlayerPersonalityAvatarView extends PlayerPersonalityPage {
  static readonly NAME = 'PlayerPersonalityAvatarView';
  override $varName = PlayerPersonalityAvatarView.NAME;
  protected override readonly kind = CmdPlayerPersonalityType.avatar;
}
