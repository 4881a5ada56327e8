/** Screen for mail (邮件): lists all messages, and claims the items in them. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eEMAIL_READ_STATE } from '../../../core/defs/eEMAIL_READ_STATE';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { Compare } from '../../../core/util/Compare';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { EmailViewUI } from '../../../gen/ui/ui/email/EmailViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { EmailData } from '../../../model/email/EmailData';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { dressButton } from '../common/dressButton';
import { EmailItem } from './item/EmailItem';

/**
 * Shared by the sort order and by open, so a message counts as unread in both places by the same
 * test.
 */
const isUnread = ({ readType }: EmailData) => readType === eEMAIL_READ_STATE.UNREAD;

/** Unread messages come first, then those with unclaimed items. In each group, the newest message is first. */
const inOrder = Compare.start((email: EmailData) => (isUnread(email) ? 0 : email.hasGift ? 1 : 2))
  .then(({ vo }) => Number(vo.sendTime))
  .reverse()
  .end();

/**
 * The buttons and entries only send requests through EmailProxy. No handler changes the list
 * itself: the notifications in reactions lead to refresh, which rebuilds the list, counts and
 * button together.
 */
export class EmailView extends BaseMediator<EmailViewUI> {
  static override readonly NAME = 'EmailView';
  static override readonly fnId = eFnId.email;
  override readonly layout = EmailViewUI;

  /** Lets the badge of this feature update faster while the screen is open. */
  protected override _isEventSwitch = true;
  /**
   * Sorted snapshot that refresh replaces. Its order has to match the rows of listEmail, because a
   * tap reports only a row index.
   */
  private emails: EmailData[] = [];

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid190, this.view.btnGetAll);
    this.setGuideUI(CGuideUid.uid191, this.view.btnDelAll);
  }

  override onInitUI() {
    this.view.btnGetAll.on(NodeEvent.Tap, this, this.onGetAll);
    this.view.btnDelAll.on(NodeEvent.Tap, this, this.onDelAll);
    this.refresh();
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.EmailList,
      CmdCode.EmailRead,
      CmdCode.EmailReceive,
      CmdCode.EmailDelete,
      CmdCode.EmailAddBc,
      NotifyName.EmailExpire,
    ],
    () => this.refresh(),
  );

  private refresh() {
    const { listEmail, boxContent, lbGifts, lbAll, btnGetAll } = this.view;
    // The sort works in place, so it gets a fresh array and the one from the proxy keeps its
    // order. A read message from today still comes after an unread one from last week.
    this.emails = [...EmailProxy.re.getEmailList()].sort(inOrder);
    GameUtil.setMouseHandlerList(listEmail, this.emails, EmailItem, (index: number) => this.open(this.emails[index]));
    EmptyTip.checkTip(!this.emails.length, Lang.m242, listEmail);
    boxContent.visible = !!this.emails.length;
    // Counts messages with hasGift, while the button below depends on isWaiting. With 3 such
    // messages among 10, the two labels read "3" and "/10".
    lbGifts.text = String(this.emails.filter(({ hasGift }) => hasGift).length);
    lbAll.text = `/${this.emails.length}`;
    dressButton(btnGetAll, this.canGet ? 'main' : 'off');
  }

  private get canGet() {
    return this.emails.some(({ isWaiting }) => isWaiting);
  }

  private open(email: EmailData) {
    ViewMgr.it.pushByName('EmailDetailView', email);
    // A message that has been read before is opened without another request to the server.
    if (isUnread(email)) EmailProxy.re.cmdEmailReadReqMsg(email.emailId);
  }

  private onGetAll() {
    // The handler stays bound while the button is dressed as "off", so a tap can arrive with
    // nothing to claim and has to be answered here.
    if (!this.canGet) {
      UIHelper.showTips(Lang.LanguageEmail.noMailToPickUpNow);
      return;
    }
    EmailProxy.re.cmdEmailReceiveReqMsg();
  }

  private onDelAll() {
    if (!this.emails.length) {
      UIHelper.showTips(Lang.LanguageEmail.noMailToDelNow);
      return;
    }
    // The request is sent only from the callback of the confirmation dialog, and the list changes
    // when a notification arrives.
    UIHelper.showConfirmView(Lang.LanguageEmail.isDelAllMail, () => EmailProxy.re.cmdEmailDeleteReqMsg());
  }
}
