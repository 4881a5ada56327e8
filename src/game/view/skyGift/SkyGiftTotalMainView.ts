/** Tab page of the sky gift, a timed activity: rewards for various tasks, such as hiring workers. */
import { eSkyGiftType } from '../../../core/defs/eSkyGiftType';
import { SkyGiftTotalrechargeMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftTotalrechargeMainViewUI';
import { SkyGiftBaseTotalMainView } from './SkyGiftBaseTotalMainView';

export class SkyGiftTotalMainView extends SkyGiftBaseTotalMainView<SkyGiftTotalrechargeMainViewUI> {
  static override readonly NAME: string = 'SkyGiftTotalMainView';
  override readonly layout = SkyGiftTotalrechargeMainViewUI;
  protected override readonly type = eSkyGiftType.SkyGiftType5;
}
