/**
 * Badges for the word collection (集字纳福), where players collect words and exchange complete phrases for rewards.
 * A badge is shown if a phrase is complete or another player asks for a word, and once a day until the player opens
 * the screen.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { RPMgr } from '../../../framework/RPMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CollectWordProxy } from '../../../model/collectWord/CollectWordProxy';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { activityEnd, type Follows, itemKind, savedKey } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCollectWordApplyType, CmdEnumActivityType, CmdItemType } from '../../../runtime/net/protocol/enums';

/** Index of the tab that shows requests from other players. */
const APPLIES = 2;

/** Returns the common beginning of an activity's badge paths. */
const wordsPath = (activityId: string) => RPPathMgr.p2(RPPathMgr.prePath(eFnId.CollectWord), activityId);
/**
 * CollectWordMain attaches this path to the button that opens the exchange dialog. The badge for
 * requests lies one level below it.
 */
export const exchangePath = (activityId: string) => RPPathMgr.p2(wordsPath(activityId), 'boxExchange');
/**
 * CollectWordMain writes the daily mark under this key and throttleEveryDay reads it, so both must
 * build it here. Each activity has its own mark.
 */
export const firstLookKey = (activityId: string) => `${CommonName.CollectWord}#${activityId}`;

/**
 * Calculates three badges for each activity: the daily one, the one for complete phrases, and the
 * one for requests from other players. Each has its own path and its own method, and all three
 * pass through show, which holds the conditions they share.
 */
class CollectWordCtrl extends RPBaseCtrl {
  /**
   * Each key names the method to run when one of the listed events occurs. A change of items
   * concerns no particular activity, so it leads to throttleExchangeAll, which goes through all of
   * them.
   */
  override readonly follows: Follows<CollectWordCtrl> = {
    throttle: ['CollectWordInfo'],
    throttleExchange: ['CollectWordExchange', 'CollectWordExchangeTips'],
    throttleApply: ['CollectWordApplyBc', 'CollectWordApplyInfo', 'CollectWordGive', 'CollectWordApplyRefuse'],
    throttleEveryDay: [savedKey(CommonName.CollectWord)],
    throttleExchangeAll: [itemKind(CmdItemType.dyActivityItem)],
    forget: [activityEnd(CmdEnumActivityType.CollectWord)],
  };

  private get activityIds() {
    return DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.CollectWord).map(({ activityId }) => activityId);
  }

  /**
   * throttle covers only the daily badge and the one for phrases, so the requests need their own
   * call.
   */
  override init() {
    for (const id of this.activityIds) {
      this.throttle(id);
      this.throttleApply(id);
    }
  }

  /**
   * Runs when an activity's data arrives. Until then, show leaves these badges alone.
   */
  throttle(activityId: string) {
    this.throttleEveryDay(activityId);
    this.throttleExchange(activityId);
  }

  throttleEveryDay(activityId: string) {
    this.show(activityId, RPPathMgr.p2(wordsPath(activityId), 'EveryDay'), () =>
      CommonProxy.re.getIsDayFirst(firstLookKey(activityId)),
    );
  }

  throttleExchange(activityId: string) {
    const vo = CollectWordProxy.re.getCollectWordVO(activityId);
    this.show(activityId, RPPathMgr.p2(wordsPath(activityId), 'Exchange'), () =>
      (vo?.refMgr.getExchangeRefs() ?? []).some(({ refId, count, cost }) => {
        // A phrase without exchange info counts as never exchanged and not muted. With a limit of
        // 3, a count of 2 still allows the badge, and a count of 3 doesn't. CollectWordMainItem
        // uses the same conditions for the icon on its button, so change both together.
        const info = vo?.getExchangeInfo(refId);
        return (info?.count ?? 0) < count && !info?.notTips && ItemUtils.isCostEnough(cost);
      }),
    );
  }

  throttleExchangeAll() {
    for (const id of this.activityIds) this.throttleExchange(id);
  }

  throttleApply(activityId: string) {
    this.show(activityId, RPPathMgr.p2(exchangePath(activityId), APPLIES), () =>
      CollectWordProxy.re
        .getApplyInfos(activityId)
        .some(({ state }) => state === CmdCollectWordApplyType.Type_Not_Handle),
    );
  }

  /** Hides the badges of an activity that has ended. */
  forget(activityId: string) {
    // Hides the badges directly, because show returns early for an activity without data and would
    // leave them on. The paths must match the ones used above.
    for (const part of ['EveryDay', 'Exchange']) RPMgr.hide(RPPathMgr.p2(wordsPath(activityId), part));
    RPMgr.hide(RPPathMgr.p2(exchangePath(activityId), APPLIES));
  }

  /**
   * Returning early leaves the badge as it is and doesn't switch it off. The condition is passed
   * as a function so that it runs only once the activity has data and the feature is in use.
   */
  private show(activityId: string, path: string, isOn: () => boolean) {
    if (!CollectWordProxy.re.getCollectWordVO(activityId) || !this.isUse(eFnId.CollectWord)) return;
    this.toggle(isOn(), path);
  }
}

export const RPCollectWordCtrl = new CollectWordCtrl();
