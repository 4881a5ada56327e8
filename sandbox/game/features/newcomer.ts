/** Items of each new account, so that players can try every feature. Features add more with their own `startItems`. */
import { eItem } from '../../../src/core/defs/eItem';
import type { Feature } from '../Feature';

export const startItems: Feature['startItems'] = {
  [eItem.DOLLAR]: 300,
  [eItem.GOLD]: 500,
  [eItem.DIAMONDS]: 500,
  [eItem.SOUL_JADE]: 30,
  [eItem.GOD_JADE]: 8,

  // These items refill with time after the player has used them.
  [eItem.EDGE]: 5,
  [eItem.PHYSICAL]: 60,
  [eItem.BargainNum]: 3,
  [eItem.HOUSE_CONTRACT]: 5,
  [eItem.POSTCARD]: 5,
  [eItem.FASHION_COMPETITION_LIKE_COUNT]: 10,

  [eItem.OLD_CITY_ITEM2]: 10,
  [eItem.SILVER_SURFACE]: 5,
  [eItem.ZhaoMuQuan]: 3,
  [eItem.FriendNum]: 100,
  [eItem.AFLOWER]: 3,
  [eItem.ATULIP]: 1,
  // Two chests, a crown that raises the VIP level, and items to sell, take apart and combine.
  200901: 1,
  200902: 1,
  200903: 1,
  200904: 10,
  200905: 3,
  200906: 5,

  // To train talents (staff members).
  [eItem.BiTong]: 5,
  [eItem.ZhangPu]: 5,
  [eItem.Miji]: 5,
  [eItem.BaoDian]: 5,
  // To upgrade clothes.
  [eItem.NEEDLEWORK]: 10,
  [eItem.CLOTH]: 10,
  // To win the affection of soulmates.
  [eItem.ENERGY_DAN]: 2,
  [eItem.THE_KEY_OF_MIND]: 3,
  // For vehicles and pets.
  [eItem.ALUMINIUM]: 100,
  [eItem.RefitItem]: 5,
  [eItem.EPIGRAPH]: 5,
  [eItem.PetExp]: 100,
  [eItem.PetInjectCost]: 5,
  [eItem.PET_TICKET]: 3,
};
