/** Tab page with the bonuses and the skill of a suit, and with the total score of all the player's suits. */
import type { ClothingSuitRef } from '../../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { SuitSubAttrUI } from '../../../../gen/ui/ui/dress/sub/SuitSubAttrUI';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { DressSuitUtil } from '../../../../model/dress/DressSuitUtil';
import { SuitProxy } from '../../../../model/dress/SuitProxy';
import { linesOf, showLines, skillText } from './suitTexts';

/**
 * Keeps no state of its own: `update` reads the scores, level and step again on every call, so it
 * has to be called again after any of them changes.
 */
export class SuitSubAttr extends SuitSubAttrUI {
  override $varName = 'SuitSubAttr';

  update({ refId, clothingSuitShowBuff, tip }: ClothingSuitRef) {
    const { level, stage } = SuitProxy.re.getInfo(refId);
    // These two scores don't depend on the suit shown. The total is their sum, formatted only
    // after adding so that rounding doesn't build up.
    const [suits, stages] = [DressProxy.re.getDreamScore(), DressProxy.re.getDreamStageScore()];
    this.lbTotal.text = MathUtil.brief(suits + stages);
    this.lbSuit.text = MathUtil.brief(suits);
    this.lbStage.text = MathUtil.brief(stages);
    showLines(this.listPart, linesOf(DressSuitUtil.getPartsProp(refId)));
    showLines(this.listActive, linesOf(DressSuitUtil.getActiveProp(refId)));
    // Only this list depends on the level and step. The two lists above need just the suit's ID.
    showLines(this.listSuit, linesOf(DressSuitUtil.getSuitProp(refId, level, stage)));
    this.lbShow.text = `${Lang.w207}+${clothingSuitShowBuff}%`;
    this.txtSkill.html = skillText(refId, stage);
    // A suit without skill text also loses the icon and heading of the skill, so no empty section
    // remains.
    this.imgSkill.visible = this.lbSkill.visible = !!this.txtSkill.html;
    this.txtTip.html = tip;
  }
}
