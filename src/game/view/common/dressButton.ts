/** Gives a button whose task changes the look of that task: a picture, and the label's colour that is read on it. */
import type { Button } from '../../../engine';

const looks = {
  /** What is to be done now. */
  main: { large: 'system_05', small: 'small_03', labelColors: '#fff3d6' },
  /** What leads to a place, or costs. */
  way: { large: 'system_04', small: 'small_02', labelColors: '#5a2a12' },
  /** What is on already. */
  on: { large: 'system_03', small: 'small_01', labelColors: '#fff3d6' },
  /** What can't be done now. */
  off: { large: 'system_06', small: 'small_04', labelColors: '#5a3a22' },
} as const;

const SMALL = 64;

export function dressButton(button: Button, look: keyof typeof looks, label = button.label) {
  const { large, small, labelColors } = looks[look];
  const skin = `ui/noCompress/scale9/scale9_com_btn_new_${button.height < SMALL ? small : large}.png`;
  Object.assign(button, { skin, labelColors, label });
}
