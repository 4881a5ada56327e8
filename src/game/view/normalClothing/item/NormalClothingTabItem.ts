/** A tab of a clothing activity's dialogs. */
import { RPMgr } from '../../../../framework/RPMgr';
import { NormalClothingTabItemUI } from '../../../../gen/ui/ui/normalClothing/item/NormalClothingTabItemUI';

export interface Tab {
  name: string;
  /** The path of its badge, where it has one in the tree. */
  badge?: string;
  /** Or whether it has one now. */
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
