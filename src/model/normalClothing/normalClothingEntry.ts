/** Where players find the clothing activity; earlier ones come back under functions of their own. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { ClothingReturnProxy } from '../clothingReturn/ClothingReturnProxy';
import { during, isRunning, open, same, through } from '../jump/ways';

export const normalClothingEntry = new ActivityEntry({
  kind: Kind.normalClothing,
  functions: [eFnId.NormalClothing, ...through(eFnId.CurrentClothing1, eFnId.CurrentClothing9)],
  find: (fnId) => callByName('NormalClothingProxy', 'getAcviyityVo', fnId) as Running | null | undefined,
  isShown: ({ refId }) =>
    refId === eFnId.NormalClothing
      ? !!callByName('NormalClothingProxy', 'activityIsOpen', refId)
      : isRunning(Kind.normalClothing) && ClothingReturnProxy.re.isOpen(refId),
  face: 'first',
  ways: same(
    [eGetWay.NormalClothing, ...through(eGetWay.CurrentClothing1, eGetWay.CurrentClothing8)],
    during(Kind.normalClothing, open('NormalClothingMainView')),
  ),
});
