/** Tab in the logs of the guild war (商会争锋). */
import { InvestLogTabUI } from '../../../../gen/ui/ui/invest/item/InvestLogTabUI';

export class InvestLogTab extends InvestLogTabUI {
  override $varName = 'InvestLogTab';

  show(title: string, isSelected: boolean) {
    this.btnTab.label = title;
    this.btnTab.selected = isSelected;
  }
}
