/** Types for the files of this folder, in which a test player earns items. */
import type { eGetWay } from '../../src/core/defs/eGetWay';
import type { Earner } from './Earner';

/** Plays one feature of the game with the test player, who earns the feature's items. */
export type Earning = (her: Earner) => Promise<unknown>;
/**
 * Functions that let the test player earn items, by source (`eGetWay`). Each file in this folder exports such an object
 * as `earnings`.
 */
export type Earnings = Partial<Record<eGetWay, Earning>>;
