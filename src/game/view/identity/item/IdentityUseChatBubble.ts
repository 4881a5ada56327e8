/** List entry with a chat bubble, which surrounds the player's messages. */
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdPlayerPersonalityType } from '../../../../runtime/net/protocol/enums';
import { IdentityUseItem } from './IdentityUseItem';

export class IdentityUseChatBubble extends IdentityUseItem {
  override $varName = 'IdentityUseChatBubble';
  protected override readonly kind = CmdPlayerPersonalityType.chatBubble;

  protected override showPicture(id: number) {
    this.imgBubble.skin = PathUtil.getChatBubbleUrl(id);
  }
}
