/** Tab on the leaderboards of income from stalls (摆摊), for this week or last week. Its text has two lines. */
import { StallRankTab2UI } from '../../../../gen/ui/ui/stall/item/StallRankTab2UI';

export class StallRankTab2 extends StallRankTab2UI {
  setData(label: string) {
    this.lbTab.text = label.replace('\\n', '\n');
  }

  select(isSelected: boolean) {
    this.imgTab.skin = isSelected ? 'ui/common/panel_red.png' : 'ui/common/row.png';
    this.lbTab.color = isSelected ? '#fff3d6' : '#5a3a22';
  }
}
