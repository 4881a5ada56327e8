/** Returns the file name of a control's second picture, such as "slider$bar.png" for the thumb of "slider.png". */
export function partOf(skin: string, part: 'bar' | 'up' | 'down'): string {
  return skin.replace('.png', `$${part}.png`);
}
