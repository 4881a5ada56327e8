/**
 * Sample data with which `npm run shot` draws the screens of the council hall, where the player helps visitors and gets
 * rewards.
 */
import {
  type BuildingRandomEventRef,
  BuildingRandomEventRefMgr,
} from '../../src/model/building/config/BuildingRandomEventRefMgr';
import { ChooseEvent, SendEvent, ThankEvent } from '../../src/model/building/visitors';
import { ItemUtils } from '../../src/model/item/ItemUtils';

/**
 * Creates a new event on each call and fills it from the table row with this id, so samples don't
 * share an event object.
 */
function visitor<T extends { init(row: unknown): void }>(type: new () => T, id: number) {
  const event = new type();
  event.init(BuildingRandomEventRefMgr.it.getBuildingRandomEventRefById(id));
  return event;
}
const gift = () => ItemUtils.design2itemList('1_100001_240,1_100005_100,1_100009_5,1_200002_3,1_100004_10');

export const LeafEventView = () => null;
export const LeafEventSelectDialog = () => [visitor(ChooseEvent as never, 1)];
/**
 * The counts become `bigint` here. `BigInt` throws a RangeError for a fraction, so the counts in
 * `gift` must be whole numbers.
 */
export const LeafEventResultDialog = () => [
  visitor(ChooseEvent as never, 1),
  true,
  1,
  gift().map(({ itemRefId, count }) => ({ itemRefId, count: BigInt(count) })),
];
export const ThankDialog = () => [visitor(ThankEvent as never, 3), gift()];
export const SendTalentDialog = () => {
  const event = new SendEvent();
  const row = BuildingRandomEventRefMgr.it.getBuildingRandomEventRefById(1) as BuildingRandomEventRef;
  // Calls `init` directly, because `visitor` can only pass a row unchanged. The spread makes a
  // copy, so the table row, which the samples with id 1 also use, keeps its own values.
  event.init({ ...row, title: '酒楼今日摆寿宴，掌柜想借一位会说话的帮手。', gender: 2, country: 1, configType: 1 });
  return [event];
};
