/** Draws soulmate 2 on the screen of the soulmate chapters. */
import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate2');
