/** Where players find collecting words; the encore of clothes takes its place. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { isRunning, open } from '../jump/ways';

export const collectWordEntry = new ActivityEntry({
  kind: Kind.CollectWord,
  functions: [eFnId.CollectWord],
  isShown: () =>
    isRunning(Kind.CollectWord) && !(isRunning(Kind.EncoreActivity) && OpenMgr.checkOpenId(eFnId.EncoreActivity)),
  face: 'first',
  ways: { [eGetWay.CollectWord]: (jump) => !isRunning(Kind.CollectWord) || open('CollectWordMain')(jump) },
});
