/** Shows an attribute of a talent (staff member), and how much each source, such as levels or stars, adds to it. */
import { Lang } from '../../../../core/text/Lang';
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';
import { AttrContentViewUI } from '../../../../gen/ui/ui/common/AttrContentViewUI';
import { AttrItem1 } from './AttrItem1';
import { type AttrGroup, totalOf } from './attrValues';

const GROUP_GAP = 20;

export class AttrContentView extends AttrContentViewUI {
  override $varName = 'AttrContentView';

  /** `attrType` is an index into `Lang.propName`. If `text` is given, it is shown instead of the calculated sum. */
  setData(attrType: number, groups: readonly AttrGroup[], text = '') {
    const { lbTitle, attrItemList } = this;
    const sums = totalOf(groups).filter(Boolean);
    const figure = text || sums.map((value) => TextFormatUtil.brief(value)).join('-');
    lbTitle.text = `${Lang.propName[attrType]}:  ${figure}`;
    attrItemList.destroyChildren();
    let y = 0;
    groups.forEach((group, index) => {
      const item = new AttrItem1();
      item.setData(index, group);
      attrItemList.addChild(item.pos(0, y));
      y += item.height + GROUP_GAP;
    });
    attrItemList.height = Math.max(0, y - GROUP_GAP);
    this.height = attrItemList.y + attrItemList.height + 10;
  }
}
