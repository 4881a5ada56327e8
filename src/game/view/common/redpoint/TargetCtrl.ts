/** The badges of targets with a screen of their own: one on its icon, and one on each row. */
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
  /** How many rows the page had last. */
  private rowCount = 0;

  constructor(
    private readonly fnId: eFnId,
    /** What the path of a row's badge begins with. */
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

  /** Those of all rows of the page, also out of sight; what a longer page left goes out. */
  toggleRows(rewards: readonly boolean[]) {
    const count = Math.max(this.rowCount, rewards.length);
    for (let index = 0; index < count; index++) this.fn.toggle(!!rewards[index], this.getRowPath(index));
    this.rowCount = rewards.length;
  }
}
