/** The base of badges that belong to one activity each: on the recharge screen, or on the activity's own icon. */
import { eFnId } from '../../../../core/defs/eFnId';
import type { Follows, News } from '../../../../redpoint/follows';
import { RPBaseFn } from '../../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';

interface Offer {
  isGoing: boolean;
  hasRedPoint(): boolean;
  /** The function of its icon, where it has one. */
  iconFnId?: number;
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

export class ActivityOfferCtrl extends RPFnCtrl {
  override readonly follows: Follows<ActivityOfferCtrl>;
  protected readonly fn: OfferFn;
  /** Where the badges of activities stand that may be gone. */
  private readonly paths = new Map<string, string>();

  constructor(
    private readonly fnId: eFnId,
    private readonly proxy: () => Offers,
    news: News,
  ) {
    super();
    this.follows = { checkActivityRp: [news] };
    this.fn = new OfferFn(this, fnId);
  }

  get offers() {
    return this.proxy();
  }

  getRpPath(activityId: string) {
    const iconFnId = this.offers.activityMap.get(activityId)?.iconFnId;
    if (iconFnId) return RPPathMgr.p2(RPPathMgr.prePath(iconFnId), activityId);
    return RPPathMgr.p3(RPPathMgr.prePath(eFnId.diamondsRecharge), RPPathMgr.fnId(this.fnId), activityId);
  }

  checkActivityRp(activityId: string) {
    const offer = this.offers.activityMap.get(activityId);
    const path = (!offer && this.paths.get(activityId)) || this.getRpPath(activityId);
    this.paths.set(activityId, path);
    this.toggle(this.isUse(this.fnId) && !!offer?.isGoing && offer.hasRedPoint(), path);
  }
}
