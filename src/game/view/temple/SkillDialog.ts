/**
 * Dialog with the skill of a god in the temple (五路财神): how much the skill increases the income of shops at each grade
 * (品) of the god.
 */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Label, Node, RichText } from '../../../engine';
import { SkillDialogUI } from '../../../gen/ui/ui/temple/SkillDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TempleProxy } from '../../../model/temple/TempleProxy';
import { type TempleRef, TempleRefMgr, type TempleSkillRef } from '../../../model/temple/TempleRefMgr';
import { skillText } from './skillText';

const GREEN = '#57a74f';
const PALE = '#8a6a4a';

declare global {
  interface ScreenArgs {
    /** God who has the skill. */
    SkillDialog: TempleRef;
  }
}

export class SkillDialog extends BaseMediator<SkillDialogUI> {
  static override readonly NAME = 'SkillDialog';
  override readonly layout = SkillDialogUI;

  override onInitUI() {
    const { view } = this;
    const god = this.getArgs<'SkillDialog'>();
    const { unlock = false, stage = 1 } = TempleProxy.re.getInfo(god.refId) ?? {};
    const rows = TempleRefMgr.it.getSkillRefs(god.refId);
    const own = rows.find(({ godStage }) => godStage === stage);
    view.viewSkill.update(god, unlock, stage, false);
    view.lbName.text = god.name;
    view.lbEffect.html = unlock && own ? skillText(own, '#8a6a4a', GREEN, PALE) : Lang.w189;
    view.listSkill.renderHandler = (cell: Node, index: number) =>
      this.drawRow(cell, rows[index], god, unlock ? stage : 0);
    view.listSkill.array = rows;
    view.listSkill.scrollTo(stage - 1);
  }

  /** `stage` is the god's current grade, or 0 if the player hasn't summoned the god yet. */
  private drawRow(cell: Node, row: TempleSkillRef, god: TempleRef, stage: number) {
    const isCurrent = stage === row.godStage;
    const isReached = stage >= row.godStage;
    const label = (name: string) => cell.findByName<Label>(name) as Label;
    label('lbTitle').text = `${row.name}LV.${row.level}`;
    label('lbCurrent').visible = isCurrent;
    const effect = skillText(row, isCurrent ? GREEN : PALE, isReached ? GREEN : PALE);
    (cell.findByName<RichText>('lbEffect') as RichText).html = Lang.w183 + effect;
    const grade = TempleRefMgr.it.getStageRef(god.refId, row.godStage)?.name;
    label('lbCondition').text = StringUtil.format(Lang.w186, god.name, grade);
    (cell.findByName('imgMask') as Node).visible = !isReached;
  }
}
