/** The Korean texts, as far as they are written. */
import type { Lang } from './Lang';

export const LangKr: Partial<typeof Lang> = {};
