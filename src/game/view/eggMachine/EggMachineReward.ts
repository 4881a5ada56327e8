/** Dialog that lists all prizes that players can draw from the egg machine: first prizes, second prizes, and so on. */
import { EggPreviewRewardUI } from '../../../gen/ui/ui/eggMachine/EggPreviewRewardUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { EggMachineRewardRef } from '../../../model/eggMachine/EggMachineProxy';
import { EggMachineRewardItem } from './item/EggMachineRewardItem';

/**
 * Sorts the prizes that the caller passes in into groups with the same showType, and shows one
 * list entry per group. Entries differ in height, which the entry class works out from the size of
 * the group.
 */
declare global {
  interface ScreenArgs {
    EggMachineReward: readonly EggMachineRewardRef[];
  }
}

export class EggMachineReward extends BaseMediator<EggPreviewRewardUI> {
  static override readonly NAME = 'EggMachineReward';
  override readonly layout = EggPreviewRewardUI;

  override onInitUI() {
    const { list } = this.view;
    const prizes = this.getArgs<'EggMachineReward'>() ?? [];
    // Show types 2, 1, 2 become the grades 1 and 2, with groups of one and two prizes. Without
    // prizes the list is empty.
    const grades = [...new Set(prizes.map(({ showType }) => showType))].sort((a, b) => a - b);
    const groups = grades.map((grade) => prizes.filter(({ showType }) => showType === grade));
    list.itemRender = EggMachineRewardItem;
    list.enableAutoCellSize((group: readonly EggMachineRewardRef[]) => EggMachineRewardItem.heightOf(group.length));
    list.renderHandler = (cell: EggMachineRewardItem, index: number) => cell.setData(groups[index]);
    // Assigned last, when the entry class, the height and the handler are set.
    list.array = groups;
  }
}
