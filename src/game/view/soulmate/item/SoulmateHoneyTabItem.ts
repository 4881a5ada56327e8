/** Tab for a chapter of a soulmate's story. Shows the player's stars, or how to unlock the chapter. */
import { eStars } from '../../../../core/defs/eStars';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { RPMgr } from '../../../../framework/RPMgr';
import { SoulmateHoneyTabItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateHoneyTabItemUI';
import type { SoulmateChapterRef } from '../../../../model/soulmate/config/SoulmateChapterRefMgr';
import { RPSoulmatePath } from '../../../../model/soulmate/RPSoulmatePath';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import { SoulmateUtil } from '../../../../model/soulmate/SoulmateUtil';

/**
 * Draws a chapter tab in three separate steps. `setData` only stores the chapter, `update` reads
 * it together with the player's record and draws the tab, and `setSelected` changes the highlight
 * alone. `setData` has to come first, since `update` takes the chapter apart without checking it.
 * The highest possible star count is the length of the chapter's stage list times `eStars.three`.
 */
export const fullStars = (chapterRefId: number) =>
  eStars.three * SoulmateUtil.getChapterStageTotalStars(chapterRefId).length;

export class SoulmateHoneyTabItem extends SoulmateHoneyTabItemUI {
  private chapter!: SoulmateChapterRef;

  setData(chapter: SoulmateChapterRef) {
    this.chapter = chapter;
  }

  update(isLocked: boolean, index: number, currentChapterId: number) {
    const { refId, soulmateRefId, targetIntimacy } = this.chapter;
    const record = SoulmateProxy.re.getSoulmateChapterInfo(soulmateRefId, refId);
    this.btnTab.label = StringUtil.format(Lang.p542, index + 1);
    this.boxLock.visible = isLocked;
    this.boxStar.visible = !isLocked;
    // A chapter can stay locked although the intimacy is high enough, so the label then gives
    // another message instead of the intimacy target. The text is also set for open chapters,
    // where `boxLock` hides it.
    this.lbLock.text = isCloseEnough(this.chapter) ? Lang.m220 : StringUtil.format(Lang.m219, targetIntimacy);
    this.lbStar.text = `${record?.starCount ?? 0}/${fullStars(refId)}`;
    // Marks the current chapter until it is passed. A missing record counts as not passed.
    this.imgCurrent.visible = !isLocked && refId === currentChapterId && !record?.getData()?.pass;
    // The badge path contains both ids, so it has to be bound again whenever the tab shows another
    // chapter.
    RPMgr.rebind(this.boxRp, RPSoulmatePath.soulmateSamsungTreasurePath(soulmateRefId, refId));
  }

  setSelected(isSelected: boolean) {
    this.btnTab.selected = isSelected;
    this.lbStar.color = isSelected ? '#fff3d6' : '#5a3a22';
  }
}

/** Returns true if the intimacy with the soulmate is high enough for the chapter. */
export const isCloseEnough = ({ soulmateRefId, targetIntimacy }: SoulmateChapterRef) =>
  (SoulmateProxy.re.getSoulmateInfo(soulmateRefId)?.soulmateIntimacyInfoVO.intimacy ?? 0) >= targetIntimacy;
