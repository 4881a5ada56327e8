/** Ids of soulmates' clothes that the player has looked at. New clothes have a badge until their id is added. */
import { CommonProxy } from '../../../model/common/CommonProxy';

export const SEEN_CLOTHES = 'soulmateClothing';

export const seenClothes = () => CommonProxy.re.getJson<number[]>(SEEN_CLOTHES, []);
