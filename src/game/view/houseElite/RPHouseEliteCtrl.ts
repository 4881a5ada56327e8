/** Badges (red dots) of the club for paying players (贵客雅集): one for each reward that the player can claim. */
import { eFnId } from '../../../core/defs/eFnId';
import { eHouseElite } from '../../../core/defs/eHouseElite';
import { RPMgr } from '../../../framework/RPMgr';
import { HouseEliteProxy } from '../../../model/houseElite/HouseEliteProxy';
import { activityEnd, type Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType, TaskState } from '../../../runtime/net/protocol/enums';

/**
 * Lights and clears badges for claimable rewards, with one checker for each tab page and one badge
 * path for each reward. News about payments or claims leads to a throttled check of all pages,
 * which compares each task's state with Achieved. The end of the activity first clears everything,
 * then asks for a new check. One shared controller is created when the module loads.
 */
const { HouseElite1, HouseElite2, HouseElite3, HouseElite4 } = eHouseElite;

/**
 * Checks the rewards of one tab page. A page can cover several labels: the account book has two,
 * so a reward from either one lights its badge.
 */
class PageFn extends RPBaseFn {
  constructor(
    owner: RPBaseCtrl,
    fnId: eFnId,
    private readonly labels: readonly eHouseElite[],
  ) {
    super(owner, fnId);
  }

  protected override onCheck() {
    const { re } = HouseEliteProxy;
    const info = re.getInfo();
    // Nothing is toggled without an activity or the player's info, so badges that are already lit
    // need putOut to clear them.
    if (!re.getHouseEliteActivityVO() || !info) return false;
    // Toggles in both directions, so a reward that goes from Achieved to Finished loses its badge
    // at the next check.
    for (const { refId } of this.labels.flatMap((label) => re.getTaskRefs(label)))
      this.toggle(info.stateOf(refId) === TaskState.Achieved, RPPathMgr.p2(this.prePath(), refId));
    return true;
  }
}

class HouseEliteCtrl extends RPBaseCtrl {
  /**
   * The keys are names of methods in this class, so renaming throttle or putOut means changing
   * them here as well.
   */
  override readonly follows: Follows<HouseEliteCtrl> = {
    throttle: ['HouseEliteInfo', 'HouseEliteReward', 'HouseEliteBc'],
    putOut: [activityEnd(CmdEnumActivityType.HouseElite)],
  };

  private readonly pages = [
    new PageFn(this, eFnId.HouseEliteAccountbookSub, [HouseElite1, HouseElite2]),
    new PageFn(this, eFnId.HouseEliteClothing, [HouseElite3]),
    new PageFn(this, eFnId.HouseEliteHaoli, [HouseElite4]),
  ];

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    for (const page of this.pages) {
      wishes.uiFnOpen?.set(page.fnId, () => page.throttle());
      wishes.uiSwitch?.set(page.fnId, (isOpen) => page.checkByUI(isOpen));
    }
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    for (const page of this.pages) page.throttle();
  }

  /** Hides the badges of an activity round that has ended, then shows those of the next round if it has begun. */
  putOut() {
    // Must come before the new check, which looks at the tasks of the current round and would miss
    // paths left by the old one.
    for (const page of this.pages) RPMgr.hideAll(page.prePath());
    this.throttle();
  }
}

export const RPHouseEliteCtrl = new HouseEliteCtrl();
