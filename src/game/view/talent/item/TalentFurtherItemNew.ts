/** List entry that compares a value before and after an upgrade. */
import { TalentFurtherItemNewUI } from '../../../../gen/ui/ui/talent/item/TalentFurtherItemNewUI';
import type { CurrShowVO } from '../../../../model/talent/CurrShowVO';

export class TalentFurtherItemNew extends TalentFurtherItemNewUI {
  setData2({ name, countOne, countTwo }: CurrShowVO) {
    this.lbDesc.text = name;
    this.lbOld.text = countOne;
    this.lbNew.text = countTwo;
  }
}
