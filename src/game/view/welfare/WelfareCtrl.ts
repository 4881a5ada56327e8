/** Badge of one tab page of the rewards screen (福利). It appears on the tab, and on the button on the city screen. */
import { eFnId } from '../../../core/defs/eFnId';
import type { Follows, News } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class WelfareFn extends RPBaseFn<WelfareCtrl> {
  protected override onCheck() {
    return this.toggle(this.owner.hasReward(), RPPathMgr.fnId2(eFnId.welfare, this.owner.pageId));
  }
}

export class WelfareCtrl extends RPFnCtrl {
  override readonly follows: Follows<WelfareCtrl>;
  protected readonly fn: WelfareFn;

  /**
   * `news` lists the notifications after which the badge is checked again. While the feature `fnId` is locked, the
   * badge isn't checked.
   */
  constructor(
    readonly pageId: eFnId,
    readonly hasReward: () => boolean,
    news: readonly News[],
    fnId = pageId,
  ) {
    super();
    this.follows = { throttle: news };
    this.fn = new WelfareFn(this, fnId);
  }
}
