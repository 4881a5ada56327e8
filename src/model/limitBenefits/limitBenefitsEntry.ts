/**
 * Opens the benefit packs (限时福利) from a button on the city screen, and from links on other screens. Players can claim
 * some of these packs for free, and buy the others.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open } from '../jump/ways';

export const limitBenefitsEntry = new ActivityEntry({
  kind: Kind.LimitBenefits,
  functions: [eFnId.LimitBene],
  face: 'first',
  ways: { [eGetWay.LimitBene]: open('LimitBeneView') },
});
