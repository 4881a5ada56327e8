import { companionFigure } from '../../painters/companions';

export const figure = companionFigure('soulmate4');
