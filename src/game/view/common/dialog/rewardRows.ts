/** How the reward dialogs lay out their items: four to a row, as high as four and a half rows at most. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { type List, reportLater, Skeleton } from '../../../../engine';
import { GlobalRes } from '../../../../runtime/assets/GlobalRes';

const PER_ROW = 4;
const CELL = 128;
const MOST_ROWS = 4.5;
const RATE = 1.2;

/** Makes a list as wide and as high as so many items; gives what that is more than one row. */
export function fitRows(list: List, count: number): number {
  GameUtil.setListItemMiddle(list, count, PER_ROW);
  const rows = Math.ceil(count / PER_ROW);
  const shown = rows > PER_ROW ? MOST_ROWS : Math.max(rows, 1);
  const more = (list.spaceY + CELL) * (shown - 1);
  list.height = CELL + more;
  return more;
}

/** Runs once the shared reward animation is there, with a figure that plays it once; without one where it can't be had. */
export function withRewardAnimation(show: (animation: Skeleton | null) => void) {
  GlobalRes.it
    .getAniComplete('rewardAni')
    .then((template) => {
      const animation = template && new Skeleton(template);
      if (animation) {
        // A tap on its rays closes the dialog, as one beside them does.
        animation.mouseEnabled = false;
        animation.play(0, false, RATE);
      }
      show(animation);
    })
    .catch(reportLater);
}
