/** Placeholder picture that advertises the card flip (players turn over cards for rewards), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'single/activityPump': { flop: is('poster', 616, 800, 'garden:妙手翻牌:gift+cards+silk:去翻牌') },
};
