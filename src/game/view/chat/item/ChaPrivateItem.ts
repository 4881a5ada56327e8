/** List entry for a private conversation: the other player, the last message, and the number of unread ones. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { escapeMarkup, NodeEvent, type PointerEvent } from '../../../../engine';
import { ChaPrivateItemUI } from '../../../../gen/ui/ui/chat/item/ChaPrivateItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { type ChatTab, markupOf } from '../../../../model/chat/ChatLine';
import { ChatProxy } from '../../../../model/chat/ChatProxy';
import { MsgUtil } from '../../../../model/chat/MsgUtil';

/**
 * Shows one conversation at a time. The list entry keeps the `ChatTab` from the latest `setData`,
 * and the delete button acts on that one.
 */
export class ChaPrivateItem extends ChaPrivateItemUI {
  private partner!: ChatTab;

  constructor() {
    super();
    this.btnDelete.on(NodeEvent.Tap, this, this.onDelete);
  }

  setData(partner: ChatTab) {
    this.partner = partner;
    const { playerPersonality, vipLevel, playerId, playerName, lastSendTime, notReadCount } = partner;
    this.head.setData(playerPersonality);
    this.head.setVip(vipLevel, playerId);
    this.lbName.text = playerName;
    this.lbTime.text = TimerUtils.timeFormat(Number(lastSendTime), 'yyyy-MM-dd hh:mm:ss');
    this.boxCount.visible = notReadCount > 0;
    this.lbCount.text = String(notReadCount);
    // Only the parsing of the message can fall back: if it throws, the entry shows the plain text
    // `Lang.w273` and the rest stays filled in.
    try {
      this.lbMsg.html = MsgUtil.parse(markupOf({ msg: partner.lastMsg, isMarkup: partner.isMarkup }));
    } catch {
      this.lbMsg.text = Lang.w273;
    }
  }

  private onDelete(event: PointerEvent) {
    // Keeps the tap from also reaching the nodes around the button, such as the list entry itself.
    event.stopPropagation();
    // Read before the dialog opens, so the confirmed request goes to the conversation that was
    // tapped, even if `setData` gives this entry another partner meanwhile.
    const { playerId, playerName } = this.partner;
    UIHelper.showConfirmView(StringUtil.format(Lang.p288, escapeMarkup(playerName)), () =>
      ChatProxy.re.sendClearPrivateChat(playerId),
    );
  }
}
