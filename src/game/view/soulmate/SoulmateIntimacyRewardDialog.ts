/**
 * Dialog that lists a soulmate's intimacy levels and the reward for each level. The levels show how close this
 * character is to the player.
 */
import { SoulmateIntimacyLevelDialogUI } from '../../../gen/ui/ui/soulmate/view/SoulmateIntimacyLevelDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SoulmateIntimacyLevelRefMgr } from '../../../model/soulmate/config/SoulmateIntimacyLevelRefMgr';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { SoulmateIntimacyRewardItem } from './view/item/SoulmateIntimacyRewardItem';

declare global {
  interface ScreenArgs {
    SoulmateIntimacyRewardDialog: number;
  }
}

export class SoulmateIntimacyRewardDialog extends BaseMediator<SoulmateIntimacyLevelDialogUI> {
  static override readonly NAME = 'SoulmateIntimacyRewardDialog';
  override readonly layout = SoulmateIntimacyLevelDialogUI;

  override onInitUI() {
    this.onReopen();
  }

  override onReopen() {
    const { level = 0, intimacy = 0 } =
      SoulmateProxy.re.getSoulmateInfo(this.getArgs<'SoulmateIntimacyRewardDialog'>())?.soulmateIntimacyInfoVO ?? {};
    const { listReward } = this.view;
    // Leaves out the first level, because every soulmate begins with it.
    const rows = SoulmateIntimacyLevelRefMgr.it.getAllRefs().slice(1);
    listReward.itemRender = SoulmateIntimacyRewardItem;
    listReward.renderHandler = (item: SoulmateIntimacyRewardItem, index: number) =>
      item.setData(rows[index], rows[index].refId > level + 1, intimacy);
    listReward.array = rows;
  }
}
