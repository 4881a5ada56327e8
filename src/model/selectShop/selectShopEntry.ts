/** Where players find packs of her own choice, several at once. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { open, same, through } from '../jump/ways';

const find = (fnId: number) => callByName('SelectShopNewProxy', 'getActivityVO', fnId) as Running | null | undefined;

export const selectShopEntry = new ActivityEntry({
  kind: Kind.selectShop,
  functions: [eFnId.SelectShop, ...through(eFnId.SelectShop1, eFnId.SelectShop2654)],
  find,
  isShown: ({ refId }) => !!callByName('SelectShopNewProxy', 'isOpen', refId),
  ways: same(
    [eGetWay.SelectShop, eGetWay.SelectShop459, eGetWay.SelectShop460, eGetWay.SelectShop474, eGetWay.SelectShop475],
    (jump) => (find(jump.fnId) ? open('SelectShopView', ({ fnId }) => find(fnId))(jump) : undefined),
  ),
});
