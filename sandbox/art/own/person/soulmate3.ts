/** Draws soulmate 3 for portraits and whole figures. */
import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate3');
