/**
 * Badge (red dot) of the silk road, where the player's caravan trades between cities: visible if there is a new event,
 * or if the camels have enough stamina for a trip.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { isSeen } from '../../../model/silkRoad/seenEvents';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

/** Stamina for a trip to a neighbouring city. */
const FIT = 6;

class RPSilkRoadFn extends RPBaseFn {
  protected override onCheck() {
    const hasNews = SilkRoadProxy.re.getEvents().some(({ eventUniqueId }) => !isSeen(eventUniqueId));
    this.toggle(hasNews || ItemUtils.getResItemNum(eItem.SILK_ROAD_COIN2) >= FIT, this.prePath());
    return true;
  }
}

class SilkRoadBadge extends RPFnCtrl {
  override readonly follows: Follows<SilkRoadBadge> = {
    throttle: ['RPSilkRoadEvent', itemCount(eItem.SILK_ROAD_COIN2)],
  };
  protected readonly fn = new RPSilkRoadFn(this, eFnId.SilkRoad);

  override async init() {
    if (!this.fn.isUse()) return;
    await SilkRoadProxy.re.send7000();
    this.throttle();
  }
}

export const SilkRoadCtrl = new SilkRoadBadge();
