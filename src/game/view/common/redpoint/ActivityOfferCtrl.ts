/**
 * Base class for the badges of activities that sell packs: one badge for each activity.
 * The badge is on the top-up screen, or on the activity's own button on the city screen.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import type { Follows, News } from '../../../../redpoint/follows';
import { RPBaseFn } from '../../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../../redpoint/RPPathMgr';

interface Offer {
  isGoing: boolean;
  hasRedPoint(): boolean;
  /** Feature id of the activity's button on the city screen, if it has one. */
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
  /** Badge paths by activity id. They are needed to hide the badge of an activity that has ended. */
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
