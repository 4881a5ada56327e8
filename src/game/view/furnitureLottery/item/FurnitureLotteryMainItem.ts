/** A pool of the furniture lottery, with the time that it has left. */
import { Day, Second } from '../../../../core/defs/Constants';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent, timer } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { FurnitureLotteryMainItemUI } from '../../../../gen/ui/ui/furnitureLottery/item/FurnitureLotteryMainItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import { FurnitureLotteryProxy } from '../../../../model/furnitureLottery/FurnitureLotteryProxy';
import type { FurniturePool } from '../../../../model/furnitureLottery/FurnitureLotteryVO';
import { UserLocalStore } from '../../../../model/player/UserLocalStore';

export class FurnitureLotteryMainItem extends FurnitureLotteryMainItemUI {
  override $varName = 'FurnitureLotteryMainItem';
  private pool!: FurniturePool;

  constructor() {
    super();
    this.btnSee.on(NodeEvent.Tap, this, this.showRewards);
  }

  setData(pool: FurniturePool) {
    this.pool = pool;
    this.imgBg.skin = `ui/furnitureLottery/${pool.imgSmallBg}.png`;
    this.imgNew.visible = UserLocalStore.getGetFurnitureLotteryNew(pool.ActivityId, pool.refId) <= 0;
    timer.loop(Second, this, this.countDown);
    this.countDown();
  }

  setSelect(selected: boolean) {
    this.imgSelected.visible = selected;
  }

  private countDown() {
    const endTime = DynamicActivityProxy.re.getActivityVOById(this.pool.ActivityId)?.endTime ?? 0;
    const left = endTime - TimerUtils.serverTime;
    if (left > 0) {
      this.labTime.text = TimerUtils.leftTime(left, left > Day ? `dd${Lang.p71} hh${Lang.p149}` : 'hh:mm:ss');
      return;
    }
    timer.clear(this, this.countDown);
    // In its last millisecond it is still on offer, and would be drawn again and again.
    timer.frameOnce(1, this, this.tellEnd);
  }

  private tellEnd() {
    AppFacade.it.sendNotification(NotifyName.FurnitureLotteryTime);
  }

  private showRewards(event: PointerEvent) {
    event.stopPropagation();
    const { ActivityId, refId } = this.pool;
    const itemList = FurnitureLotteryProxy.re.getFurnitureLotteryVO().getAllReward(ActivityId, refId);
    ViewMgr.it.pushByName('CommonRewardPreviewDialog', { desc: '', itemList, double: false });
  }
}
