/** Shows how many stars the player has won in a stage (part) of the theatre play. */
import type { Image } from '../../../engine';

export function showStars(images: readonly Image[], count: number) {
  for (const [index, image] of images.entries()) image.skin = `ui/common/star${index < count ? '' : '_off'}.png`;
}
