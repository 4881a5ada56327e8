/** Chooses this week's board or the last one's. */
import { InvestRankWeekUI } from '../../../../gen/ui/ui/invest/item/InvestRankWeekUI';

export class InvestRankWeek extends InvestRankWeekUI {
  override $varName = 'InvestRankWeek';

  /** The texts have their line break written out. */
  show(name: string, isSelected: boolean) {
    this.lblName.text = name.replace('\\n', '\n');
    this.lblName.color = isSelected ? '#fff3d6' : '#5a3a22';
    this.imgBg.skin = `ui/rank/phb_fy0${isSelected ? 2 : 1}.png`;
  }
}
