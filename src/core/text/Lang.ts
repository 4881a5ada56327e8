/** The texts that the client shows, by key. They change only at start: for another currency or another language. */
import { groups } from './groups';
import { lists } from './lists';
import { nestedTexts } from './nestedTexts';
import { texts } from './texts';

export const Lang = { ...texts, ...lists, ...groups, Lang: nestedTexts };

/** For who puts another wording in its place. */
export type Wordings = { [Key in keyof typeof Lang]: (typeof Lang)[Key] extends string ? string : (typeof Lang)[Key] };
