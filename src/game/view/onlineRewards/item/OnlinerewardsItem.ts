/** List entry for a reward for time spent in the game: not reached, ready, ready again for VIP players, or claimed. */
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { OnlinerewardsItemUI } from '../../../../gen/ui/ui/onlineRewards/item/OnlinerewardsItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { OnlinerewardsProxy } from '../../../../model/onlineRewards/OnlinerewardsProxy';
import type { OnlinerewardsRef } from '../../../../model/onlineRewards/OnlinerewardsRefMgr';

/**
 * Turns the state of one reward into the icon, the mask, the highlight and the status text of a
 * list cell. setData works everything out from its row and OnlinerewardsProxy, and keeps nothing
 * between calls.
 */
const GREEN = '#3f8f36';
const FAINT_RED = '#b07a6a';
const PINK = '#c8566a';

export class OnlinerewardsItem extends OnlinerewardsItemUI {
  setData(row: OnlinerewardsRef) {
    const { re } = OnlinerewardsProxy;
    const isTaken = re.isReward(row.refId);
    const isDone = isTaken && re.isVipReward(row.refId);
    const isReached = re.timeLeft(row) <= 0;
    this.boxItem.setData(ItemUtils.design2itemList(row.reward)[0]);
    this.imgMask.visible = isDone;
    this.imgSelect.visible = isReached && !isDone;
    // The order of the branches matters: a reward claimed once but not yet a second time reaches
    // the third one and keeps its highlight, because isDone needs both claims.
    if (!isReached) this.say(row.desc, PINK, 22);
    else if (isDone) this.say(Lang.p201, FAINT_RED);
    else if (isTaken) this.say(StringUtil.format(Lang.m294, row.vipLevel), GREEN, 22);
    else this.say(Lang.t9, GREEN);
  }

  /**
   * Writes the size with each call, so a cell that showed 22 goes back to 24 when its next text
   * passes no size.
   */
  private say(text: string, color: string, fontSize = 24) {
    Object.assign(this.lbState, { text, color, fontSize });
  }
}
