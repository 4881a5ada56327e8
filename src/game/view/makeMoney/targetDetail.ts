/** What both kinds of money targets show of the chosen one: what it asks for, how far she is, what it brings. */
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

/** The unit follows each of the numbers. */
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
