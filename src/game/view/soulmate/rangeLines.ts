/** What a garment or a card adds, as lines of a name and a value. */
import { Lang } from '../../../core/text/Lang';
import type { Label, List, Node } from '../../../engine';
import type { Ranges } from '../../../model/soulmate/soulmateStrength';

type Line = readonly [name: string, value: number];

export const rangeLines = ({ minAtk, maxAtk, minHp, maxHp }: Ranges): Line[] => [
  [Lang.p336, minAtk],
  [Lang.p337, maxAtk],
  [Lang.p338, minHp],
  [Lang.p339, maxHp],
];

/** Rows have the texts "lbName" and "lbValue". */
export function showLines(list: List, lines: readonly Line[]) {
  list.renderHandler = (row: Node, index: number) => {
    (row.getChildByName('lbName') as Label).text = lines[index][0];
    (row.getChildByName('lbValue') as Label).text = `+${lines[index][1]}`;
  };
  list.array = [...lines];
}
