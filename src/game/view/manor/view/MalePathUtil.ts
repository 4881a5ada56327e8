/** Chooses short random walks for characters in a manor. */
import { EMoveStateType } from '../../../../model/manor/ManorEnum';
import { ManorFurnitureManager } from './ManorFurnitureManager';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

export type Path = [x: number, y: number][];

const ways = [
  [1, 0],
  [0, 1],
  [-1, 0],
  [0, -1],
] as const;
/** Maximum length of a walk, in cells. */
const LONGEST = 7;

export class MalePathUtil {
  /**
   * Finds a way from a cell to a random free cell nearby, and adds it to `path`. Each step is the middle of a cell. If
   * all cells around are taken, `path` stays empty.
   */
  static findPath(areaId: number, x: number, y: number, path: Path) {
    const manager = ManorFurnitureManager.ins(areaId);
    const isFree = (column: number, row: number) => {
      const middle = ManorFurnitureUtil.coordinateToScreen({ x: column + 0.5, y: row + 0.5 });
      return manager.isMoveByPos(middle) === EMoveStateType.Move;
    };
    const before = new Map<string, Path>([[`${x},${y}`, []]]);
    const edge: Path = [[x, y]];
    for (const [column, row] of edge) {
      const way = before.get(`${column},${row}`) ?? [];
      if (way.length >= LONGEST) continue;
      for (const [right, down] of ways) {
        const next: Path[0] = [column + right, row + down];
        const key = next.join();
        if (before.has(key) || !isFree(...next)) continue;
        before.set(key, [...way, next]);
        edge.push(next);
      }
    }
    const goal = edge[Math.floor(Math.random() * edge.length)];
    for (const [column, row] of before.get(goal.join()) ?? []) path.push([column + 0.5, row + 0.5]);
  }
}
