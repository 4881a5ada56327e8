/** Dialog that lists the levels of a shop's lucky cat, with the income and the rewards that each level gives. */
import { LuckyCatRewardUI } from '../../../gen/ui/ui/luckyCat/LuckyCatRewardUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { LuckyCatRefMgr } from '../../../model/building/config/LuckyCatRefMgr';
import { LuckyCatProxy } from '../../../model/building/LuckyCatProxy';
import { LuckyCatRewardItem } from './item/LuckyCatRewardItem';

declare global {
  interface ScreenArgs {
    LuckyCatReward: number;
  }
}

export class LuckyCatReward extends BaseMediator<LuckyCatRewardUI> {
  static override readonly NAME = 'LuckyCatReward';
  override readonly layout = LuckyCatRewardUI;

  override onInitUI() {
    const buildingRefId = this.getArgs<'LuckyCatReward'>();
    const { list } = this.view;
    const rows = LuckyCatRefMgr.it.getCatLevelRefs();
    list.itemRender = LuckyCatRewardItem;
    list.renderHandler = (cell: LuckyCatRewardItem, index: number) => {
      cell.dataSource = rows[index];
      cell.update(buildingRefId, index === rows.length - 1);
    };
    list.array = rows;
    // Scrolls to the level that the cat reaches next.
    list.scrollTo(Math.min(rows.length - 1, LuckyCatProxy.re.getLuckyCatVO(buildingRefId)?.catLevel ?? 0));
  }
}
