/**
 * Opens the fortune festival (四海招福), where players do tasks and exchange items for rewards. Players tap a button on the
 * city screen, or a link on another screen.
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
