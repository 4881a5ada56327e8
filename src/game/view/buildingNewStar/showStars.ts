/** Stars of a stage: those that were won are lit. */
import type { Image } from '../../../engine';

export function showStars(images: readonly Image[], count: number) {
  for (const [index, image] of images.entries()) image.skin = `ui/common/star${index < count ? '' : '_off'}.png`;
}
