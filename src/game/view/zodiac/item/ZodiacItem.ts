/** List entry for a zodiac sign. Shows how many of the sign's boards (skill trees) are fully upgraded. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { HtmlUtil } from '../../../../core/util/HtmlUtil';
import { NodeEvent } from '../../../../engine';
import { eRpSkinType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { ZodiacItemUI } from '../../../../gen/ui/ui/zodiac/item/ZodiacItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { RPTalentPath } from '../../../../model/talent/RPTalentPath';
import { ZodiacMgr, type ZodiacRef } from '../../../../model/zodiac/ZodiacMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Draws a sign when its row is assigned, and takes the selection separately through `setSelect`,
 * because the list knows which entry is selected. The stored row also serves the tap handler,
 * which explains how to unlock a locked sign. Selecting an unlocked one is left to the screen that
 * owns the list.
 */
const BOARDS = 4;
const PALACE = 1;
const LOWERED = 25;

export class ZodiacItem extends ZodiacItemUI {
  override $varName = 'ZodiacItem';
  private row: ZodiacRef | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, () => {
      // The text is empty for an unlocked sign, and `row` is null before data arrives; neither
      // shows a tip.
      const text = this.row && ZodiacMgr.it.getZodiacUnLockTips(this.row.refId);
      if (text) UIHelper.showTips(text);
    });
  }

  override get dataSource(): ZodiacRef | null {
    return this.row;
  }

  override set dataSource(row: ZodiacRef | null) {
    this.row = row;
    // Null just clears the row, and the entry keeps its last pictures and texts.
    if (!row) return;
    const { refId, name, icon, type } = row;
    // Shows the part before the dot, or the whole name if it has none.
    this.lbName.text = name.split('·')[0];
    this.imgIcon.skin = PathUtil.getZodiacIcon(icon);
    this.imgLabel.skin = `ui/zodiac/jwtq_txt_${type === PALACE ? 'gong' : 'sheng'}.png`;
    const count = ZodiacMgr.it.getZodiacCompleteCount(refId);
    // Three finished boards give 3/4 with a red 3; from four on, a green text replaces the
    // numbers.
    this.lbProgress.html =
      count < BOARDS
        ? `${HtmlUtil.color(String(count), ColorConsts.RED8)}/${BOARDS}`
        : HtmlUtil.color(Lang.kk9, ColorConsts.GREEN10);
    // Worked out again at each assignment, so an entry loses its grey look when the list is
    // refreshed after the unlock.
    this.gray = !!ZodiacMgr.it.getZodiacUnLockTips(refId);
    const path = RPTalentPath.zodiacItemPath(refId);
    RPMgr.rebind(this, path, { skinType: eRpSkinType.upType }, { right: 0, top: 100 });
  }

  setSelect(flag: boolean) {
    this.imgBg.skin = `ui/zodiac/jwtq_img_0${flag ? 1 : 2}.png`;
    this.boxSign.y = flag ? LOWERED : 0;
  }
}
