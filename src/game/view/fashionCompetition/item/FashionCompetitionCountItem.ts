/**
 * Shows the player's votes in the fashion competition: how many are left, and how many count towards the next reward.
 */
import { VipModuleChallengeCountRefMgr } from '../../../../core/config/VipModuleChallengeCountRefMgr';
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { FashionCompetitionCountItemUI } from '../../../../gen/ui/ui/fashionCompetition/item/FashionCompetitionCountItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { FashionCompetitionProxy } from '../../../../model/fashionCompetition/FashionCompetitionProxy';
import { FashionCompetitionRefMgr } from '../../../../model/fashionCompetition/FashionCompetitionRefMgr';
import { GlobalData } from '../../../../model/player/GlobalData';

/**
 * Draws two separate numbers that its owner passes in: the stock of votes and the total towards a
 * reward. `setData` connects the reward picture and draws the total; afterwards the two update
 * methods can be called on their own. The last total is kept, because a tap on the reward is
 * judged by it.
 */
export class FashionCompetitionCountItem extends FashionCompetitionCountItemUI {
  override $varName = 'FashionCompetitionCountItem';
  private total = 0;

  /**
   * The one threshold behind the tip, the counter, its colour, the ready mark and the tap check.
   */
  private get needed() {
    return FashionCompetitionRefMgr.it.getFashionCompetitionRef().likeRewardCount;
  }

  setData(total: number) {
    // Removes the handler of an earlier call first. Otherwise each further `setData` would add one
    // more, and a single tap would send several requests.
    this.imgReward.offAllCaller(this);
    this.imgReward.on(NodeEvent.Tap, this, this.onReward);
    this.lbTip.text = StringUtil.format(Lang.fc06, this.needed);
    const badge = FashionCompetitionProxy.re.getFcTakeLikeRewardBtnRpPath();
    RPMgr.setNode(this.imgReward, badge, null, { right: -20, top: -20 });
    this.updateLikeCount(total);
  }

  /** Shows how many votes the player has left. */
  updateItemCount(stock: number) {
    // The limit depends on the player's VIP level; without a matching row the text reads "/0".
    const row = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(
      GlobalData.player.vipLevel,
      eItem.FASHION_COMPETITION_LIKE_COUNT,
    );
    this.lbStock.text = String(stock);
    this.lbStockMax.text = `/${row?.restoreLimit ?? 0}`;
  }

  /** Shows how many votes the player has given since the last reward. */
  updateLikeCount(total: number) {
    this.total = total;
    this.lbTotal.text = `${total}/${this.needed}`;
    // With 10 needed, a total of 9 stays white and 10 turns green. The total isn't capped, so 12
    // shows as "12/10".
    this.lbTotal.color = total >= this.needed ? '#3cb560' : '#ffffff';
    this.imgReady.visible = total >= this.needed;
  }

  private onReward() {
    if (this.total < this.needed) {
      UIHelper.showTips(Lang.fc10);
      return;
    }
    // The stored total stays as it is here; the display changes when `updateLikeCount` gets a new
    // one.
    FashionCompetitionProxy.re.sendCmdFashionCompetitionLikeRewardReqMsg();
  }
}
