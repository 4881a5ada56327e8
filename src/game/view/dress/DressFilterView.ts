/** Panel above the clothes on the dress-up screen. It shows what the player searched for, and can end the search. */
import type { ClothingLabelRef } from '../../../core/config/ClothingLabelRefMgr';
import type { ClothingStyleRef } from '../../../core/config/ClothingStyleRefMgr';
import type { Callback } from '../../../engine';
import { DressFilterViewUI } from '../../../gen/ui/ui/dress/DressFilterViewUI';
import { type SearchCondition, SearchKind } from '../../../model/dress/SearchCondition';
import { tagsOf } from './item/tags';
import { SearchEnd } from './sub/SearchEnd';

/** Maximum number of styles and labels that are shown, in rows of two. */
const PLACES = 4;
const [GAP_X, GAP_Y] = [5, 7];
/** Height of the panel with one row of tags, and with two rows of tags. */
const [LOW, HIGH] = [76, 106];

export class DressFilterView extends DressFilterViewUI {
  override $varName = 'DressFilterView';
  private readonly end = new SearchEnd(this);

  setData(
    words: readonly string[],
    conditions: readonly SearchCondition[],
    _styles: readonly ClothingStyleRef[],
    _labels: readonly ClothingLabelRef[],
    closed: Callback | null,
  ) {
    this.boxTag.destroyChildren();
    this.lbText.text = conditions.some(({ type }) => type === SearchKind.Words) ? words.join('') : '';
    const tags = conditions.flatMap((condition) => {
      if (condition.type === SearchKind.Styles) return tagsOf(condition.key, []);
      return condition.type === SearchKind.Labels ? tagsOf([], condition.key) : [];
    });
    for (const [index, tag] of tags.slice(0, PLACES).entries()) {
      const [column, row] = [index % 2, Math.floor(index / 2)];
      this.boxTag.addChild(tag).pos(column * (tag.width + GAP_X), row * (tag.height + GAP_Y));
    }
    for (const tag of tags.slice(PLACES)) tag.destroy();
    // The lower edge stays in place when the height changes.
    this.height = tags.length > 2 ? HIGH : LOW;
    this.pivot.y = this.height;
    this.end.await(closed);
  }

  hide() {
    this.visible = false;
  }
}
