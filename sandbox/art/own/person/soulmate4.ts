/** Draws soulmate 4 (a man whose affection the player wins) for portraits and full-length pictures. */
import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate4');
