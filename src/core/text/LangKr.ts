/** The Korean texts, as far as they are written. */
import type { Wordings } from './Lang';

export const LangKr: Partial<Wordings> = {};
