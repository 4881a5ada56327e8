/** Sample guide: the first steps after login, then one that starts when recruiting opens. */
import type { GuideNewRef as Row } from '../../src/core/config/GuideNewRef';

const tap: Omit<Row, 'refId' | 'group' | 'order' | 'uiId'> = {
  must: 0,
  exeCount: 1,
  skipType: 1,
  tipType: 5,
  tipLayout: 1,
  triggerType: 5,
  triggerId: 0,
  triggerState: 0,
  guideType: 1,
  resetRefId: '',
  exeInfo: { name: 'MainCityView' },
};

export const GuideNewRef: Row[] = [
  // From the main city to the first shop.
  { ...tap, refId: 101, group: 1, order: 1, uiId: 103 },
  { ...tap, refId: 102, group: 1, order: 2, uiId: 17, must: 1 },
  // To the recruiting hall, once it is open.
  { ...tap, refId: 201, group: 2, order: 1, uiId: 154, triggerType: 4, triggerId: 308, guideType: 2, must: 1 },
];

/** Steps that lead back into a group at a later login. */
export const GuideNewAuxiliaryRef: Row[] = [{ ...tap, refId: 9001, group: 1, order: 1, uiId: 1 }];
