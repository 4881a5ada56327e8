/** Sample data table of the titles that players can wear. Each title is also an item with the same id. */
import type { Bonus, DesignationRef as Row } from '../../src/model/player/DesignationRefMgr';

const nothing: Bonus = [0, 0];
/** Fields of a title that gives no bonus. Rows of titles start with these fields, and replace some of them. */
export const plainTitle = {
  minAtk: nothing,
  maxAtk: nothing,
  minHp: nothing,
  maxHp: nothing,
  operate: nothing,
  spine: '',
};

export const keys = { DesignationRef: ['designationRefId'] };

export const DesignationRef: Row[] = [
  {
    ...plainTitle,
    designationRefId: 1900001,
    desc: '累计登录7天可获得',
    validDays: 0,
    sort: 1,
    icon: 'title1',
    operate: [50, 0],
  },
  {
    ...plainTitle,
    designationRefId: 1900002,
    desc: '累计登录30天可获得',
    validDays: 7,
    sort: 2,
    icon: 'title2',
    operate: [100, 200],
    minAtk: [20, 0],
    maxAtk: [20, 0],
  },
];
