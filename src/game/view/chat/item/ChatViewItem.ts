/** Tab for a chat channel, with the number of unread messages. */
import { ChatViewItemUI } from '../../../../gen/ui/ui/chat/item/ChatViewItemUI';

const MOST = 99;

export class ChatViewItem extends ChatViewItemUI {
  override $varName = 'ChatViewItem';

  /** Removes the space that the channel names have between their two characters. */
  setData(name: string, _index: number) {
    this.btnTab.label = name.replace(' ', '');
  }

  set isSelect(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }

  setReadNum(count: number) {
    this.boxCount.visible = count > 0;
    this.lbCount.text = count > MOST ? `${MOST}+` : String(count);
    this.boxCount.width = Math.max(34, this.lbCount.textWidth + 18);
  }
}
