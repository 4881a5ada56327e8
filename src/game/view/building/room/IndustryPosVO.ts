/** Point where a customer or worker can stand at a piece of furniture. */
import type { Actor } from './Actor';

export interface IndustryPosVO {
  x: number;
  y: number;
  /** True if a character at this point looks to the right. */
  direction: boolean;
  /** Drawing order of a character at this point: 0 just behind the furniture's first picture, 1 just in front. */
  index: number;
  action: number;
  title: string;
  pose: string;
  sits: boolean;
  /** Customer who is at this point or walking to it; null if the point is free. */
  taker: Actor | null;
}
