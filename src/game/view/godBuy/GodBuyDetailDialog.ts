/** Dialog that previews a god whom the player can buy (恭请财神), at the highest grade and level. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Label, Node } from '../../../engine';
import { GodBuyDetailDialogUI } from '../../../gen/ui/ui/godBuy/GodBuyDetailDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { TempleUtils } from '../../../model/temple/TempleUtils';
import { showStatue } from '../temple/item/showStatue';

/**
 * Finds the god by the id passed as the dialog's argument, reads its highest level and stage from
 * the config tables, and derives the title, statue, bonuses and temple parts from them. Everything
 * is filled once in `onInitUI`, which hands the level on to `showParts`. The declaration here
 * gives `getArgs` the type of the argument.
 */
declare global {
  interface ScreenArgs {
    /** Id of the god. */
    GodBuyDetailDialog: number;
  }
}

export class GodBuyDetailDialog extends BaseMediator<GodBuyDetailDialogUI> {
  static override readonly NAME = 'GodBuyDetailDialog';
  override readonly layout = GodBuyDetailDialogUI;

  override onInitUI() {
    const { view } = this;
    const { it: tables } = TempleRefMgr;
    const god = tables.getRef(this.getArgs<'GodBuyDetailDialog'>());
    // An id without a row closes the dialog before the code below reads the god.
    if (!god) return this.destroy();
    const { refId } = god;
    const [level, stage] = [tables.getMaxLv(refId), tables.getMaxStage(refId)];
    const grade = tables.getStageRef(refId, stage);
    const skills = tables.getSkillRefs(refId);
    view.lbTitle.text = god.name;
    view.viewTitle.update(god, true, stage, level);
    view.imgSkill.skin = `ui/skill/${skills[0]?.icon}.png`;
    view.imgSkill.clickHandler = () => ViewMgr.it.pushByName('GodBuySkillPreDialog', refId);
    // The number of skill rows serves as the level, so a god with 5 rows shows "LV.5".
    view.lbSkill.text = `LV.${skills.length}`;
    // Without a row for the stage, the text still shows the level, and the statue is skipped.
    view.lbStage.text = (grade?.name ?? '') + StringUtil.format(Lang.p37, level);
    if (grade) showStatue(view, grade);
    const gifts = TempleUtils.allPropDesc(refId, level, stage, false);
    // The handler is set before the array, so that it is in place when the list draws its rows.
    view.listGift.renderHandler = (cell: Node, index: number) => {
      const [name, value] = gifts[index];
      (cell.findByName<Label>('lbGift') as Label).text = `${name}：${value}`;
    };
    view.listGift.array = gifts;
    this.showParts(refId, level);
  }

  private showParts(god: number, level: number) {
    const { imgItem1, imgItem2, imgItem3, imgItem4, imgItem5, imgItem6 } = this.view;
    const images = [imgItem1, imgItem2, imgItem3, imgItem4, imgItem5, imgItem6];
    for (const { refId, pic, lockPic } of TempleRefMgr.it.getPartRefs()) {
      // The second number of `getprogNum` is the level from which the part counts as built. If it
      // is 10, level 10 already shows `pic`, and level 9 shows `lockPic`.
      const isBuilt = level >= TempleRefMgr.it.getprogNum(god, refId)[1];
      // Part ids start at 1 and the array at 0, so part 1 uses `imgItem1`. An id outside 1 to 6
      // would find no image and throw.
      images[refId - 1].skin = `ui/temple/${isBuilt ? pic : lockPic}.png`;
    }
  }
}
