/** Dialog that shows which rewards the player can get, with a line of text above them. */
import { HtmlTextUtil } from '../../../../core/util/HtmlTextUtil';
import type { CellClass } from '../../../../core/util/listBinding';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { CommonRewardItemBox } from '../../item/item/CommonRewardItemBox';
import { ItemPreviewDialog, type Preview } from './ItemPreviewDialog';

interface RewardPreviewArgs {
  desc?: string;
  itemList: ItemVO[];
  /** True if the player gets the rewards twice. */
  double?: boolean;
  title?: string;
}

declare global {
  interface ScreenArgs {
    CommonRewardPreviewDialog: RewardPreviewArgs;
  }
}

export class CommonRewardPreviewDialog extends ItemPreviewDialog {
  static override readonly NAME: string = 'CommonRewardPreviewDialog';
  protected override readonly cellClass: CellClass<ItemVO> = CommonRewardItemBox;

  protected override preview(): Preview {
    const { desc, itemList, double, title } = this.getArgs<'CommonRewardPreviewDialog'>();
    const mark = double && HtmlTextUtil.color('×2', '#5a3a22');
    return { items: itemList, title, desc: [desc, mark].filter(Boolean).join(' ') };
  }
}
