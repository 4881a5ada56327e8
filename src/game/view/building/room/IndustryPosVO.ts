/** Point at a piece of furniture where a customer or worker can stand. */
import type { Actor } from './Actor';

export interface IndustryPosVO {
  x: number;
  y: number;
  /** True if the character there looks to the right. */
  direction: boolean;
  /** Position of the character in the drawing order, relative to the furniture's first picture. */
  index: number;
  action: number;
  title: string;
  pose: string;
  sits: boolean;
  /** Customer who is standing here or on the way; null if the point is free. */
  taker: Actor | null;
}
