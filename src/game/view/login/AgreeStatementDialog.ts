/** Dialog that asks the player to accept the agreements. Then calls its callback: with true if they were accepted. */
import { PreDescRefMgr } from '../../../core/config/PreDescRefMgr';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { type Callback, NodeEvent, RichText, runCallback } from '../../../engine';
import { AgreeStatementDialogUI } from '../../../gen/ui/ui/login/AgreeStatementDialogUI';
import { Localization } from '../../../login/localization/Localization';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { GameProcedure } from '../../../model/session/GameProcedure';
import { LoginLog } from '../../../runtime/log/loggers';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { showPreDesc } from './agreementPages';

declare global {
  interface ScreenArgs {
    AgreeStatementDialog: Callback | null | undefined;
  }
}

/** Minimum height of the text, in layout pixels. */
const LOWEST = 160;

export class AgreeStatementDialog extends BaseMediator<AgreeStatementDialogUI> {
  static override readonly NAME = 'AgreeStatementDialog';
  override readonly layout = AgreeStatementDialogUI;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  override onInitUI() {
    this.sendNotification(NotifyName.OPEN_AGREESTATEMENT);
    const summary = PreDescRefMgr.it.getDescRefById(Localization.getAgreeStatement0());
    if (!summary) return this.skip();
    this.view.btnOk.on(NodeEvent.Tap, this, this.onAccept);
    this.view.btnCancel.on(NodeEvent.Tap, this, this.onRefuse);
    this.showText(summary.desc);
  }

  /** Continues without asking, because this edition of the game has no agreements. */
  private skip() {
    const goOn = this.getArgs<'AgreeStatementDialog'>() ?? GameProcedure.sdkInit;
    this.destroy();
    runCallback(goOn, false);
  }

  private showText(markup: string) {
    const { panel } = this.view;
    const text = new RichText();
    text.style = { fontSize: 24, leading: 12, color: '#5a3a22' };
    text.width = panel.width;
    text.y = 2;
    ToolHtmlText.setHtml(text, markup);
    text.on(NodeEvent.Link, this, this.onLink);
    panel.addChild(text);
    this.view.height -= Math.max(0, panel.height - Math.max(LOWEST, text.height + text.y * 2));
  }

  private onLink(address: string) {
    const id = Number.parseInt(address, 10);
    if (Number.isNaN(id))
      LoginLog.warn(`ignored a link in the agreements, because it is not the number of a text: ${address}`);
    else showPreDesc(id);
  }

  private onAccept() {
    const goOn = this.getArgs<'AgreeStatementDialog'>();
    UserLocalStore.setAgreeStatement(true);
    this.destroy();
    runCallback(goOn, true);
  }

  /**
   * Asks whether the player really wants to refuse the agreements. If so, the platform closes the game; otherwise this
   * dialog stays open.
   */
  private onRefuse() {
    UIHelper.showGameTipsDialog({
      title: Lang.p307,
      content: Lang.l110,
      cancelTitle: Lang.l111,
      confirmTitle: Lang.l112,
      cancelCallback: () => SdkPlatform.instance.logout({ exitGame: true }),
    });
  }
}
