/** Badges of the monthly cards (月卡), shown while a daily reward can be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { eMonthCardType } from '../../../core/defs/eMonthCardType';
import { eReceiveStatus } from '../../../core/defs/eReceiveStatus';
import type { Node } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { ActivityProxy } from '../../../model/activity/ActivityProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

/**
 * Turns the claim status of the cards into badges, one for the whole feature and one for each tab.
 * Messages about cards trigger the first through `follows`, whereas the tabs get theirs when a
 * caller passes them to `checkMonthCardTab`. Both use the same test, so they agree.
 */
const { silver, gold, life, eternalGoldDiamond } = eMonthCardType;
/** Monthly cards in the order of their tabs. */
export const TAB_CARDS = [silver, gold, life, eternalGoldDiamond];

/**
 * A card without data yields undefined here and so counts as not waiting.
 */
const isWaiting = (card: eMonthCardType) => ActivityProxy.re.getMonthCard(card)?.status === eReceiveStatus.canReceive;

class MonthCardFn extends RPBaseFn {
  protected override onCheck() {
    return this.toggle(TAB_CARDS.some(isWaiting), this.prePath());
  }
}

class MonthCardCtrl extends RPFnCtrl {
  override readonly follows: Follows<MonthCardCtrl> = { checkMonthCardState: ['MonthlyCardInfo', 'MonthlyCardBc'] };
  protected readonly fn = new MonthCardFn(this, eFnId.monthCard);

  checkMonthCardState() {
    this.fn.check();
  }

  /**
   * Pairs tabs with cards by position, so the nodes must come in the order of `TAB_CARDS`.
   */
  checkMonthCardTab(tabs: readonly Node[]) {
    for (const [index, tab] of tabs.entries()) RPMgr.setIcon(isWaiting(TAB_CARDS[index]), tab);
  }
}

export const monthCardCtrl = new MonthCardCtrl();
