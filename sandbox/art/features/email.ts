/** Placeholder pictures for the mail screen, drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/email': { unread: item('信'), read: item('画卷'), gift: item('礼盒', 64) },
};
