/** What is painted for identities and the way from one to the next. */
import type { Composed } from '../looks';

export const composed: Composed = { 'effect/identityGradingPromote/sjsf_*.sk': [1, 2, 3] };
