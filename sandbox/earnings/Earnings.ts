/** Types for the files of this folder, in which a test player earns items. */
import type { eGetWay } from '../../src/core/defs/eGetWay';
import type { Earner } from './Earner';

/** Plays one feature of the game with the test player, who earns the feature's items. */
export type Earning = (her: Earner) => Promise<unknown>;
/** Export of each file in this folder: functions that play features, by the ID with which items link to the feature. */
export type Earnings = Partial<Record<eGetWay, Earning>>;
