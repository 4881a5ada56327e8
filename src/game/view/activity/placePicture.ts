/** Puts the picture that an activity praises where its settings say: "scale_x_y", from the middle of its box. */
import type { Image } from '../../../engine';

export function placePicture(image: Image, skin: string, pos: string) {
  image.visible = !!skin;
  if (!skin) return;
  const [scale = 1, x = 0, y = 0] = pos.split('_').map(Number);
  image.skin = skin;
  // A negative one mirrors it. Its middle is reckoned from its size in the end.
  image.scale.set(scale || 1, Math.abs(scale) || 1);
  image.centerX = x;
  image.centerY = y;
}
