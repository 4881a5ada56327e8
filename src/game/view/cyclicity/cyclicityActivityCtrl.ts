/** Badges of the lantern fair (走马灯会) and its tabs. The server sends them all, except the one for prize draws. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import type { CmdRedPointVO } from '../../../gen/proto/redPoint_pb';
import { CyclicityActivityProxy } from '../../../model/cyclicity/CyclicityActivityProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { activityEnd, type Follows, serverBadge } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { CmdEnumActivityType, CmdRedPointType } from '../../../runtime/net/protocol/enums';

const parts = [
  ...(['loginRed', 'shopRed', 'taskRed', 'summonRed'] as const),
  ...(['rankRed', 'investmentRed', 'chargeRed', 'collectRed'] as const),
];
type Part = (typeof parts)[number];
type Told = Pick<CmdRedPointVO, 'show' | 'extInfo'>;

/**
 * Checks nothing, because `checkRed` in the class below shows and removes all badges. `onCheck` returns true, which
 * means that all badges are up to date.
 */
class CyclicityFn extends RPBaseFn {
  protected override onCheck() {
    return true;
  }
}

class CyclicityActivityCtrl extends RPFnCtrl {
  override readonly follows: Follows<CyclicityActivityCtrl> = {
    checkFromServer: [serverBadge(CmdRedPointType.CyclicityActivityRed)],
    putOut: [activityEnd(CmdEnumActivityType.CyclicityActivity)],
  };
  protected readonly fn = new CyclicityFn(this, eFnId.CyclicityActivity);
  private told: Told | null = null;
  /** Names of the tabs that have a badge now. A badge stays until the server sends a new state for its tab. */
  private readonly lit = new Set<string>();

  checkFromServer(record: Told) {
    this.told = record;
    this.checkRed();
  }

  checkRed() {
    const { re } = CyclicityActivityProxy;
    const { told } = this;
    const { activity } = re;
    if (!told || !activity) return;
    // `buttonIcon1` contains the price of a prize draw. It is empty if this activity has no prize draws.
    const cost = Number.parseInt(activity.buttonIcon1, 10);
    const canSummon =
      activity.getSurplusTime > 0 && ItemUtils.getResItemNum(eItem.CYCLICITY_ACTIVITY_ITEM) >= cost && !re.summonRed;
    this.toggle(told.show || canSummon, this.fn.prePath());
    for (const { id, show } of told.extInfo) {
      if (show || (id === 'summonRed' && canSummon)) this.lit.add(id);
      else this.lit.delete(id);
    }
    EventCenter.eventAll(NotifyName.CYCLICITY_RED_CHANGE);
  }

  /** Removes the badges after the activity has ended, unless its next round has begun already. */
  putOut() {
    if (CyclicityActivityProxy.re.activity) return;
    this.toggle(false, this.fn.prePath());
    this.lit.clear();
  }

  private isLit(part: Part) {
    return this.lit.has(part);
  }

  get loginRed() {
    return this.isLit('loginRed');
  }

  get shopRed() {
    return this.isLit('shopRed');
  }

  get taskRed() {
    return this.isLit('taskRed');
  }

  get summonRed() {
    return this.isLit('summonRed');
  }

  get rankRed() {
    return this.isLit('rankRed');
  }

  get investmentRed() {
    return this.isLit('investmentRed');
  }

  get chargeRed() {
    return this.isLit('chargeRed');
  }

  get collectRed() {
    return this.isLit('collectRed');
  }
}

export const cyclicityActivityCtrl = new CyclicityActivityCtrl();
