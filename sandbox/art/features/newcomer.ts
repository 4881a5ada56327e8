/** What is painted for the first minutes. */
import { is, type Rule } from '../looks';

export const rules: readonly Rule[] = [[/^ui\/newOpening2\/[13458]\.jpg$/, (name) => is('storyPage', 750, 1820, name)]];
