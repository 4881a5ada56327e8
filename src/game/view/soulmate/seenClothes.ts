/** Soulmates' clothes that the player has looked at since they were his. */
import { CommonProxy } from '../../../model/common/CommonProxy';

export const SEEN_CLOTHES = 'soulmateClothing';

export const seenClothes = () => CommonProxy.re.getJson<number[]>(SEEN_CLOTHES, []);
