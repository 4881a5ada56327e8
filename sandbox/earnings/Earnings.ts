/** What a file of this folder exports: by ways on items' cards, how something is earned there. */
import type { eGetWay } from '../../src/core/defs/eGetWay';
import type { Earner } from './Earner';

export type Earning = (her: Earner) => Promise<unknown>;
export type Earnings = Partial<Record<eGetWay, Earning>>;
