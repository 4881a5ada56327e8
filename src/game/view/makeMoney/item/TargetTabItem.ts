/**
 * Tab for a goal, such as a certain income. It shows a badge while the reward can be claimed, and a check mark once the
 * reward has been claimed.
 */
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
