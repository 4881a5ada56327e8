/** Shows the bonuses of soulmates' clothes and cards as lines with a name and a value. */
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

/** Fills a list with `lines`. Its entries need labels named "lbName" and "lbValue". */
export function showLines(list: List, lines: readonly Line[]) {
  list.renderHandler = (row: Node, index: number) => {
    (row.getChildByName('lbName') as Label).text = lines[index][0];
    (row.getChildByName('lbValue') as Label).text = `+${lines[index][1]}`;
  };
  list.array = [...lines];
}
