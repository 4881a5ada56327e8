/**
 * Sample data with which `npm run shot` draws the screens of the bag and of single items, and the dialogs for using,
 * selling and combining items.
 */
import { ItemRefMgr } from '../../src/core/config/ItemRefMgr';
import { Day } from '../../src/core/defs/Constants';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../src/core/defs/eItem';
import { eUSE_DECOMPOSE } from '../../src/core/defs/eUSE_DECOMPOSE';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { ItemVO } from '../../src/model/item/ItemVO';
import { GlobalData } from '../../src/model/player/GlobalData';

/**
 * The count is read from the bag when the item is created. Samples that change the bag must do so
 * before they call this.
 */
const own = (refId: number) => new ItemVO(refId, ItemProxy.re.getCount(refId));
/**
 * Arguments of the item dialog with both flags on and the bag as the screen it was opened from.
 * The `$plain` sample turns both flags off instead.
 */
const all = (refId: number) => [own(refId), true, true, 'BagView'];
const long = '江南连年丰收，米价低贱，掌柜们把多余的粮食酿成了酒，装进青瓷瓶里，一瓶一瓶沿着运河卖到了北方。';

export const ItemInfoDialog = () => all(eItem.SILVER_SURFACE);
export const ItemInfoDialog$compose = () => all(200906);
export const ItemInfoDialog$sell = () => all(200904);
export const ItemInfoDialog$plain = () => [own(eItem.DIAMONDS), false, false];
export const ItemInfoDialog$long = () => {
  // The row must exist in the item table, since the `!` only silences the compiler.
  const row = ItemRefMgr.it.getItemRef(eItem.SILVER_SURFACE)!;
  const obtainMethod = ['237_1', 3, 14, 16, 24, 25, 32, 36, 45];
  // The texts are written to the table row itself, because `all` passes on just the id and not
  // this row. The description is the long sentence three times over, to see how the dialog handles
  // too much text.
  Object.assign(row, { name: '沉甸甸的一大袋上等足色官铸银钱', desc: long.repeat(3), obtainMethod, saleType: 1 });
  // Must come before `all`, which reads the count from the bag while it creates the item.
  ItemProxy.re.setItemNum(row.refId, 123_456_789);
  return all(row.refId);
};

export const ItemUseDialog = () => [own(eItem.SILVER_SURFACE), eUSE_DECOMPOSE.use];
export const ItemUseDialog$sell = () => [own(200904), eUSE_DECOMPOSE.decompose];
export const ItemTrainingUseDialog = () => [own(200301), 900031, 30];
export const ItemCloseBranchDialog = () => [own(200905), 0];
export const ItemChooseGiftDialog = () => [200902];
export const ItemSelectOrderDialog = () => [[12, 3, 0, 1], null];
/**
 * Collects the player's items and clothes when the sample runs, so `ItemRecoveryDialog$many` shows
 * whatever the bag holds then.
 */
const owned = () => ItemProxy.re.getTypeItemVOs(eITEM_TYPE.item, eITEM_TYPE.clothes);
/**
 * Both recovery samples spread these three texts into the last three arguments, so their order
 * matters.
 */
const recovery = ['出售', '出售后座驾消失，是否继续？', '出售可得'];
export const ItemRecoveryDialog = () => [[own(200904), own(200905)], null, ...recovery];
export const ItemRecoveryDialog$many = () => [owned(), null, ...recovery];

export const ItemFlowerUseDialog = () => [102, '温小炉'];
/**
 * Makes another player out of a copy of the player's data. The personality is repeated under the
 * name `playerPersonality`, and the nickname comes after the spread so that it replaces the
 * player's own.
 */
const partner = () => ({ ...GlobalData.player, playerPersonality: GlobalData.player.personality, nickname: '祝灯儿' });
export const ItemFlowerGiveDialog = () => [partner(), eItem.AFLOWER, 3];
export const ItemFlowerReceiveDialog = () => [partner(), eItem.ATULIP, 99];

export const BagView = () => 0;
export const BagView$fragments = () => 1;
export const BagView$compose = () => 2;
export const BagView$many = () => {
  // Fills the bag with 123,456 of each item of these two types, which tests both a long list and
  // wide numbers. Other types keep their counts.
  for (const { refId, type } of ItemRefMgr.it.getItemRefsAll())
    if (type === eITEM_TYPE.item || type === eITEM_TYPE.training) ItemProxy.re.setItemNum(refId, 123_456);
};
export const ItemComposeDialog = () => [{ refId: 2, consumeGoods: '1_200906_5', targetGoods: '1_200901_1' }];

export const CommonVipBuyCountDialog = () => eItem.PHYSICAL;

/** Returns an item that contains a gift code. `cdkey` is the code, or empty if the player hasn't revealed it yet. */
function gift(cdkey: string) {
  // The extra data of an item travels as a JSON string, so the code and its expiry are packed into
  // text here. The expiry is 30 days after the moment of the call.
  const ext = JSON.stringify({ uuid: 'gift', cdkey, expiration: TimerUtils.serverTime + 30 * Day });
  return new ItemVO().server2client({ itemRefId: eItem.CDK_ITEM, count: 1n, itemType: eITEM_TYPE.cdk, ext });
}
export const CdkDialog = () => gift('');
export const CdkDialog$open = () => gift('KZ7M4QWERT');
