/** All texts that the client shows, by key. */
import { groups } from './groups';
import { lists } from './lists';
import { nestedTexts } from './nestedTexts';
import { texts } from './texts';

export const Lang = { ...texts, ...lists, ...groups, Lang: nestedTexts };

/** Type of texts that replace those of `Lang`, such as a translation. */
export type Wordings = { [Key in keyof typeof Lang]: (typeof Lang)[Key] extends string ? string : (typeof Lang)[Key] };
