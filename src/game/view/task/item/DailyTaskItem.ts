/** List entry for a daily task, with a progress bar. */
import { eItem } from '../../../../core/defs/eItem';
import { TaskItem } from './TaskItem';

export class DailyTaskItem extends TaskItem {
  protected override readonly point = eItem.DAILY_POINT;

  protected override showProgress(progress: number, count: number) {
    this.lbProgress.text = `${progress}/${count}`;
    this.bar.value = progress / count;
  }
}
