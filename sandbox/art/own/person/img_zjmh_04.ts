/** Draws soulmate 4 (a man whose affection the player wins) for the screen with his story chapters. */
import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate4');
