/**
 * Opens the card flip (妙手翻牌) from a button on the city screen, and from links on other screens. In this activity,
 * players turn cards over to get rewards.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import type { PlainScreen } from '../../mg/view/common/screenArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, isRunning, open, push, recorded, type Way } from '../jump/ways';

/** Returns a link that opens the main screen of the card flip activity, and then the dialog `screen` in front of it. */
const page = (screen: PlainScreen): Way => {
  const way = recorded(
    ['FlopMainView', screen],
    push('FlopMainView', () => [() => ViewMgr.it.pushByName(screen)]),
  );
  return (jump) => !isRunning(Kind.Flop) || way(jump);
};

export const flopEntry = new ActivityEntry({
  kind: Kind.Flop,
  functions: [eFnId.Flop],
  ways: {
    [eGetWay.FLOP]: during(Kind.Flop, open('FlopMainView')),
    [eGetWay.FLOP_TASK]: page('FlopTaskView'),
    [eGetWay.FLOP_GIFT]: page('FlopGiftView'),
  },
});
