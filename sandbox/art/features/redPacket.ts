/** Placeholder pictures for red packets (diamonds that players give to others), drawn by code. */
import { button, is, item, type Pictures, smallButton, tag, word } from '../looks';

const packetRow = (look: string) => is('packetRow', 120, 100, look, { grid: '30,30,30,30' });

export const pictures: Pictures = {
  'ui/redpacket': {
    hb_txt_01: word('gold:世界红包', 300, 84),
    hb_txt_02: word('gold:商会红包', 300, 84),
    hb_img_31: button('gold'),
    hb_img_32: button('gold'),
    hb_img_11: smallButton('red'),
    hb_img_12: smallButton('purple'),
    hb_img_16: packetRow('red'),
    hb_img_17: packetRow('purple'),
    hb_img_16_1: tag('red', 120, 40),
    hb_img_17_1: tag('purple', 120, 40),
    hb_img_26: tag('red', 240, 72),
    hb_img_27: tag('purple', 240, 72),
    best: tag('gold:最佳', 90, 38),
    ready: tag('red:可发', 90, 40),
    // Stamps on red packets that the player can't open any more: already opened, empty, and expired.
    ...Object.fromEntries(
      ['已抢到', '已抢完', '已过期'].map((text, state) => [`state_${state}`, is('seal', 110, 110, text)]),
    ),
  },
  'single/redpacket': {
    2900003: item('红包', 160),
    2900006: item('红包', 160),
    hb_img_01: is('envelope', 560, 760, 'red'),
    hb_img_02: is('envelope', 560, 760, 'purple'),
    hb_img_33: is('packetCard', 400, 160, 'red'),
    hb_img_34: is('packetCard', 400, 160, 'purple'),
  },
};
