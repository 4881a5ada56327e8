/** A grade to search for, and whether it was chosen. */
import { DressSearchStarItemUI } from '../../../../gen/ui/ui/dress/item/DressSearchStarItemUI';

export interface StarChoice {
  star: number;
  selected: boolean;
}

export const choicesOf = (...stars: number[]): StarChoice[] => stars.map((star) => ({ star, selected: false }));
export const chosenOf = (choices: readonly StarChoice[]) =>
  choices.flatMap(({ star, selected }) => (selected ? star : []));

export abstract class DressSearchStarItem extends DressSearchStarItemUI {
  setData({ star, selected }: StarChoice) {
    this.imgSelect.visible = selected;
    this.lbStar.text = this.textOf(star);
  }

  protected abstract textOf(star: number): string;
}
