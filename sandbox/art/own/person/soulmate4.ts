/** Draws soulmate 4 for portraits and whole figures. */
import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate4');
