/** Tab with the name of a decoration type, such as portraits. */
import { CommonTagBtn2 } from '../../common/item/CommonTagBtn2';

export class PersonalityTab extends CommonTagBtn2 {
  override $varName = 'PersonalityTab';

  override setData(title: string) {
    this.setTitle(title);
  }
}
