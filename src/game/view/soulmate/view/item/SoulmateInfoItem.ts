/** Panel with a soulmate's name and the progress to the next intimacy level. */
import { MathUtil } from '../../../../../core/util/MathUtil';
import { SoulmateInfoItemUI } from '../../../../../gen/ui/ui/soulmate/view/item/SoulmateInfoItemUI';

export class SoulmateInfoItem extends SoulmateInfoItemUI {
  override $varName = 'SoulmateInfoItem';

  setLbName(text: string) {
    this.lbName.text = text;
  }

  setLbTitle(text: string) {
    this.lbTitle.text = text;
  }

  /** Shows `value` and `max` as "5/10". At the highest level, shows only `value`, because there is no next level. */
  setLbProgress(value: number, max: number) {
    this.lblValue.text = MathUtil.brief(value);
    this.lblMax.text = value < max ? `/${MathUtil.brief(max)}` : '';
  }

  setProgress(value: number, max: number, tween: boolean) {
    this.viewIntimacy.update(value / max, tween);
    this.prog.value = Math.min(1, value / max);
  }
}
