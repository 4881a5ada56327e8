/**
 * Sample data with which `npm run shot` draws the screens of the custom packs (随心礼匣), where players choose the contents
 * of a pack before they buy it.
 */
import { eFnId } from '../../src/core/defs/eFnId';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { SelectShopNewProxy } from '../../src/model/selectShop/SelectShopNewProxy';

const shop = (fnId: eFnId) => SelectShopNewProxy.re.getActivityVO(fnId);

/** Chooses the contents of the first pack, and returns the activity. */
async function chosen() {
  const { re } = SelectShopNewProxy;
  const activity = shop(eFnId.SelectShop);
  await RechargeProxy.re.requestRechargeProducts();
  await re.sendSelectShopInfo(activity?.activityId ?? '');
  const picks = [1100, 1200, 1203].map((shopItemRefId, index) => ({ shopItemRefId, index }));
  await re.sendSelectShopConfirm(1, picks);
  return activity;
}

export const SelectShopView = chosen;
export const SelectShopView$clothes = () => shop(eFnId.SelectShop1);
export const SelectShopDialog = async () => {
  const activity = await chosen();
  const [pack] = SelectShopNewProxy.re.getRef('selectShopRef', activity?.activityId ?? '');
  return [pack, SelectShopNewProxy.re.getChoices(pack), activity?.activityId];
};
export const SelectShopDialog$large = async () => {
  const activity = await chosen();
  const [, pack] = SelectShopNewProxy.re.getRef('selectShopRef', activity?.activityId ?? '');
  return [pack, SelectShopNewProxy.re.getChoices(pack), activity?.activityId];
};
