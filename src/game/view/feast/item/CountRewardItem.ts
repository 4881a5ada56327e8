/** List entry for a milestone reward of the welcome feast, for example for bargaining ten times. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { CountRewardItemUI } from '../../../../gen/ui/ui/feast/item/CountRewardItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { ReceptionCountRef } from '../../../../model/feast/receptionTables';
import { showReward } from '../../activity/claimRow';

/**
 * Draws one milestone row and handles its two buttons. The caller supplies a CountReward with both
 * the progress and the function that sends the claim, so the row itself knows no server command.
 * setData() keeps that object and derives the look of the row from it. The tap handlers,
 * registered once in the constructor, read the same object, so setData() has to run before a tap.
 */
export interface CountReward {
  row: ReceptionCountRef;
  title: string;
  reached: number;
  isTaken: boolean;
  /** Tells the player what to do for the reward. */
  hint: string;
  claim: (refId: number) => unknown;
}

export class CountRewardItem extends CountRewardItemUI {
  override $varName = 'CountRewardItem';
  private shown!: CountReward;

  constructor() {
    super();
    // Reads the stored data at the time of the tap, so an entry that has been given another
    // milestone claims the current one.
    this.btnTake.on(NodeEvent.Tap, this, () => this.shown.claim(this.shown.row.refId));
    this.btnGo.on(NodeEvent.Tap, this, () => UIHelper.showTips(this.shown.hint));
  }

  setData(shown: CountReward) {
    this.shown = shown;
    const { row, title, reached, isTaken } = shown;
    // With a count of 10, reaching 9 leaves the go button visible, and 10 shows the take button
    // until isTaken is set.
    const canClaim = reached >= row.count && !isTaken;
    showReward(this, title, row.reward);
    this.lbVip.text = `(${reached}/${row.count})`;
    this.imgBg.skin = canClaim ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.btnTake.label = Lang.p793;
    this.btnTake.visible = canClaim;
    this.btnGo.visible = reached < row.count;
    this.imgDone.skin = 'ui/common/seal_got.png';
    this.imgDone.visible = isTaken;
    RPMgr.setIcon(canClaim, this.btnTake);
  }
}
