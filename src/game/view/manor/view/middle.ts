/** What stands in the middle of a panel that shows a scaled scene. */
import { type Panel, Tween } from '../../../../engine';

interface Point {
  x: number;
  y: number;
}

const GLIDE = 400;

/** In the scene's own points. */
export const middleOf = ({ hScrollBar, vScrollBar, width, height }: Panel, scale: number): Point => ({
  x: (hScrollBar.value + width / 2) / scale,
  y: (vScrollBar.value + height / 2) / scale,
});

export function bringToMiddle(
  { hScrollBar, vScrollBar, width, height }: Panel,
  scale: number,
  at: Point,
  tween = true,
) {
  for (const [bar, value] of [
    [hScrollBar, at.x * scale - width / 2],
    [vScrollBar, at.y * scale - height / 2],
  ] as const) {
    bar.stop();
    if (tween) Tween.to(bar, { value }, GLIDE, { ease: 'strongOut' });
    else bar.value = value;
  }
}
