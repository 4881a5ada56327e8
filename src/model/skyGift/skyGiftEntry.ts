/** Where players find the sky gift. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';
import { SkyGiftProxy } from './SkyGiftProxy';

const find = (fnId: number) => SkyGiftProxy.re.getAcviyityVo(fnId);

export const skyGiftEntry = new ActivityEntry({
  kind: Kind.SkyGift,
  functions: [eFnId.SkyGift],
  find,
  face: 'own',
  ways: { [eGetWay.SkyGift]: openFound(find, 'SkyGiftMainView', (activityId) => [activityId, 1]) },
});
