/**
 * Shows the main picture of an activity. `pos` is "scale_x_y", where x and y are distances from the centre of the
 * parent node.
 */
import type { Image } from '../../../engine';

export function placePicture(image: Image, skin: string, pos: string) {
  image.visible = !!skin;
  if (!skin) return;
  const [scale = 1, x = 0, y = 0] = pos.split('_').map(Number);
  image.skin = skin;
  // A negative scale mirrors the picture. `centerX` and `centerY` also work if the picture's size isn't known yet.
  image.scale.set(scale || 1, Math.abs(scale) || 1);
  image.centerX = x;
  image.centerY = y;
}
