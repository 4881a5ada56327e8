/** List entry on the leaderboard of an activity, with rank, name and score. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { DyLimitTimeActivityRankItemUI } from '../../../../gen/ui/ui/limitTime/item/DyLimitTimeActivityRankItemUI';
import type { CommonRankVO } from '../../../../model/common/CommonRankVO';

export class DyLimitTimeActivityRankItem extends DyLimitTimeActivityRankItemUI {
  override $varName = 'DyLimitTimeActivityRankItem';

  /**
   * Shortens the score with the same function as the player's own entry, so the two can be
   * compared at a glance.
   */
  setData(row: CommonRankVO) {
    this.setTexts(String(row.rank), row.getNickname(), MathUtil.activityBrief(row.getValue()));
  }

  /**
   * Takes finished texts, so it can also fill an entry that has no CommonRankVO, such as the
   * player's own.
   */
  setTexts(rank: string, name: string, value: string) {
    this.lbRank.text = rank;
    this.lbName.text = name;
    this.lbValue.text = value;
  }
}
