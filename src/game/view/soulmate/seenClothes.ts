/** Ids of soulmates' clothes that the player has looked at. Other clothes that the player owns are marked as new. */
import { CommonProxy } from '../../../model/common/CommonProxy';

export const SEEN_CLOTHES = 'soulmateClothing';

export const seenClothes = () => CommonProxy.re.getJson<number[]>(SEEN_CLOTHES, []);
