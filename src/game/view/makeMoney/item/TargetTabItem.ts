/** Tab of a goal, with a badge while its reward can be claimed, and a check mark afterwards. */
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
