/**
 * Size and anchor of furniture pictures in the manor. The screens place the pictures with these values, and
 * `sandbox/art/` draws placeholder pictures in this size.
 */
import { CELL } from './manorPlan';

/** Margin on each side of a furniture picture, in layout pixels. */
export const MARGIN = 16;

export interface PieceShape {
  /** Width in cells. */
  gridWidth: number;
  /** Depth in cells, or height in cells if the piece hangs on a wall. */
  gridHeight: number;
  /** How far the picture rises above the cells that the piece covers, in layout pixels. */
  tall: number;
  isOnWall: boolean;
}

/**
 * Returns the size of a furniture picture, and its anchor: the point of the picture that is placed at the piece's first
 * cell.
 */
export function pieceBox({ gridWidth, gridHeight, tall, isOnWall }: PieceShape) {
  const right = gridWidth * CELL.width;
  const left = isOnWall ? 0 : gridHeight * CELL.width;
  const up = isOnWall ? gridHeight * CELL.lift + tall : tall;
  const down = (gridWidth + (isOnWall ? 0 : gridHeight)) * CELL.height;
  const width = left + right + 2 * MARGIN;
  const height = up + down + 2 * MARGIN;
  return { width, height, anchorX: (left + MARGIN) / width, anchorY: (up + MARGIN) / height };
}
