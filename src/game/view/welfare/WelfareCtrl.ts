/** The badge of one welfare page: on the page's tab, and through it on the icon in the city. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class WelfareFn extends RPBaseFn<WelfareCtrl> {
  protected override onCheck() {
    return this.toggle(this.owner.hasReward(), RPPathMgr.fnId2(eFnId.welfare, this.owner.pageId));
  }
}

export class WelfareCtrl extends RPBaseCtrl {
  private readonly fn: WelfareFn;

  /** The check belongs to the page's function, unless another one is named. */
  constructor(
    readonly pageId: eFnId,
    readonly hasReward: () => boolean,
    private readonly fnId = pageId,
  ) {
    super();
    this.fn = new WelfareFn(this, fnId);
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(this.fnId, () => this.throttle());
    wishes.uiSwitch?.set(this.fnId, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}
