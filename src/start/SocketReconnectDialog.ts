/**
 * Dialog that is open while the client reconnects to the game server. After some seconds it offers the login instead.
 */
import { Global } from '../core/defs/Global';
import { Lang } from '../core/text/Lang';
import { type Callback, NodeEvent, type PointerEvent, runCallback, timer } from '../engine';
import { CommonAlertDialogUI } from '../gen/ui/ui/common/CommonAlertDialogUI';
import { BaseMediator } from '../mg/view/common/BaseMediator';
import { ELayerType } from '../mg/view/common/ELayerType';
import { GameMgr } from '../model/session/GameMgr';
import { BeMgr } from '../runtime/be/BeMgr';
import { BeTransVO } from '../runtime/be/BeTransVO';

/**
 * Counts ticks of a looping timer to animate the waiting text and to decide when the confirm
 * button appears. The dialog doesn't watch the connection itself: `SocketReconnectCmd` opens it
 * and closes it by its `NAME`. A tap on the button runs the callback passed as argument or,
 * without one, forces the exit from the game.
 */
export class SocketReconnectDialog extends BaseMediator<CommonAlertDialogUI> {
  static override readonly NAME = 'SocketReconnectDialog';
  override readonly layout = CommonAlertDialogUI;

  private readonly tips = Lang.p308;
  private readonly interval = 500;
  /** Milliseconds until the dialog offers the login. */
  private readonly showBtnTime = 5000;
  /**
   * Counts ticks of `interval`, not milliseconds.
   */
  private passTime = 0;
  private callback: Callback | null = null;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  /**
   * `handleBack` reads this layer too, to show its question in front of this dialog.
   */
  override getLayerType() {
    return ELayerType.Top;
  }

  override onInitUI() {
    this.callback = this.getArgs();
    const { htmlContent, btnConfirm, btnClose, btnCancel, lbConfirm } = this.view;
    Object.assign(htmlContent, {
      fontSize: 24,
      align: 'center',
      valign: 'middle',
      leading: 20,
      width: 554,
      height: 96,
      y: 172,
    });
    htmlContent.centerX = 0;
    htmlContent.html = this.tips;
    // Hides the buttons of the shared alert layout. Only `btnConfirm` comes back, in
    // `onTimerLoop`.
    btnConfirm.visible = btnClose.visible = btnCancel.visible = lbConfirm.visible = false;
    btnConfirm.centerX = 0;
    btnConfirm.label = Lang.p309;
    btnConfirm.on(NodeEvent.Tap, this, this.onClickConfirm);
    timer.loop(this.interval, this, this.onTimerLoop);
  }

  private onTimerLoop() {
    this.passTime++;
    // The limit is 5000 / 500 = 10 ticks. At tick 10 the button appears, and the text has 10 % 4 =
    // 2 dots.
    const mayLeave = this.passTime >= this.showBtnTime / this.interval;
    const dots = '.'.repeat(this.passTime % 4);
    this.view.htmlContent.html = this.tips + dots + (mayLeave ? `<br>${Lang.p310}` : '');
    this.view.btnConfirm.visible = mayLeave;
  }

  private onClickConfirm(event: PointerEvent) {
    BeMgr.it.bindView(this.getMediatorName(), BeTransVO.create(event.target));
    if (this.callback) return runCallback(this.callback);
    Global.OPEN_FLAG = 4;
    GameMgr.it.forceExitGame();
  }
}
