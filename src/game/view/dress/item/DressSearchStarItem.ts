/** Base class of the list entries that filter clothes or suits by their stars or upgrade steps (阶). */
import { GameUtil } from '../../../../core/util/GameUtil';
import type { CellClass } from '../../../../core/util/listBinding';
import type { List } from '../../../../engine';
import { DressSearchStarItemUI } from '../../../../gen/ui/ui/dress/item/DressSearchStarItemUI';

export interface StarChoice {
  star: number;
  selected: boolean;
}

export const choicesOf = (...stars: number[]): StarChoice[] => stars.map((star) => ({ star, selected: false }));
export const chosenOf = (choices: readonly StarChoice[]) =>
  choices.flatMap(({ star, selected }) => (selected ? star : []));

/** Fills a list in which a tap selects or deselects an entry. */
export function showStars(list: List, choices: StarChoice[], cell: CellClass<StarChoice>) {
  GameUtil.setMouseHandlerList(list, choices, cell, (index: number) => {
    choices[index].selected = !choices[index].selected;
  });
}

export abstract class DressSearchStarItem extends DressSearchStarItemUI {
  setData({ star, selected }: StarChoice) {
    this.imgSelect.visible = selected;
    this.lbStar.text = this.textOf(star);
  }

  protected abstract textOf(star: number): string;
}
