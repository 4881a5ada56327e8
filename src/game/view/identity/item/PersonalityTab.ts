/** A tab in a list, which is no more than its name. */
import { CommonTagBtn2 } from '../../common/item/CommonTagBtn2';

export class PersonalityTab extends CommonTagBtn2 {
  override $varName = 'PersonalityTab';

  override setData(title: string) {
    this.setTitle(title);
  }
}
