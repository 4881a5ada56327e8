/**
 * Buttons on the city screen for custom packs (随心礼匣, 霓裳自选), and links from other screens to them. Players choose the
 * items in such a pack before they buy it.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open, same, through } from '../jump/ways';
import { SelectShopNewProxy } from './SelectShopNewProxy';

const find = (fnId: number) => SelectShopNewProxy.re.getActivityVO(fnId);

export const selectShopEntry = new ActivityEntry({
  kind: Kind.selectShop,
  functions: [eFnId.SelectShop, ...through(eFnId.SelectShop1, eFnId.SelectShop2654)],
  find,
  isShown: ({ refId }) => SelectShopNewProxy.re.isOpen(refId),
  ways: same(
    [eGetWay.SelectShop, eGetWay.SelectShop459, eGetWay.SelectShop460, eGetWay.SelectShop474, eGetWay.SelectShop475],
    (jump) => (find(jump.fnId) ? open('SelectShopView', ({ fnId }) => find(fnId))(jump) : undefined),
  ),
});
