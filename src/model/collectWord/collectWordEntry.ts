/**
 * Opens the word collection (集字纳福) from a button on the city screen, and from links on other screens. In this activity,
 * players exchange collected words for rewards.
 * The button is hidden during the clothing rerun (旧梦重裳), another activity whose screen also opens the word collection.
 */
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
