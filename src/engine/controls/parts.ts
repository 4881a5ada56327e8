/** Names the files that belong to a control's picture: a progress bar's filling, a slider's thumb. */
export function partOf(skin: string, part: 'bar' | 'up' | 'down'): string {
  return skin.replace('.png', `$${part}.png`);
}
