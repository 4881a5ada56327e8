/** What is painted for investments and their weather. */
import { is, type Pictures, tag, word } from '../looks';

export const pictures: Pictures = {
  'ui/investment': {
    txt_yz_f: word('green:凡品', 76, 40),
    txt_yz_p: word('blue:普通', 76, 40),
    txt_yz_l: word('purple:良好', 76, 40),
    txt_yz_y: word('orange:优秀', 76, 40),
    txt_yz_z: word('red:卓越', 76, 40),
    gg_119: tag('orange'),
    gg_120: tag('green'),
    yf_29: tag('gold:特权', 64, 30),
    yf_29_1: tag('red:额外', 64, 30),
    yf_29_2: tag('purple:额外', 64, 30),
  },
  'ui/invest': {
    kfshtz_tq_ty: is('sky', 64, 64, 'sun'),
    kfshtz_tq_dy: is('sky', 64, 64, 'cloud'),
    kfshtz_tq_df: is('sky', 64, 64, 'wind'),
    kfshtz_tq_xy: is('sky', 64, 64, 'rain'),
    kfshtz_tq_xx: is('sky', 64, 64, 'snow'),
  },
};
