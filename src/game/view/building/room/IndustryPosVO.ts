/** A place at a piece of furniture where somebody can stand. */
import type { Actor } from './Actor';

export interface IndustryPosVO {
  x: number;
  y: number;
  /** Whether who stands there looks right. */
  direction: boolean;
  /** In the drawing order, counted from the furniture's first picture. */
  index: number;
  action: number;
  title: string;
  pose: string;
  sits: boolean;
  /** Who stands there, or is on the way. */
  taker: Actor | null;
}
