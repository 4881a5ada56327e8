/**
 * Dialog with the result of reading the stars for a guest in the observatory (观星): the rewards of outfit contests there
 * change, for example by 5 %.
 */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { AstrologyGetBuffUI } from '../../../gen/ui/ui/observatory/AstrologyGetBuffUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

declare global {
  interface ScreenArgs {
    /** Change in the stars that the player gets for passing a stage, in ten-thousandths: -500 is 5 % fewer stars. */
    AstrologyGetBuff: number;
  }
}

const PER_CENT = 100;

export class AstrologyGetBuff extends BaseMediator<AstrologyGetBuffUI> {
  static override readonly NAME = 'AstrologyGetBuff';
  override readonly layout = AstrologyGetBuffUI;

  override onInitUI() {
    const { imgIcon, imgTitle, lbDesc } = this.view;
    const addition = this.getArgs<'AstrologyGetBuff'>();
    if (!addition) return;
    const isBetter = addition > 0;
    imgIcon.skin = isBetter
      ? 'ui/observatoryAstrology/gxl_bufficom_01.png'
      : 'ui/observatoryAstrology/gxl_bufficom_02.png';
    imgTitle.skin = isBetter
      ? 'ui/observatoryAstrology/gxl_bufftitle_02.png'
      : 'ui/observatoryAstrology/gxl_bufftitle_01.png';
    lbDesc.text = StringUtil.format(Lang.m105, `${isBetter ? '+' : ''}${addition / PER_CENT}`);
  }
}
