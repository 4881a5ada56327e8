/** Vietnamese texts. Texts that are missing here are shown in Chinese. */
import type { Wordings } from './Lang';

export const LangVn: Partial<Wordings> = {};
