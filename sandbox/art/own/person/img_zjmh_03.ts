/** Draws soulmate 3 on the screen of the soulmate chapters. */
import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate3');
