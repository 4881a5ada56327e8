/** The Vietnamese texts, as far as they are written. */
import type { Lang } from './Lang';

export const LangVn: Partial<typeof Lang> = {};
