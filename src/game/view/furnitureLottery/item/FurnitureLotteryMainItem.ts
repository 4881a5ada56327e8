/** List entry for a prize pool of the furniture draw (家具赏), with the time that is left to draw from it. */
import { Day } from '../../../../core/defs/Constants';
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
import { countDown } from '../../common/countDown';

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
    this.showTime();
  }

  setSelect(selected: boolean) {
    this.imgSelected.visible = selected;
  }

  private showTime() {
    const end = () => DynamicActivityProxy.re.getActivityVOById(this.pool.ActivityId)?.endTime ?? 0;
    // Reports the end one frame later, when this prize pool has left the list. Otherwise the list would show the pool
    // again, its end would be reported again, and so on.
    const ended = () => timer.frameOnce(1, this, this.tellEnd);
    const textOf = (left: number) =>
      TimerUtils.leftTime(left, left > Day ? `dd${Lang.p71} hh${Lang.p149}` : 'hh:mm:ss');
    countDown(this.labTime, end, ended, textOf);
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
