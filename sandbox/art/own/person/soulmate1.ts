/** Draws soulmate 1 for portraits and whole figures. */
import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate1');
