/** Dialog that shows how much the zodiac (生肖守护) strengthens the talents (staff members) of each country. */
import { GameUtil } from '../../../core/util/GameUtil';
import { ZodiacAttributeDialogUI } from '../../../gen/ui/ui/zodiac/ZodiacAttributeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ZodiacAttributeItem1 } from './item/ZodiacAttributeItem1';

const COUNTRIES = [1, 2, 3, 4];

export class ZodiacAttributeDialog extends BaseMediator<ZodiacAttributeDialogUI> {
  static override readonly NAME = 'ZodiacAttributeDialog';
  override readonly layout = ZodiacAttributeDialogUI;

  override onInitUI() {
    this.onReopen();
  }

  override onReopen() {
    const { listCountry } = this.view;
    GameUtil.setList(listCountry, COUNTRIES, ZodiacAttributeItem1);
  }
}
