/**
 * Button on the city screen that opens the newcomer pack (新手大礼). It shows the time left once the player may buy the
 * pack.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { onAny } from '../../../framework/Mediator';
import { NewHandGiftIconUI } from '../../../gen/ui/ui/newHandGift/NewHandGiftIconUI';
import { opens } from '../../../mg/view/common/opens';
import { SMediator } from '../../../mg/view/common/SMediator';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { NewHandGiftMgr } from '../../../model/newHandGift/NewHandGiftMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { countDown, stopCountDown } from '../common/countDown';

/**
 * Decides whether the button for the pack is visible, and runs its countdown. The node registers a
 * script, and messages about the pack, unlocked features or payments make this script recompute
 * everything in `flush` from the managers, so it keeps no state of its own.
 */
const SCREEN = 'NewHandGiftView';

export class NewHandGiftIcon extends NewHandGiftIconUI {
  constructor() {
    super();
    ViewTipsHelper.regScriptFlush(this, NewHandGiftIconScript);
  }
}

export class NewHandGiftIconScript extends SMediator<NewHandGiftIcon> {
  static override readonly NAME = 'NewHandGiftIcon';

  override onRegister() {
    opens(this.view, SCREEN);
  }

  protected override readonly reactions = onAny(
    [CmdCode.NewHandGiftInfo, CmdCode.NewHandGiftActiveBc, CmdCode.FuncOpenBc, NotifyName.RECHARGE_CHANGE],
    () => this.flush(),
  );

  override flush() {
    const { it } = NewHandGiftMgr;
    const isOffered = !!it.getNewHandGiftRef() && !it.isBuy() && OpenMgr.checkOpenId(eFnId.NewHandGift);
    const { view } = this;
    // Stops the old countdown before anything else, because `flush` may return below without
    // starting a new one. A countdown left running could still change the label or hide the button
    // later.
    stopCountDown(view.lbTime);
    view.visible = isOffered && !SdkUtils.hideRecharge;
    // Without enough VIP experience the button stays visible, but without a time.
    view.boxTime.visible = view.visible && it.isEarned;
    if (!view.boxTime.visible) return;
    // Hides the button as soon as the time runs out, without waiting for a message from the
    // server.
    const ended = () => Object.assign(view, { visible: false });
    countDown(view.lbTime, it.endTime, ended, (left) => TimerUtils.leftTime(left, 'hh:mm:ss'));
  }
}
