/**
 * Names of the animations in the comics that players see while they develop a product (研制坊), by type of product, part
 * of the comic, and picture. An empty name means that the picture doesn't move.
 */
import { eInvestmentType } from '../../core/defs/eInvestmentType';

const { Soap, Glass, Perfume, Alcohol, Amber } = eInvestmentType;

export const panelMotions: Readonly<Record<number, readonly (readonly string[])[]>> = {
  [Soap]: [
    ['1_1', '1_2'],
    ['2', '2_dishui'],
    ['3_1', '3_2', '3_2xunhuan'],
  ],
  [Glass]: [
    ['01-02', '01-03'],
    ['02-03', '02-03'],
    ['03-02', '03-02', '', '03-04'],
  ],
  [Perfume]: [
    ['01-01', '01-02', '01-03', '01-03b'],
    ['02-01', '02-02', '02-03'],
    ['1', '2a', '2b', '3'],
  ],
  [Alcohol]: [
    ['01-02', '01-02xunhuan', '01-03xunhuan'],
    ['02-01', '02-01xunhuan', '02-02', '02-03'],
    ['03-02', '03-02xunhuan', '03-03'],
  ],
  [Amber]: [
    ['01-01', '01-02', '01-03'],
    ['02-01', '02-02', '02-03', '02-03xunhuan'],
    ['03-01', '03-02a', '03-02b', '03-02c', '03-02d', '03-02e', '03-03'],
  ],
};
