/**
 * Opens the clothing sale (霓裳特卖) from a button on the city screen, and from links on other screens. Players buy single
 * garments of fine suits there.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { Lang } from '../../core/text/Lang';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { isRunning, open, tell } from '../jump/ways';
import { DressSaleProxy } from './DressSaleProxy';

export const dressSaleEntry = new ActivityEntry({
  kind: Kind.GarmentShop,
  functions: [eFnId.DressSale],
  find: () => DressSaleProxy.re.info,
  isShown: () => isRunning(Kind.GarmentShop),
  face: 'first',
  ways: {
    [eGetWay.DressSale]: (jump) => (isRunning(Kind.GarmentShop) ? open('DressSale') : tell(() => Lang.w170))(jump),
  },
});
