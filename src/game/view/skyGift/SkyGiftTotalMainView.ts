/** Tasks of all kinds. */
import { eSkyGiftType } from '../../../core/defs/eSkyGiftType';
import { SkyGiftTotalrechargeMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftTotalrechargeMainViewUI';
import { SkyGiftBaseTotalMainView } from './SkyGiftBaseTotalMainView';

export class SkyGiftTotalMainView extends SkyGiftBaseTotalMainView<SkyGiftTotalrechargeMainViewUI> {
  static override readonly NAME: string = 'SkyGiftTotalMainView';
  protected override readonly type = eSkyGiftType.SkyGiftType5;

  override init() {
    this.setViewComponent(new SkyGiftTotalrechargeMainViewUI());
  }
}
