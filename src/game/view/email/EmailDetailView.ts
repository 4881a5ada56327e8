/** Dialog that shows one message of the player's mail (邮件), and the items that can be claimed from it. */
import { eEMAIL_RECEIVE_STATE } from '../../../core/defs/eEMAIL_RECEIVE_STATE';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { HtmlTextUtil } from '../../../core/util/HtmlTextUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { EmailDetailViewUI } from '../../../gen/ui/ui/email/EmailDetailViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { EmailData } from '../../../model/email/EmailData';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { listGoods } from '../item/item/listGoods';

/**
 * Shows the message that the caller passes in, with its items, and fits the dialog's height to
 * them. Claiming and deleting go to the server by the message's ID. Deleting closes the dialog at
 * once, while claiming leaves it open until the server confirms. It also closes, with a tip, when
 * the message is gone from the player's mail.
 */
declare global {
  interface ScreenArgs {
    EmailDetailView: EmailData;
  }
}

/** Maximum height of the text in layout pixels. Longer texts scroll. */
const HIGHEST_TEXT = 460;
/** Height of a row of items, in layout pixels. */
const GIFT = 128;
const GIFTS_A_ROW = 4;
/** Layout pixels between the message and the lower edge of the dialog. */
const BELOW = 42;

export class EmailDetailView extends BaseMediator<EmailDetailViewUI> {
  static override readonly NAME = 'EmailDetailView';
  override readonly layout = EmailDetailViewUI;

  /** ID of the message. It is kept here because the message loses its ID when it expires. */
  private emailId = 0;

  override onInitUI() {
    const email = this.getArgs<'EmailDetailView'>();
    this.emailId = email.emailId;
    this.showText(email);
    this.showGift(email);
    const { lbTimeLeft, boxLetter, btnGet, btnDelete } = this.view;
    const textOf = (left: number) => TimerUtils.leftTimer(left, Lang.m243);
    countDown(lbTimeLeft, () => email.endTime, Lang.p365, textOf);
    btnGet.on(NodeEvent.Tap, this, this.onGet);
    btnDelete.on(NodeEvent.Tap, this, this.onDelete);
    // Has to come after showText and showGift, which set the heights of the text and the items.
    this.view.height = boxLetter.y + boxLetter.height + BELOW;
  }

  private showText(email: EmailData) {
    const { lbHeading, lbTime, lbMailHead, htmlContent, lbSignature, panelText, boxText } = this.view;
    lbHeading.text = email.vo.title;
    lbTime.text = TimerUtils.timeFormat(Number(email.vo.sendTime));
    lbMailHead.text = email.getMailHead();
    ToolHtmlText.setHtml(htmlContent, HtmlTextUtil.table() + email.vo.content);
    lbSignature.text = email.getSignature();
    // Measured after the content is set. A text 300 pixels high gets a panel of 300, one of 700
    // gets 460.
    panelText.height = Math.min(boxText.height, HIGHEST_TEXT);
  }

  /**
   * Items that were already claimed stay listed, but gray.
   */
  private showGift({ items, hasGift, receiveType }: EmailData) {
    const { boxGift, listGift, imgTaken, btnGet, btnDelete } = this.view;
    boxGift.visible = !!items.length;
    listGoods(listGift, items);
    GameUtil.setListItemMiddle(listGift, items.length, GIFTS_A_ROW);
    // Up to four items take one row of 128 pixels. Five or more get 192, one and a half rows,
    // however many there are.
    listGift.height = items.length > GIFTS_A_ROW ? 1.5 * GIFT : GIFT;
    listGift.gray = !hasGift;
    imgTaken.visible = receiveType === eEMAIL_RECEIVE_STATE.ALREADY;
    btnGet.visible = hasGift;
    // Claiming and deleting exclude each other: a message with unclaimed items offers no delete
    // button.
    btnDelete.visible = !hasGift;
  }

  /**
   * Doesn't close the dialog, so the player can try again if the server refuses.
   */
  private onGet() {
    EmailProxy.re.cmdEmailReceiveReqMsg(this.emailId);
  }

  private onDelete() {
    // Closes first. If the dialog were still open when the message leaves the mail, reactions
    // would report a deleted message as expired.
    this.destroy();
    EmailProxy.re.cmdEmailDeleteReqMsg(this.emailId);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.EmailReceive]: ({ receiveIds }) => {
      // One answer can cover several messages, so the dialog closes only if its own is among them.
      if (receiveIds.includes(this.emailId)) this.destroy();
    },
    ...onAny([CmdCode.EmailList, NotifyName.EmailExpire], () => {
      // These events concern the mail as a whole. The dialog stays open as long as its message
      // still exists.
      if (EmailProxy.re.getEmail(this.emailId)) return;
      this.destroy();
      UIHelper.showTips(Lang.p365);
    }),
  };
}
