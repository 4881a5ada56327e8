/** Dialog that shows newly made furniture, and how much it adds to the prosperity (繁荣度) of the manor. */
import { Lang } from '../../../../core/text/Lang';
import { Image } from '../../../../engine';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { ItemRewardDialog, type RewardArgs } from '../../common/dialog/ItemRewardDialog';

type Made = readonly [items: ItemVO[], first: boolean, prosperity: number];

declare global {
  interface ScreenArgs {
    ManorRewardDialog: Made;
  }
}

/** Picture that is shown if the player didn't own this kind of furniture before. */
const FIRST = 'ui/manor/first.png';

export class ManorRewardDialog extends ItemRewardDialog {
  static override readonly NAME = 'ManorRewardDialog';

  private isFirst = false;

  /** Lets the usual reward dialog show the prosperity as a line below the items. */
  override dealArgs(args: Made | RewardArgs) {
    const [items, first, prosperity] = args;
    if (typeof first !== 'boolean') return super.dealArgs(args);
    this.isFirst = first;
    const common: RewardArgs = [items as ItemVO[], null, null, true, `${Lang.m209}+${prosperity}`];
    return super.dealArgs(common);
  }

  override onInitUI() {
    super.onInitUI();
    if (!this.isFirst) return;
    const mark = new Image(FIRST);
    mark.centerX = 0;
    this.view.box.addChild(mark.pos(0, 18));
  }
}
