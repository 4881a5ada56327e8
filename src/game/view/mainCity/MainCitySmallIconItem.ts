/**
 * Small icon on the city screen. The icon for achievements has a ring of light until the player taps it, and the icon
 * for the top-up has a hopping coin.
 */
import type { FunctionOpenRef } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { Image, type PointerEvent, Timeline, timer } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { MainCityFuncIconItem } from './MainCityFuncIconItem';
import { putRing, removeRing } from './ringEffect';

/**
 * Key under which the server stores the time of the player's last tap on a small icon. The client uses this time to
 * find out whether the next tap is the first one today.
 */
const FIRST_LOOK = 'taskFirstLogin';
/** Pictures of the top-up icon and of the coin that hops above it, and milliseconds between two hops. */
const RECHARGE = { below: 'main_icon_Recharge_01', above: 'main_icon_Recharge_02', rest: 2000 };

export class MainCitySmallIconItem extends MainCityFuncIconItem {
  protected override readonly recordName = 'MainCitySmallIconItem';
  private coin: Image | null = null;

  override setData(row: FunctionOpenRef, activityId?: string) {
    super.setData(row, activityId);
    this.stopCoin();
    if (row.refId === eFnId.diamondsRecharge) this.startCoin();
    this.drawRing(!TimerUtils.isToday(CommonProxy.re.getJson<number>(FIRST_LOOK, 0)));
  }

  override destroy() {
    this.stopCoin();
    super.destroy();
  }

  protected override onTap(event: PointerEvent) {
    CommonProxy.re.sendPlayerAppendInfoSave(FIRST_LOOK, String(TimerUtils.serverTime), true);
    this.drawRing(false);
    super.onTap(event);
  }

  private drawRing(isFirstLook: boolean) {
    const isNews = this.row?.refId === eFnId.achieve && (isFirstLook || RPMgr.isShow(RPPathMgr.prePath(eFnId.achieve)));
    if (isNews) putRing(this, this.imgIcon);
    else removeRing(this);
  }

  // ---- animation of a hopping coin

  private startCoin() {
    this.imgIcon.skin = PathUtil.getMainIcon(RECHARGE.below);
    const coin = new Image(PathUtil.getMainIcon(RECHARGE.above));
    coin.anchorX = 0.5;
    coin.anchorY = 0.25;
    coin.centerX = 0;
    this.coin = this.addChild(coin);
    this.hop();
  }

  private hop() {
    const { coin } = this;
    if (!coin || coin.destroyed) return;
    coin.y = 18;
    new Timeline().to(coin, { y: 3 }, 250, { ease: 'quadOut' }).to(coin, { y: 22 }, 250, { ease: 'quadIn' }).play();
    const turn = new Timeline();
    for (const rotation of [-20, 0, 20, 0]) turn.to(coin, { rotation }, 125);
    turn.play();
    timer.once(500 + RECHARGE.rest, this, this.hop);
  }

  private stopCoin() {
    timer.clear(this, this.hop);
    this.coin?.destroy();
    this.coin = null;
  }
}
