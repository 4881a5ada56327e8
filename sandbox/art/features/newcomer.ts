/** Placeholder pictures for the story that new players see first, drawn by code. */
import { is, type Rule } from '../looks';

export const rules: readonly Rule[] = [[/^ui\/newOpening2\/[13458]\.jpg$/, (name) => is('storyPage', 750, 1820, name)]];
