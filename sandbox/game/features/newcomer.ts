/** What a new account owns, apart from what features add: enough for its first use of each, closed ones included. */
import { eItem } from '../../../src/core/defs/eItem';
import type { Feature } from '../Feature';

export const startItems: Feature['startItems'] = {
  [eItem.DOLLAR]: 300,
  [eItem.GOLD]: 500,
  [eItem.DIAMONDS]: 500,
  [eItem.SOUL_JADE]: 30,
  [eItem.GOD_JADE]: 8,

  // They refill with time.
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
  // A chest, one to choose from, one for a guest of honour; things to sell, to take apart and to put together.
  200901: 1,
  200902: 1,
  200903: 1,
  200904: 10,
  200905: 3,
  200906: 5,

  // For talents.
  [eItem.BiTong]: 5,
  [eItem.ZhangPu]: 5,
  [eItem.Miji]: 5,
  [eItem.BaoDian]: 5,
  // For clothes.
  [eItem.NEEDLEWORK]: 10,
  [eItem.CLOTH]: 10,
  // For companions.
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
