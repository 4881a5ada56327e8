/** Where players find the sky gift. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';

const find = (fnId: number) => callByName('SkyGiftProxy', 'getAcviyityVo', fnId) as Running | null | undefined;

export const skyGiftEntry = new ActivityEntry({
  kind: Kind.SkyGift,
  functions: [eFnId.SkyGift],
  find,
  face: 'own',
  ways: { [eGetWay.SkyGift]: openFound(find, 'SkyGiftMainView', (activityId) => [activityId, 1]) },
});
