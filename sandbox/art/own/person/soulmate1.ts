/** Draws soulmate 1 (a man whose affection the player wins) for portraits and full-length pictures. */
import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate1');
