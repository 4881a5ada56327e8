/**
 * Opens the observatories (观星), activities where players collect stars to win a suit of clothes. Players tap a button
 * on the city screen, or a link on another screen.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { ClothingReturnProxy } from '../clothingReturn/ClothingReturnProxy';
import { during, open, same, through, when } from '../jump/ways';
import { ObservatoryProxy } from './ObservatoryProxy';

const find = (fnId: number) => ObservatoryProxy.re.getActivityVO(fnId);

/**
 * Returns an observatory activity that is still running, because ended ones don't sell anything. If all have ended,
 * returns the first one.
 */
function sellingNow() {
  const activities = DynamicActivityProxy.re.getActivityVOs(Kind.observatory);
  return activities.find(({ isUse }) => isUse) ?? activities.at(0);
}

export const observatoryEntry = new ActivityEntry({
  kind: Kind.observatory,
  functions: [eFnId.Observatory1, ...through(eFnId.Observatory2, eFnId.Observatory12)],
  find,
  isShown: ({ refId }) => ObservatoryProxy.re.activityIsOpen(refId) && ClothingReturnProxy.re.isOpen(refId),
  face: find,
  ways: {
    ...same(
      [eGetWay.Observatory1, ...through(eGetWay.Observatory2, eGetWay.Observatory12)],
      when(
        ({ fnId }) => find(fnId),
        open('ObservatoryMain', ({ fnId }) => find(fnId)?.activityId ?? ''),
      ),
    ),
    [eGetWay.ObservatoryGift]: during(
      Kind.observatory,
      open('ObservatoryShop', () => sellingNow()?.activityId),
    ),
  },
});
