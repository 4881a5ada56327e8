/**
 * Sample data with which `npm run shot` draws the screens where players use tickets to win random furniture for their
 * manor.
 */
import { eItem } from '../../src/core/defs/eItem';
import { toAlertArgs } from '../../src/mg/view/tips/alertArgs';
import { FurnitureLotteryProxy } from '../../src/model/furnitureLottery/FurnitureLotteryProxy';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { ItemVO } from '../../src/model/item/ItemVO';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { type FormName, pieceId } from '../tables/support/manorPieces';

/**
 * Players tap the background to close this dialog. `npm run shot -- --tour` must not report that the rewards cover the
 * middle of this background.
 */
export const meant = { FurnitureLotteryDressDetailDialog: { covered: ['boxBgClose'] } };

const YUE = 6;

/** Sets the player's number of tickets to 3. Returns the ids of the furniture activity and its first prize pool. */
async function pool() {
  ItemProxy.re.setItemNum(eItem.FurnitureLotteryItem2, 3 - ItemProxy.re.getCount(eItem.FurnitureLotteryItem2));
  const { re } = FurnitureLotteryProxy;
  await re.takeActivities();
  const [{ ActivityId, refId }] = re.getFurnitureLotteryVO().getFurnitureLotteryTimeRefs();
  return [ActivityId, refId] as const;
}

export const FurnitureLotteryMainView = async () => {
  await pool();
  return null;
};

export const FurnitureLotteryGiftDialog = async () => {
  await RechargeProxy.re.requestRechargeProducts();
  return pool();
};

export const FurnitureCommonAlertDialog = () =>
  toAlertArgs({ content: '当前望月签不足,是否前往礼品坊购买', confirmCallback: () => {} });

export const FurnitureLotteryDressDetailDialog = async () => {
  const [activityId, refId] = await pool();
  const forms: FormName[] = ['bed', 'lamp', 'curio'];
  const pieces = forms.map((form) => Object.assign(new ItemVO(pieceId(YUE, form), 1), { isNew: form !== 'lamp' }));
  const things = [eItem.PLANK, eItem.JADE, eItem.GOLD, eItem.PLANK, eItem.HOME_LEVEL_UP_COST, eItem.PLANK, eItem.JADE];
  const items = [...things.map((thing, index) => new ItemVO(thing, index + 1)), ...pieces];
  return [items, null, refId, false, null, null, null, activityId];
};
