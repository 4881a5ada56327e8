/** A daily task, with a bar that fills. */
import { eItem } from '../../../../core/defs/eItem';
import { TaskItem } from './TaskItem';

export class DailyTaskItem extends TaskItem {
  protected override readonly point = eItem.DAILY_POINT;

  protected override showProgress(progress: number, count: number) {
    this.lbProgress.text = `${progress}/${count}`;
    this.bar.value = progress / count;
  }
}
