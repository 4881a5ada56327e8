/** The button under a chosen decoration: what it does is told by its label and its skin. */
import type { Button } from '../../../engine';

const SKIN = 'ui/noCompress/scale9/scale9_com_btn_new_small_0';
const looks = {
  red: { skin: `${SKIN}3.png`, labelStrokeColor: '#ee685f', labelColors: '#fff3d6' },
  blue: { skin: `${SKIN}1.png`, labelStrokeColor: '#92acdf', labelColors: '#fff3d6' },
  gold: { skin: `${SKIN}2.png`, labelStrokeColor: '#e9895f', labelColors: '#5a2a12' },
};

export function dressButton(button: Button, look: keyof typeof looks, label: string) {
  Object.assign(button, looks[look], { label });
}
