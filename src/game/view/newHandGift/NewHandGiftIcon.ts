/** The city's icon of the gift for new players: counts down as soon as she may buy it. */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { timer } from '../../../engine';
import { NewHandGiftIconUI } from '../../../gen/ui/ui/newHandGift/NewHandGiftIconUI';
import { opens } from '../../../mg/view/common/opens';
import { SMediator } from '../../../mg/view/common/SMediator';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { NewHandGiftMgr } from '../../../model/newHandGift/NewHandGiftMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';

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

  override listNotificationInterests() {
    const { NewHandGiftInfo, NewHandGiftActiveBc, FuncOpenBc } = CmdCode;
    return [NewHandGiftInfo, NewHandGiftActiveBc, FuncOpenBc, NotifyName.RECHARGE_CHANGE];
  }

  override handleNotification() {
    this.flush();
  }

  override flush() {
    const { it } = NewHandGiftMgr;
    const isOffered = !!it.getNewHandGiftRef() && !it.isBuy() && OpenMgr.checkOpenId(eFnId.NewHandGift);
    timer.clear(this, this.tick);
    this.view.visible = isOffered && !SdkUtils.hideRecharge;
    this.view.boxTime.visible = false;
    if (!this.view.visible || !it.isEarned) return;
    timer.loop(Second, this, this.tick);
    this.tick();
  }

  private tick() {
    const left = NewHandGiftMgr.it.endTime - TimerUtils.serverTime;
    this.view.visible = this.view.boxTime.visible = left > 0;
    this.view.lbTime.text = TimerUtils.leftTime(left, 'hh:mm:ss');
    if (left <= 0) timer.clear(this, this.tick);
  }
}
