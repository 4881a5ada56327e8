/** Tab for the tasks of one day in the sky gift, a timed activity. It is locked until that day. */
import { SkyGiftLivenessCbItemUI } from '../../../../gen/ui/ui/skyGift/item/SkyGiftLivenessCbItemUI';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import type { SkyGiftActiveTypeRef } from '../../../../model/skyGift/skyGiftTables';

export class SkyGiftLivenessCbItem extends SkyGiftLivenessCbItemUI {
  override $varName = 'SkyGiftLivenessCbItem';

  setData({ name, day, activityId }: SkyGiftActiveTypeRef & { activityId: string }) {
    this.lbName.text = name;
    this.imgLock.visible = day > (DynamicActivityProxy.re.getActivityVOById(activityId)?.day ?? 0);
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
    this.lbName.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
