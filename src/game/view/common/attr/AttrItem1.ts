/** Shows the sum of an attribute's base values, percentages or extra values, and lists the source of each value. */
import { Lang } from '../../../../core/text/Lang';
import { AttrItem1UI } from '../../../../gen/ui/ui/common/AttrItem1UI';
import { AttrSourceItem } from './AttrSourceItem';
import { type AttrGroup, AttrGroupIndex, rangeText, sumOf } from './attrValues';

/**
 * Builds one row for each source in the group, in the order of the object's entries, below a title
 * with their sum. An empty group gives the sum 0 and no rows.
 */
const ROW = 28;

export class AttrItem1 extends AttrItem1UI {
  override $varName = 'AttrItem1';

  setData(groupIndex: AttrGroupIndex, group: AttrGroup) {
    const { lbTitle, boxSources } = this;
    const name = [Lang.w39, Lang.w40, Lang.w41][groupIndex];
    lbTitle.text = `${name}:  ${rangeText(sumOf(group), groupIndex === AttrGroupIndex.Percent)}`;
    boxSources.destroyChildren();
    const sources = Object.entries(group);
    sources.forEach(([source, value], index) => {
      const row = new AttrSourceItem();
      row.setData(groupIndex, source, value);
      boxSources.addChild(row.pos(0, index * ROW));
    });
    // The height follows from the count, so three sources give 84. `AttrContentView` reads
    // `height` right after `setData` to place the next group.
    boxSources.height = sources.length * ROW;
    this.height = boxSources.y + boxSources.height;
  }
}
