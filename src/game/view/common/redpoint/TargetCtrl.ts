/** Badges of a feature with a list of goals: one on the feature's button, and one on each list entry. */
import type { eFnId } from '../../../../core/defs/eFnId';
import { type Follows, taskNews } from '../../../../redpoint/follows';
import { RPBaseFn } from '../../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';

interface Targets {
  isShowIcon: boolean;
  hasReward: boolean;
}

class TargetFn extends RPBaseFn<TargetCtrl> {
  protected override onCheck() {
    const { isShowIcon, hasReward } = this.owner.targets();
    if (isShowIcon) this.toggle(hasReward, this.owner.getPath());
    return true;
  }
}

export class TargetCtrl extends RPFnCtrl {
  override readonly follows: Follows<TargetCtrl> = { throttle: taskNews };
  protected readonly fn: TargetFn;
  /** How many list entries the screen had when their badges were last set. */
  private rowCount = 0;

  constructor(
    private readonly fnId: eFnId,
    /** Badge path of a list entry, without its index. */
    private readonly rowName: string,
    readonly targets: () => Targets,
  ) {
    super();
    this.fn = new TargetFn(this, fnId);
  }

  getPath() {
    return RPPathMgr.prePath(this.fnId);
  }

  getRowPath(index: number) {
    return RPPathMgr.p2(this.getPath(), this.rowName + index);
  }

  /**
   * Sets the badges of all list entries, also of those out of view. Hides the badges of entries that no longer exist.
   */
  toggleRows(rewards: readonly boolean[]) {
    const count = Math.max(this.rowCount, rewards.length);
    for (let index = 0; index < count; index++) this.fn.toggle(!!rewards[index], this.getRowPath(index));
    this.rowCount = rewards.length;
  }
}
