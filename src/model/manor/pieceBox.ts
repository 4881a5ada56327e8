/**
 * Size and anchor of furniture pictures in the manor. The placeholder pictures and the screens have to agree on them.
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
 * Returns the size and the anchor of a furniture picture. The anchor is a corner of the cells that the piece covers:
 * the upper corner on the floor, and the lower left corner on a wall.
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
