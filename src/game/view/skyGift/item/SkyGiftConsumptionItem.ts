/**
 * List entry for a reward that requires a number of prize draws in the sky gift. Has a button that opens the tab for
 * draws.
 */
import { eSkyGiftType } from '../../../../core/defs/eSkyGiftType';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { SkyGiftConsumptionItemUI } from '../../../../gen/ui/ui/skyGift/item/SkyGiftConsumptionItemUI';
import { opens } from '../../../../mg/view/common/opens';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { SkyGiftProxy } from '../../../../model/skyGift/SkyGiftProxy';
import type { SkyGiftTaskRef } from '../../../../model/skyGift/skyGiftTables';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showProgress, showReward, showState, stillCounts, targetOf } from '../../activity/claimRow';

/**
 * Shows one draw reward with its progress, a claim button, and a button to the draw tab with the
 * price of a single draw. The tap handlers are attached once, in the constructor, and read `refId`
 * and `activityId` at the time of the tap. So a cell that is filled again for another row claims
 * the reward it shows now.
 */
export class SkyGiftConsumptionItem extends SkyGiftConsumptionItemUI {
  override $varName = 'SkyGiftConsumptionItem';
  private refId = 0;
  private activityId = '';

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, () => SkyGiftProxy.re.sendSkyGiftTaskReward(this.activityId, this.refId));
    opens(this.btnGo, 'SkyGiftMainView', () => [this.activityId, eSkyGiftType.SkyGiftType8]);
  }

  setConsumptionData({ refId, taskdesc, finshConditior, reward }: SkyGiftTaskRef, activityId: string) {
    this.refId = refId;
    this.activityId = activityId;
    const state = SkyGiftProxy.re.getSkyGiftActivityVO(activityId);
    showReward(this, taskdesc, reward);
    showProgress(this, state?.getSkyGiftTaskInfoProgress(refId) ?? 0, targetOf(finshConditior));
    // While the activity's data is missing, the row counts as not achieved and its progress as 0.
    const taskState = state?.getSkyGiftTaskInfoState(refId) ?? TaskState.UnAccepted;
    showState(this, taskState, stillCounts(activityId), { waits: Lang.p905 });
    this.btnGo.label = Lang.p342;
    const [cost] = ItemUtils.design2itemList(state?.getSkyGiftDrawConfigRef()?.oneItemCost ?? '');
    // The price belongs to the button that leads to the draws, so it shows only along with it.
    // Read `btnGo.visible` after `showState`, so that the state just shown counts.
    this.boxCost.visible = !!cost && this.btnGo.visible;
    // The icon and count of an earlier fill may remain, but `boxCost` is hidden by now.
    if (!cost) return;
    this.imgCost.skin = cost.getItemIcon();
    this.lbCost.text = String(cost.count);
  }
}
