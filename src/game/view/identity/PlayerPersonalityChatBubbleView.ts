/** Bubbles around what she says. */
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';
import { PlayerPersonalityPage } from './PlayerPersonalityPage';

export class PlayerPersonalityChatBubbleView extends PlayerPersonalityPage {
  static readonly NAME = 'PlayerPersonalityChatBubbleView';
  override $varName = PlayerPersonalityChatBubbleView.NAME;
  protected override readonly kind = CmdPlayerPersonalityType.chatBubble;
}
