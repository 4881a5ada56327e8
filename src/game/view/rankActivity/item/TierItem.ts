/** A tier of something that adds up: how far she is, what it brings, and the button to claim that or to go on. */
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
  /** Of the button, while it can be claimed and before. */
  labels: { claim: string; go: string };
  claim(): unknown;
  /** Where she gets on; without it the button waits. */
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
