/** The badge of one welfare page: on the page's tab, and through it on the icon in the city. */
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

  /** The check belongs to the page's function, unless another one is named. */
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
