/** Names of the animations that play when the player gets a better merchant rank. */
import type { Composed } from '../looks';

export const composed: Composed = { 'effect/identityGradingPromote/sjsf_*.sk': [1, 2, 3] };
