/** A tab of the war's logs. */
import { InvestLogTabUI } from '../../../../gen/ui/ui/invest/item/InvestLogTabUI';

export class InvestLogTab extends InvestLogTabUI {
  override $varName = 'InvestLogTab';

  show(title: string, isSelected: boolean) {
    this.btnTab.label = title;
    this.btnTab.selected = isSelected;
  }
}
