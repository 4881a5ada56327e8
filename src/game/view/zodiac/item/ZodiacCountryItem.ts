/**
 * List entry for the zodiac board (skill tree) of one country. Shows how many points of the board are fully upgraded.
 */
import { ColorConsts } from '../../../../core/defs/Colors';
import { HtmlUtil } from '../../../../core/util/HtmlUtil';
import { eRpSkinType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { ZodiacCountryItemUI } from '../../../../gen/ui/ui/zodiac/item/ZodiacCountryItemUI';
import { RPTalentPath } from '../../../../model/talent/RPTalentPath';
import type { ZodiacVO } from '../../../../model/zodiac/ZodiacVO';

/**
 * Draws a country's board entry from the board's data and a selection flag. It keeps no state of
 * its own, so the list has to call `setData` again whenever the progress or the selection changes.
 */
export class ZodiacCountryItem extends ZodiacCountryItemUI {
  override $varName = 'ZodiacCountryItem';

  setData({ zodiacId, country, isComplete, progress }: ZodiacVO, isSelected: boolean) {
    const { count, total } = progress;
    this.imgIcon.skin = `ui/zodiac/jwtq_btn_0${country}.png`;
    this.imgSelect.visible = isSelected;
    this.imgComplete.visible = isComplete;
    // With 3 of 9 points done this reads 3/9, the 3 in red. At 9 of 9 the text is empty and the
    // completion picture stands in for it.
    this.lbProgress.html = count < total ? `${HtmlUtil.color(String(count), ColorConsts.RED8)}/${total}` : '';
    // Repeated at each call, since a reused entry may now stand for another board.
    RPMgr.rebind(this, RPTalentPath.zodiacCountryPath(zodiacId, country), { skinType: eRpSkinType.upType });
  }
}
