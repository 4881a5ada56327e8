/**
 * Opens the screen of the travelling merchant (远方商队) from a button on the city screen, and from links on other screens.
 * The merchant sells different packs every day. The button is visible while packs are left today.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { isRunning, open } from '../jump/ways';
import { ActivityEntry } from './ActivityEntry';
import { DynamicActivityProxy } from './DynamicActivityProxy';

export const limitCaravanEntry = new ActivityEntry({
  kind: Kind.TravelMerchant,
  functions: [eFnId.limitCaravan],
  isShown: () => isRunning(Kind.TravelMerchant) && DynamicActivityProxy.re.hasLimitCaravanGift(),
  ways: { [eGetWay.LIMIT_CARAVAN]: open('LimitCaravanView') },
});
