/** Point at a piece of furniture where a customer or worker can stand. */
import type { Actor } from './Actor';

export interface IndustryPosVO {
  x: number;
  y: number;
  /** True if a character who stands here looks to the right. */
  direction: boolean;
  /** Drawing order of a character who stands here, relative to the first picture of the furniture. */
  index: number;
  action: number;
  title: string;
  pose: string;
  sits: boolean;
  /** Customer who is standing here or on the way; null if the point is free. */
  taker: Actor | null;
}
