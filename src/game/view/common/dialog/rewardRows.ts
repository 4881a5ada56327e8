/** Layout and animation of the reward dialogs. They show four items in a row, and scroll if there are too many rows. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { type List, reportLater, Skeleton } from '../../../../engine';
import { GlobalRes } from '../../../../runtime/assets/GlobalRes';

const PER_ROW = 4;
const CELL = 128;
const MOST_ROWS = 4.5;
const RATE = 1.2;

/** Fits the size of a list to its number of items. Returns how much higher it is than a list with one row. */
export function fitRows(list: List, count: number): number {
  GameUtil.setListItemMiddle(list, count, PER_ROW);
  const rows = Math.ceil(count / PER_ROW);
  const shown = rows > PER_ROW ? MOST_ROWS : Math.max(rows, 1);
  const more = (list.spaceY + CELL) * (shown - 1);
  list.height = CELL + more;
  return more;
}

/** Loads the shared reward animation, starts it, and passes it to `show`. Passes null if it can't be loaded. */
export function withRewardAnimation(show: (animation: Skeleton | null) => void) {
  GlobalRes.it
    .getAniComplete('rewardAni')
    .then((template) => {
      const animation = template && new Skeleton(template);
      if (animation) {
        // Taps on the animation must reach the background, which closes the dialog.
        animation.mouseEnabled = false;
        animation.play(0, false, RATE);
      }
      show(animation);
    })
    .catch(reportLater);
}
