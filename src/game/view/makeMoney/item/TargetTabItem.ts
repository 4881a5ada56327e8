/** A target as a tab: ticked off once its reward is taken, with a badge while that waits. */
import { RPMgr } from '../../../../framework/RPMgr';
import { TargetTabItemUI } from '../../../../gen/ui/ui/makeMoney/item/TargetTabItemUI';

export interface TargetTab {
  title: string;
  isDone: boolean;
  hasNews: boolean;
}

export class TargetTabItem extends TargetTabItemUI {
  override $varName = 'TargetTabItem';

  setData({ title, isDone, hasNews }: TargetTab) {
    this.btnTab.label = title;
    this.imgDone.visible = isDone;
    RPMgr.setIcon(hasNews, this);
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
