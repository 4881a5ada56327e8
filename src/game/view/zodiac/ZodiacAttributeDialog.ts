/**
 * Dialog with the bonuses from the zodiac (生肖守护), a set of skill trees that strengthen talents (staff members). Each
 * country's talents have their own bonuses.
 */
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
