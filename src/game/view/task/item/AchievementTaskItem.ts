/** List entry for an achievement. Its numbers can be large, so they are shortened. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { eItem } from '../../../../core/defs/eItem';
import { MathUtil } from '../../../../core/util/MathUtil';
import { TaskItem } from './TaskItem';

export class AchievementTaskItem extends TaskItem {
  protected override readonly point = eItem.ACHIEVEMENT_POINT;

  protected override showProgress(progress: number, count: number) {
    this.lbProgress.text = `(${MathUtil.brief(progress)}/${MathUtil.brief(count)})`;
    this.lbProgress.color = progress < count ? ColorConsts.RED : '#3c8a4a';
    this.bar.visible = false;
  }
}
