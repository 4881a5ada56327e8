/**
 * Opens the clothing activities (节气华裳) from a button on the city screen, and from links on other screens. Players
 * exchange tokens for a suit there. If an earlier activity is repeated, its button is on the screen for repeated
 * activities (旧梦重裳) instead.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { ClothingReturnProxy } from '../clothingReturn/ClothingReturnProxy';
import { during, isRunning, open, same, through } from '../jump/ways';
import { NormalClothingProxy } from './NormalClothingProxy';

export const normalClothingEntry = new ActivityEntry({
  kind: Kind.normalClothing,
  functions: [eFnId.NormalClothing, ...through(eFnId.CurrentClothing1, eFnId.CurrentClothing9)],
  find: (fnId) => NormalClothingProxy.re.getAcviyityVo(fnId),
  isShown: ({ refId }) =>
    refId === eFnId.NormalClothing
      ? !!NormalClothingProxy.re.activityIsOpen(refId)
      : isRunning(Kind.normalClothing) && ClothingReturnProxy.re.isOpen(refId),
  face: 'first',
  ways: same(
    [eGetWay.NormalClothing, ...through(eGetWay.CurrentClothing1, eGetWay.CurrentClothing8)],
    during(Kind.normalClothing, open('NormalClothingMainView')),
  ),
});
