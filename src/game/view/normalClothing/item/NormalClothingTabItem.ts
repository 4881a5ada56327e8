/** Tab with a label and a badge, which the dialogs of several activities use. */
import { RPMgr } from '../../../../framework/RPMgr';
import { NormalClothingTabItemUI } from '../../../../gen/ui/ui/normalClothing/item/NormalClothingTabItemUI';

export interface Tab {
  name: string;
  /** Path that identifies the tab's badge in `RPMgr`. */
  badge?: string;
  /** True if the tab shows a badge now. Only used if `badge` is missing. */
  hasNews?: boolean;
}

export class NormalClothingTabItem extends NormalClothingTabItemUI {
  override $varName = 'NormalClothingTabItem';

  setData({ name, badge, hasNews = false }: Tab) {
    this.btnTab.label = name;
    if (badge) RPMgr.setNode(this, badge);
    else RPMgr.setIcon(hasNews, this);
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
