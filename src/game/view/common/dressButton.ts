/** Sets the picture and the text colour of a button to match what the button does. */
import type { Button } from '../../../engine';

const looks = {
  /** For the main action, such as claiming a reward. */
  main: { large: 'system_05', small: 'small_03', labelColors: '#fff3d6' },
  /** For buttons that open another screen or cost something. */
  way: { large: 'system_04', small: 'small_02', labelColors: '#5a2a12' },
  /** For options that are switched on already. */
  on: { large: 'system_03', small: 'small_01', labelColors: '#fff3d6' },
  /** For actions that aren't possible now. */
  off: { large: 'system_06', small: 'small_04', labelColors: '#5a3a22' },
} as const;

const SMALL = 64;

export function dressButton(button: Button, look: keyof typeof looks, label = button.label) {
  const { large, small, labelColors } = looks[look];
  const skin = `ui/noCompress/scale9/scale9_com_btn_new_${button.height < SMALL ? small : large}.png`;
  Object.assign(button, { skin, labelColors, label });
}
