/** Button that opens this week's or last week's leaderboard of the guild war (商会争锋). */
import { InvestRankWeekUI } from '../../../../gen/ui/ui/invest/item/InvestRankWeekUI';

export class InvestRankWeek extends InvestRankWeekUI {
  override $varName = 'InvestRankWeek';

  /** Shows the name of the leaderboard. A backslash and an "n" in it stand for a line break. */
  show(name: string, isSelected: boolean) {
    this.lblName.text = name.replace('\\n', '\n');
    this.lblName.color = isSelected ? '#fff3d6' : '#5a3a22';
    this.imgBg.skin = `ui/rank/phb_fy0${isSelected ? 2 : 1}.png`;
  }
}
