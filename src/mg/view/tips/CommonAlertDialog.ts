/** Dialog that shows a message, or asks the player to confirm something. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { type Callback, Handler, type Node, NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { CommonAlertDialogUI } from '../../../gen/ui/ui/common/CommonAlertDialogUI';
import { BaseMediator } from '../common/BaseMediator';
import { ViewMgr } from '../common/ViewMgr';
import { type AlertFields, readAlertArgs } from './alertArgs';

const TEXT_WIDTH = 460;
const TEXT_HEIGHT = 150;
/** Space on both sides of the confirm button's label, in layout pixels. */
const LABEL_EDGE = 28;
/** Greatest width of the confirm button. A wider one would cover the cancel button. */
const WIDEST = 300;

export class CommonAlertDialog extends BaseMediator<CommonAlertDialogUI> {
  static override readonly NAME: string = 'CommonAlertDialog';
  override readonly layout = CommonAlertDialogUI;

  private confirmCallback: Callback | null = null;
  private cancelCallback: Callback | null = null;
  /** Texts and height from the layout. They are used if the caller doesn't set others. */
  private design = { title: '', cancel: '', height: 0 };

  override onInitUI() {
    const { btnConfirm, btnCancel, lbTitle, height } = this.view;
    btnConfirm.on(NodeEvent.Tap, this, this.onClickConfirm);
    btnCancel.on(NodeEvent.Tap, this, this.onClickCancel);
    this.design = { title: lbTitle.text, cancel: btnCancel.label, height };
    this.fill(readAlertArgs(this.getArgs()));
  }

  /** Shows the new question if the dialog is closing. Otherwise, the old question stays until the player answers it. */
  override onReopen() {
    if (ViewMgr.it.getIndexByMediator(this) < 0) this.fill(readAlertArgs(this.getArgs()));
  }

  /** Drops the callbacks when the login screen opens, because the player's answer doesn't matter any more. */
  protected override readonly reactions: Reactions = {
    [NotifyName.OPEN_LOGIN_VIEW]: () => {
      this.confirmCallback = this.cancelCallback = null;
    },
  };

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid180, this.view.btnConfirm);
  }

  // ---- message and buttons of the dialog

  protected fill(fields: AlertFields) {
    const { view } = this;
    this.confirmCallback = callable(fields.confirmCallback);
    this.cancelCallback = callable(fields.cancelCallback);
    this.showVariant(fields);
    this.showContent(fields.content ?? '');
    view.lbTitle.text = fields.title || this.design.title;
    this.showButtons(fields);
    view.btnClose.visible = view.lbConfirm.visible = false;
    this._isCloseOnSide = fields.isCloseOnSide ?? true;
  }

  private showVariant({ from, ext }: AlertFields) {
    const { boxWishTree, boxCost, htmlContent, lb1, imgIcon, lb2, lb3, lb4, imgCostIcon, lb5 } = this.view;
    const texts = ext ?? [];
    boxWishTree.visible = from === NotifyName.DIAMOND_BUY;
    boxCost.visible = from === NotifyName.COST_ITEM;
    htmlContent.visible = !boxWishTree.visible;
    const [before, icon, after] = boxWishTree.visible ? [lb1, imgIcon, lb2] : [lb4, imgCostIcon, lb5];
    before.text = texts[0] ?? '';
    icon.skin = texts[1] ?? '';
    after.text = texts[2] ?? '';
    lb3.text = texts[3] ?? '';
  }

  /** Shows the message in the middle. A long message makes the dialog taller. */
  private showContent(content: string) {
    const { htmlContent, lb1 } = this.view;
    htmlContent.style = { fontSize: 24, color: '#5a3a22', align: 'left', valign: 'middle', leading: 20 };
    htmlContent.size(TEXT_WIDTH, TEXT_HEIGHT);
    ToolHtmlText.setHtml(htmlContent, content);
    htmlContent.pos(100 + Math.max(0, TEXT_WIDTH - htmlContent.textWidth) / 2, lb1.y + 100);
    const more = Math.max(0, htmlContent.textHeight - TEXT_HEIGHT);
    htmlContent.height = TEXT_HEIGHT + more;
    this.view.height = this.design.height + more;
  }

  private showButtons({ btnConfirmTitle, isSingleBtn, confirmTitle, cancelTitle }: AlertFields) {
    const { btnConfirm, btnCancel, width } = this.view;
    btnConfirm.label = confirmTitle || btnConfirmTitle || Lang.p300;
    btnCancel.label = cancelTitle || this.design.cancel;
    // The label can contain a long number, such as the amount of soul jade that the player owns.
    const labelWidth = btnConfirm.text.textWidth + 2 * LABEL_EDGE;
    btnConfirm.width = Math.min(WIDEST, Math.max(btnCancel.width, labelWidth));
    // Only `true` hides the button, because some callers pass other values in this argument.
    btnCancel.visible = isSingleBtn !== true;
    btnConfirm.x = btnCancel.visible ? width - btnCancel.x : width / 2;
  }

  // ---- taps on the buttons

  protected onClickConfirm(event?: PointerEvent) {
    this.answer(this.confirmCallback, this.view.btnConfirm, event);
  }

  protected onClickCancel(event?: PointerEvent) {
    this.answer(this.cancelCallback, this.view.btnCancel, event);
  }

  private answer(callback: Callback | null, target: Node, event?: PointerEvent) {
    this.confirmCallback = this.cancelCallback = null;
    if (event) {
      const views = [this.getMediatorName()];
      this.sendNotification(MGNotifyName.SEND_BE_NET_BIND_VIEW_CMD, { target, views });
    }
    this.destroy();
    this.runForOpener(callback);
  }
}

function callable(callback: unknown): Callback | null {
  return callback instanceof Handler || typeof callback === 'function' ? (callback as Callback) : null;
}
