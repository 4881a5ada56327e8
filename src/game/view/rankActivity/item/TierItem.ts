/** List entry for a milestone: the player's progress, the reward, and a button that claims it. */
import { JudgeColor } from '../../../../core/defs/Colors';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { StageRewardItemUI } from '../../../../gen/ui/ui/rankActivity/item/StageRewardItemUI';
import { dressButton } from '../../common/dressButton';
import { listGoods } from '../../item/item/listGoods';

export interface TierRow {
  desc: string;
  count: string;
  reward: string;
  isReached: boolean;
  isClaimed: boolean;
  /** Texts of the button: `claim` while the reward can be claimed, `go` before that. */
  labels: { claim: string; go: string };
  claim(): unknown;
  /**
   * Opens a screen where the player can make progress.
   * If missing, the button is disabled until the reward can be claimed.
   */
  go?(event: PointerEvent): unknown;
}

export class TierItem extends StageRewardItemUI {
  override $varName = 'TierItem';

  setData({ desc, count, reward, isReached, isClaimed, labels, claim, go }: TierRow) {
    const canClaim = isReached && !isClaimed;
    this.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.lbDesc.text = desc;
    this.lbCount.text = `(${count})`;
    this.lbCount.color = JudgeColor(isReached);
    listGoods(this.listReward, reward);
    this.imgDone.visible = isClaimed;
    this.btnGet.visible = !isClaimed;
    dressButton(this.btnGet, canClaim ? 'main' : go ? 'way' : 'off', canClaim ? labels.claim : labels.go);
    this.btnGet.disabled = !canClaim && !go;
    RPMgr.setIcon(canClaim, this.btnGet);
    this.btnGet.offAllCaller(this);
    this.btnGet.on(NodeEvent.Tap, this, (event: PointerEvent) => (canClaim ? claim() : go?.(event)));
  }
}
