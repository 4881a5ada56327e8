/** Ids of the soulmates' clothes that the player has already looked at. New clothes have a badge until then. */
import { CommonProxy } from '../../../model/common/CommonProxy';

export const SEEN_CLOTHES = 'soulmateClothing';

export const seenClothes = () => CommonProxy.re.getJson<number[]>(SEEN_CLOTHES, []);
