/**
 * Opens the screen of the fortune festival (四海招福) from a button on the city screen, and from links on other screens. In
 * this activity, players do tasks and exchange items for rewards.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';
import { ShzfProxy } from './ShzfProxy';

const find = (fnId: number) => ShzfProxy.re.getAcviyityVo(fnId);

export const shzfEntry = new ActivityEntry({
  kind: Kind.Shzf,
  functions: [eFnId.Shzf],
  find,
  face: 'own',
  ways: { [eGetWay.Shzf]: openFound(find, 'ShzfMainView') },
});
