/**
 * Opens the star tower (造星楼) from a button on the city screen, and from links on other screens. In the tower, players
 * win a role by outfit duels, and then act in a theatre play.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open } from '../jump/ways';

export const buildingStarEntry = new ActivityEntry({
  kind: Kind.buildingStar,
  functions: [eFnId.BuildingStar],
  face: 'first',
  ways: { [eGetWay.BuildingStar]: open('BuildingNewStarMainView') },
});
