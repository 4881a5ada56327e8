/**
 * Badges (red dots) for the factories (百味坊), where talents (staff members) make items. Shown if a factory has finished
 * its items or could start production.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { GlobalData } from '../../../model/player/GlobalData';
import { RPSuperFactoryPath } from '../../../model/superFactory/RPSuperFactoryPath';
import { SuperFactoryInfoVO } from '../../../model/superFactory/SuperFactoryInfoVO';
import { SuperFactoryProxy } from '../../../model/superFactory/SuperFactoryProxy';
import { type SuperFactoryRef, SuperFactoryRefMgr } from '../../../model/superFactory/SuperFactoryRefMgr';
import { productionTeam } from '../../../model/superFactory/SuperFactoryUtil';
import { canFill } from '../../../model/talent/teams';
import type { Follows, News } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { SuperFactoryState } from '../../../runtime/net/protocol/enums';

const news: readonly News[] = [
  ...(['SuperFactoryInfo', 'SuperFactoryStart', 'SuperFactoryComplete', 'SuperFactoryEndTime'] as const),
  ...(['TalentActiveBc', 'TalentLevelUp'] as const),
];

/** Returns true if the factory has finished its items, or if it is idle and enough talents are free to work there. */
const waits = ({ state }: SuperFactoryInfoVO) =>
  state === SuperFactoryState.canReceived || (state === SuperFactoryState.free && canFill(productionTeam));

class RPSuperFactoryFn extends RPBaseFn<SuperFactoryCtrl> {
  protected override onCheck() {
    this.owner.checkRP();
    this.owner.checkItemRp();
    this.owner.checkBuyRp();
    return true;
  }
}

class SuperFactoryCtrl extends RPFnCtrl {
  override readonly follows: Follows<SuperFactoryCtrl> = { checkItemRp: news, checkBuyRp: news, checkRP: news };
  protected readonly fn = new RPSuperFactoryFn(this, eFnId.supper);

  checkRP() {
    if (!this.fn.isUse()) return false;
    const { level } = GlobalData.player;
    const isWaiting = SuperFactoryProxy.re
      .getSuperFactoryInfoVOs()
      .some((factory) => !!factory.ref && factory.ref.level <= level && waits(factory));
    return this.toggle(isWaiting, RPSuperFactoryPath.otherPath());
  }

  /** Updates the badge of each factory. */
  checkItemRp() {
    if (!this.fn.isUse()) return;
    for (const { refId } of SuperFactoryRefMgr.it.getAllRefs()) {
      const factory = SuperFactoryProxy.re.getSuperFactoryInfoVO(refId);
      this.toggle(!!factory && waits(factory), RPSuperFactoryPath.itemPath(refId));
    }
  }

  /**
   * Shows the badge at `buyPath` if `factory` is the player's own, and has finished its items or can start production.
   * Otherwise hides this badge.
   */
  checkBuyRp(factory?: SuperFactoryInfoVO | SuperFactoryRef) {
    if (!this.fn.isUse()) return;
    const isHers = factory instanceof SuperFactoryInfoVO && !!SuperFactoryProxy.re.getSuperFactoryInfoVO(factory.refId);
    this.toggle(isHers && waits(factory), RPSuperFactoryPath.buyPath());
  }
}

export const superFactoryCtrlFn = new SuperFactoryCtrl();
