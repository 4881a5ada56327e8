/** How large a piece's picture is, and which of its points stands on the piece's cell. Painters and screens go by it. */
import { CELL } from './manorPlan';

/** Pictures reach a little beyond their cells. */
export const MARGIN = 16;

export interface PieceShape {
  /** In cells; on a wall the height counts upwards. */
  gridWidth: number;
  gridHeight: number;
  /** How far it rises above its floor, or above its cells on a wall, in points. */
  tall: number;
  isOnWall: boolean;
}

/** The far corner of its footprint stands on the cell; on a wall it is the lower corner nearest to the room's. */
export function pieceBox({ gridWidth, gridHeight, tall, isOnWall }: PieceShape) {
  const right = gridWidth * CELL.width;
  const left = isOnWall ? 0 : gridHeight * CELL.width;
  const up = isOnWall ? gridHeight * CELL.lift + tall : tall;
  const down = (gridWidth + (isOnWall ? 0 : gridHeight)) * CELL.height;
  const width = left + right + 2 * MARGIN;
  const height = up + down + 2 * MARGIN;
  return { width, height, anchorX: (left + MARGIN) / width, anchorY: (up + MARGIN) / height };
}
