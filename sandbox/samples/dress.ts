/** Garments' pages, for what she has, lacks and has just gained. */
import { DressViewType } from '../../src/model/dress/DressViewType';

const [PLAIN_DRESS, GALA_DRESS, CROWN] = [506004, 506128, 509128];

export const DressDetailView = () => [PLAIN_DRESS, DressViewType.Normal];
export const DressDetailView$lacking = () => [GALA_DRESS, DressViewType.Normal];
export const DressDetailView$gained = () => [PLAIN_DRESS, DressViewType.GetSuit];
export const DressDetailView$drawn = () => [CROWN, DressViewType.WishTree];
