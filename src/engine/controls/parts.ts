/**
 * Returns the file of a second picture that belongs to a control's skin: the thumb of "slider.png" is "slider$bar.png".
 */
export function partOf(skin: string, part: 'bar' | 'up' | 'down'): string {
  return skin.replace('.png', `$${part}.png`);
}
