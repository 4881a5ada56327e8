/**
 * Opens the screen of the sky gift (天赐福礼) from a button on the city screen, and from links on other screens. In this
 * activity, players choose a prize and draw until they win it.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open, type Way } from '../jump/ways';
import { SkyGiftProxy } from './SkyGiftProxy';

const find = (fnId: number) => SkyGiftProxy.re.getAcviyityVo(fnId);

const skyGift: Way = (jump) => {
  const activity = find(jump.fnId);
  return !activity || open('SkyGiftMainView', () => [activity.activityId, 1])(jump);
};

export const skyGiftEntry = new ActivityEntry({
  kind: Kind.SkyGift,
  functions: [eFnId.SkyGift],
  find,
  face: 'own',
  ways: { [eGetWay.SkyGift]: skyGift },
});
