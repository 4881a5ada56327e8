/** Types for the files of this folder, in which a test player earns items. */
import type { eGetWay } from '../../src/core/defs/eGetWay';
import type { Earner } from './Earner';

/** Plays a feature with the given test player, so that the feature gives its items. */
export type Earning = (her: Earner) => Promise<unknown>;
/** Export of each file in this folder. Each key is a source that items link to, such as the arena. */
export type Earnings = Partial<Record<eGetWay, Earning>>;
