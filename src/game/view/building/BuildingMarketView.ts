/** Overlay during a shop celebration (庆典活动): counts the earned coins, and has a button to skip the fireworks. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { BuildingMarketVIewUI } from '../../../gen/ui/ui/building/BuildingMarketVIewUI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import type { ItemVO } from '../../../model/item/ItemVO';
import { showGains } from '../../../model/item/showGains';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { UnlockTip } from '../common/item/UnlockTip';

/**
 * Holds the coin counter and the rewards of a celebration for its owner, which sets the pace.
 * `setData` must come first, because it sets the upper limit and the size of a step; the owner
 * then adds a step for each coin that arrives and asks for the rewards at the end. The skip button
 * ends nothing itself but broadcasts FIRE_WORKS_END.
 */
const TIP = 'UnlockTip-FireWork';

export class BuildingMarketView extends BuildingMarketVIewUI {
  private items: ItemVO[] = [];
  private score = 0;
  private step = 0;
  private current = 0;
  private readonly unlockTip = new UnlockTip();

  constructor() {
    super();
    this.imgSkip.on(NodeEvent.Tap, this, this.onSkip);
  }

  setData(items: ItemVO[], score: number, shops: number) {
    this.items = items;
    this.score = score;
    // Plans two coins for each shop, rounded up so that they cover the whole score. With a score
    // of 1000 and 3 shops, a step is 167. `Math.max` prevents a division by zero without shops.
    this.step = Math.ceil(score / (2 * Math.max(1, shops)));
    this.imgSkip.visible = !SdkUtils.hideRecharge;
    UIHelper.addVipUnlockItem(this.imgSkip, eFnId.activitySkip);
    this.showUnlock();
    // Adds nothing, but writes the first number to the label.
    this.addScore(0);
  }

  private showUnlock() {
    const isOpen = OpenMgr.checkOpenId(eFnId.activitySkip);
    this.imgSkip.gray = !isOpen;
    if (!isOpen) return;
    // Safe to repeat when the function-open event arrives again, since the same tip node is added
    // and no second one is created.
    this.imgSkip.addChild(this.unlockTip).pos(this.imgSkip.width / 2 - 90, -65);
    this.unlockTip.show(TIP);
  }

  /** Updates the skip button if the player unlocks it during the fireworks, for example with a payment. */
  protected override onStaged(staged: boolean) {
    if (staged) EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, this.showUnlock);
    else EventCenter.ED.off(NotifyName.FUC_OPEN_NEW, this, this.showUnlock);
  }

  getAddScore() {
    return this.step;
  }

  addScore(score: number) {
    // The limit absorbs the rounding of the step: six steps of 167 make 1002, but the counter
    // stops at 1000.
    this.current = Math.min(this.score, this.current + score);
    this.labScore.text = MathUtil.brief(this.current);
  }

  showReward() {
    if (this.items.length) showGains(this.items);
  }

  private onSkip(event: PointerEvent) {
    // Grey is only the look of a locked button, so the tap has to be checked here as well.
    if (!OpenMgr.checkTipsOpen(eFnId.activitySkip, event)) return;
    this.unlockTip.hide(TIP);
    EventCenter.eventAll(NotifyName.FIRE_WORKS_END);
  }
}
