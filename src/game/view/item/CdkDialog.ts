/** Dialog for a gift code in the player's bag. It reveals the code, and copies it so that the player can enter it. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, Timeline, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { CdkDialogUI } from '../../../gen/ui/ui/item/CdkDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CdkProxy } from '../../../model/item/CdkProxy';
import type { ItemVO } from '../../../model/item/ItemVO';
import { GameMgr } from '../../../model/session/GameMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';

declare global {
  interface ScreenArgs {
    CdkDialog: ItemVO;
  }
}

/** Milliseconds for half a turn of the card that hides the gift code, and for fading in the code. */
const [TURN, FADE] = [300, 500];

export class CdkDialog extends BaseMediator<CdkDialogUI> {
  static override readonly NAME = 'CdkDialog';
  override readonly layout = CdkDialogUI;
  override readonly linesUp = true;

  private flip: Timeline | null = null;

  private get item() {
    return this.getArgs<'CdkDialog'>();
  }

  override onInitUI() {
    const { view, item } = this;
    const { cdkey = '', exp = 0 } = item.cdkInfo ?? {};
    view.itemGift.setData(item);
    view.lblDesc.text = item.itemDesc;
    view.lblTime.text = StringUtil.format(Lang.x140, TimerUtils.format(exp));
    view.lblCode.text = cdkey;
    view.boxOpened.visible = !!cdkey;
    view.btnOpen.visible = !cdkey;
    view.btnOpen.on(NodeEvent.Tap, this, this.open);
    view.btnCopy.on(NodeEvent.Tap, this, () => GameMgr.it.copyText2Clipboard(view.lblCode.text));
  }

  override onClose() {
    this.flip?.stop();
    super.onClose();
  }

  protected override readonly reactions: Reactions = { [CmdCode.CdKeyGiftOpen]: () => this.showCode() };

  private showCode() {
    const code = CdkProxy.re.getGiftInfo(this.item.cdkInfo?.uuid ?? '')?.cdkey;
    if (!code) return this.destroy();
    this.view.lblCode.text = code;
    this.turnOver();
  }

  private open() {
    const { item } = this;
    if (!item.cdkInfo || !item.isValidity(TimerUtils.serverTime)) return UIHelper.showTips(Lang.x141);
    CdkProxy.re.requestCDKeyGiftOpen(item.cdkInfo.uuid);
  }

  /** Turns over the card that hides the gift code, fades it out, then fades in the code. */
  private turnOver() {
    const { btnOpen, boxOpened } = this.view;
    btnOpen.mouseEnabled = false;
    btnOpen.alpha = 1;
    boxOpened.alpha = 0;
    boxOpened.visible = true;
    this.flip = new Timeline()
      .to(btnOpen, { scaleX: -1 }, TURN)
      .to(btnOpen, { scaleX: 1, alpha: 0 }, TURN)
      .to(boxOpened, { alpha: 1 }, FADE);
    this.flip.play();
    timer.once(2 * TURN, this, () => {
      btnOpen.visible = false;
    });
  }
}
