/** Finds the shortest way over the free tiles of a walkable map. */
import type { MapData, Tile } from './MapData';

interface Place {
  x: number;
  y: number;
}

const steps = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
  [1, 1],
  [-1, -1],
  [1, -1],
  [-1, 1],
] as const;

const middleOf = (map: MapData, tile: Tile): Place => {
  const { x, y } = map.cornerOf(tile);
  return { x, y: y + map.tileHeight / 2 };
};

/**
 * Returns the points where a character has to turn, and the end of the way. If the goal can't be reached, the way ends
 * as near to it as possible.
 */
export function findWay(map: MapData, from: Place, to: Place): Place[] {
  const start = map.tileAt(from.x, from.y);
  if (!map.isInside(start)) return [];
  const keyOf = ({ column, row }: Tile) => row * map.columns + column;
  const goal = map.tileAt(to.x, to.y);
  const before = new Map<number, Tile | null>([[keyOf(start), null]]);
  let nearest = start;
  let least = distance(start, goal);
  const edge = [start];
  for (let index = 0; index < edge.length && least > 0; index++) {
    const tile = edge[index];
    for (const [column, row] of steps) {
      const next = { column: tile.column + column, row: tile.row + row };
      if (before.has(keyOf(next)) || !isOpen(map, tile, column, row)) continue;
      before.set(keyOf(next), tile);
      edge.push(next);
      const far = distance(next, goal);
      if (far < least) [nearest, least] = [next, far];
    }
  }
  const tiles: Tile[] = [];
  for (let tile: Tile | null | undefined = nearest; tile && tile !== start; tile = before.get(keyOf(tile))) {
    tiles.unshift(tile);
  }
  return straighten([start, ...tiles]).map((tile) => middleOf(map, tile));
}

/** Returns true if characters can step to a neighbouring tile. Diagonal steps need free tiles on both sides. */
function isOpen(map: MapData, { column, row }: Tile, right: number, down: number) {
  return (
    map.isFree({ column: column + right, row: row + down }) &&
    (!right || !down || (map.isFree({ column: column + right, row }) && map.isFree({ column, row: row + down })))
  );
}

const distance = (a: Tile, b: Tile) => Math.hypot(a.column - b.column, a.row - b.row);

/** Keeps only the tiles where the way turns, and the last one. */
function straighten(tiles: readonly Tile[]) {
  return tiles.filter((tile, index) => {
    if (!index) return false;
    const [last, next] = [tiles[index - 1], tiles[index + 1]];
    return (
      !next || next.column - tile.column !== tile.column - last.column || next.row - tile.row !== tile.row - last.row
    );
  });
}
