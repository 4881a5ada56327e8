/** List entry for a payment reward (充值有礼). Its button claims the reward or opens the top-up screen. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { DyRechargeActivityCommonItemUI } from '../../../../gen/ui/ui/rechargeActivity/item/DyRechargeActivityCommonItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import {
  type DyRechargeActivityCommonItemVO,
  TierState,
} from '../../../../model/rechargeActivity/DyRechargeActivityCommonItemVO';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { listGoods } from '../../item/item/listGoods';

/**
 * Draws one reward from its tier object, which supplies the texts, items and state. The state
 * decides the label, the badge and what a tap does. The entry grows with its items, `IN_A_LINE` of
 * them side by side.
 */
const IN_A_LINE = 4;
const CELL = 128;

/**
 * Holds keys of `Lang`, so the text itself is read when an entry is drawn.
 */
const labels = {
  [TierState.Claimable]: 'p200',
  [TierState.Open]: 'p202',
  [TierState.Claimed]: 'p201',
} as const;

export class DyRechargeActivityCommonItem extends DyRechargeActivityCommonItemUI {
  override $varName = 'DyRechargeActivityCommonItem';
  private tier!: DyRechargeActivityCommonItemVO;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.onClick);
  }

  /**
   * Call this once for each entry and before it can be tapped. A second call would add the extra
   * height again.
   */
  setData(tier: DyRechargeActivityCommonItemVO) {
    this.tier = tier;
    const state = tier.getState();
    this.lbTitle.text = tier.getTitle().join('');
    this.lbDesc.text = tier.getProgressLeftDesc();
    this.lbProgress.text = tier.getProgressBarProgressStr();
    this.btnTake.label = Lang[labels[state]];
    this.btnTake.disabled = this.btnTake.gray = state === TierState.Claimed;
    RPMgr.setIcon(state === TierState.Claimable, this.btnTake);
    this.showItems();
  }

  private showItems() {
    const { listReward } = this;
    const items = this.tier.getItems();
    // The layout has room for one line. Nine items need three lines, so two are added, each 128
    // plus the gap. No items would give -1, which becomes 0.
    const more = Math.max(0, Math.ceil(items.length / IN_A_LINE) - 1) * (CELL + listReward.spaceY);
    this.height += more;
    listReward.height += more;
    listGoods(listReward, items);
  }

  private onClick(click: PointerEvent) {
    // Asks for the state again, because it may have changed since the entry was drawn.
    if (this.tier.getState() === TierState.Claimable) return this.tier.takeRewardHandler();
    BeMgr.it.bindView('RechargeDiamondView', BeTransVO.create(click.target));
    UIHelper.showRechargeDiamondView();
  }
}
