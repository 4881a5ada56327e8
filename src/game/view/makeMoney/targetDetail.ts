/** Shows a goal in the dialogs for income goals (赚钱目标) and for other goals (总目标): its text, progress and reward. */
import { GameUtil } from '../../../core/util/GameUtil';
import { MathUtil } from '../../../core/util/MathUtil';
import type { TargetDetailUI } from '../../../gen/ui/ui/makeMoney/TargetDetailUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { listGoods } from '../item/item/listGoods';

type Detail = Pick<TargetDetailUI, 'lbDesc' | 'lbGain' | 'bar' | 'lbProgress' | 'listReward'>;

interface Target {
  desc: string;
  rewardDesc: string;
  reward: string;
}

/** Shows a goal with its progress and its reward. `unit` follows both numbers of the progress, as in "600每分/800每分". */
export function showTarget(
  view: Detail,
  { desc, rewardDesc, reward }: Target,
  progress: number,
  need: number,
  unit = '',
) {
  const { lbDesc, lbGain, bar, lbProgress, listReward } = view;
  const items = ItemUtils.design2itemList(reward);
  lbDesc.text = desc;
  lbGain.text = rewardDesc;
  bar.value = Math.min(1, progress / need);
  lbProgress.text = [progress, need].map((value) => MathUtil.brief(value) + unit).join('/');
  listGoods(listReward, items);
  GameUtil.setListItemMiddle(listReward, items.length);
}
