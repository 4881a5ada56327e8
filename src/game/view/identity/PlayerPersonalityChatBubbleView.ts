/** Tab page where the player chooses a chat bubble, which surrounds their messages. */
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { PlayerPersonalityPage } from './PlayerPersonalityPage';

export class PlayerPersonalityChatBubbleView extends PlayerPersonalityPage {
  static readonly NAME = 'PlayerPersonalityChatBubbleView';
  override $varName = PlayerPersonalityChatBubbleView.NAME;
  protected override readonly kind = CmdPlayerPersonalityType.chatBubble;
}
