/** Tab page of the sky gift, a timed activity, with rewards for the sum of all payments. */
import { eSkyGiftType } from '../../../core/defs/eSkyGiftType';
import { SkyGiftTotalrechargeMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftTotalrechargeMainViewUI';
import { SkyGiftBaseTotalMainView } from './SkyGiftBaseTotalMainView';

export class SkyGiftTotalRechargeMainView extends SkyGiftBaseTotalMainView<SkyGiftTotalrechargeMainViewUI> {
  static override readonly NAME: string = 'SkyGiftTotalRechargeMainView';
  override readonly layout = SkyGiftTotalrechargeMainViewUI;
  protected override readonly type = eSkyGiftType.SkyGiftType6;
}
