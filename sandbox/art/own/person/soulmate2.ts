/** Draws soulmate 2 for portraits and whole figures. */
import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate2');
