/** Lists the animations for a player's promotion to a better merchant rank, such as pedlar. */
import type { Composed } from '../looks';

export const composed: Composed = { 'effect/identityGradingPromote/sjsf_*.sk': [1, 2, 3] };
