/** The base of badges on the recharge screen that belong to one activity each. */
import { eFnId } from '../../../../core/defs/eFnId';
import { RPBaseCtrl } from '../../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';

interface Offer {
  isGoing: boolean;
  hasRedPoint(): boolean;
}

interface Offers {
  readonly activityMap: ReadonlyMap<string, Offer>;
}

class OfferFn extends RPBaseFn<ActivityOfferCtrl> {
  protected override onCheck() {
    for (const id of this.owner.offers.activityMap.keys()) this.owner.checkActivityRp(id);
    return true;
  }
}

export class ActivityOfferCtrl extends RPBaseCtrl {
  private readonly fn: OfferFn;

  constructor(
    private readonly fnId: eFnId,
    private readonly proxy: () => Offers,
  ) {
    super();
    this.fn = new OfferFn(this, fnId);
  }

  get offers() {
    return this.proxy();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(this.fnId, () => this.init());
    wishes.uiSwitch?.set(this.fnId, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.fn.throttle();
  }

  getRpPath(activityId: string) {
    return RPPathMgr.p3(RPPathMgr.prePath(eFnId.diamondsRecharge), RPPathMgr.fnId(this.fnId), activityId);
  }

  checkActivityRp(activityId: string) {
    const offer = this.offers.activityMap.get(activityId);
    this.toggle(this.isUse(this.fnId) && !!offer?.isGoing && offer.hasRedPoint(), this.getRpPath(activityId));
  }
}
