/** The Vietnamese texts, as far as they are written. */
import type { Wordings } from './Lang';

export const LangVn: Partial<Wordings> = {};
