/** Placeholder pictures for VIP levels, drawn by code. */
import { type Column, choice, type Pictures, row } from '../looks';

export const pictures: Pictures = {
  'ui/vip': {
    vip_tq_03: row('on'),
    vip_tq_04: row(),
    zhigou_btn_01: choice('on', 146, 104),
    zhigou_btn_02: choice('off', 146, 104),
  },
};

export const columns: readonly Column[] = [['VipLevelRef', 'refId', 'ui/common/fontui_chat_img_vip*.png']];
