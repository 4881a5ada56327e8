/** Adds a line with the last chat message to another screen. A tap opens the guild's channel. */
import { eCHAT_TAB } from '../../../core/defs/eCHAT_TAB';
import { SMediator } from '../../../mg/view/common/SMediator';
import { ChatPreviewView } from './ChatPreviewView';

export class ChatOtherPanelScript extends SMediator {
  static override readonly NAME = 'ChatOtherPanelScript';

  private preview: ChatPreviewView | null = null;

  override flush() {
    this.preview ??= this.view.addChild(new ChatPreviewView());
    this.preview.type = eCHAT_TAB.GUILD;
  }
}
