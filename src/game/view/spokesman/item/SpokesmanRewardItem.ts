/**
 * List entry for a reward that players can claim after they have held the title of spokesman (代言人) a certain number of
 * times.
 */
import { Lang } from '../../../../core/text/Lang';
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';
import { NodeEvent } from '../../../../engine';
import { SpokesmanRewardItemUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanRewardItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { SpokesmanCountRef } from '../../../../model/spokesman/SpokesmanCountRefMgr';
import { SpokesmanProxy } from '../../../../model/spokesman/SpokesmanProxy';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showProgress, showReward, showState } from '../../activity/claimRow';

export class SpokesmanRewardItem extends SpokesmanRewardItemUI {
  override $varName = 'SpokesmanRewardItem';
  private refId = 0;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.take);
  }

  setData({ refId, count, desc, reward }: SpokesmanCountRef) {
    const { infoVO } = SpokesmanProxy.re;
    this.refId = refId;
    showReward(this, TextFormatUtil.format(Lang.zz55, count), reward);
    this.lbDesc.text = desc;
    showProgress(this, Math.min(infoVO.serveCount, count), count);
    const reached = infoVO.serveCount >= count ? TaskState.Achieved : TaskState.Accepted;
    showState(this, infoVO.getIsGetReward(refId) ? TaskState.Finished : reached, false, { waits: Lang.a33 });
    // A tap on the gray button tells the player what is missing.
    this.btnTake.disabled = false;
  }

  private take() {
    if (this.btnTake.gray) return UIHelper.showTips(Lang.zz75);
    void SpokesmanProxy.re.sendSpokesmanReward(this.refId);
  }
}
