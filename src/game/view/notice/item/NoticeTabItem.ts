/** Tab for a page of the login notices. */
import { NoticeTabItemUI } from '../../../../gen/ui/ui/notice/NoticeTabItemUI';

const LABEL_SIZE = 26;

export class NoticeTabItem extends NoticeTabItemUI {
  setVarNameAndTitle(name: string, title: string) {
    this.name = this.$varName = name;
    this.btnTab.label = title;
  }

  set select(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }

  /** Sets the font size of the tab, or the default if `size` isn't above 0. */
  setLabelSize(size: number) {
    this.btnTab.labelSize = size > 0 ? size : LABEL_SIZE;
  }
}
