/**
 * Dialog about the skill of a god whom players can buy for the temple with real money (恭请财神). Shows how much the skill
 * increases the income of the player's shops at each grade (品) of the god.
 */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Label, Node, RichText } from '../../../engine';
import { SkillDialogUI } from '../../../gen/ui/ui/temple/SkillDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { skillText } from './skillText';

const GREEN = '#57a74f';
const PALE = '#8a6a4a';

declare global {
  interface ScreenArgs {
    /** ID of the god. */
    GodBuySkillPreDialog: number;
  }
}

export class GodBuySkillPreDialog extends BaseMediator<SkillDialogUI> {
  static override readonly NAME = 'GodBuySkillPreDialog';
  override readonly layout = SkillDialogUI;

  override onInitUI() {
    const { view } = this;
    const { it: tables } = TempleRefMgr;
    const god = tables.getRef(this.getArgs<'GodBuySkillPreDialog'>());
    if (!god) return;
    const top = tables.getMaxStage(god.refId);
    const rows = tables.getSkillRefs(god.refId);
    const highest = rows.find(({ godStage }) => godStage === top);
    view.viewSkill.update(god, true, top, false);
    view.lbName.text = god.name;
    view.lbEffect.html = highest ? skillText(highest, PALE, GREEN) : '';
    view.listSkill.renderHandler = (cell: Node, index: number) => {
      const row = rows[index];
      const isTop = row.godStage === top;
      const label = (name: string) => cell.findByName<Label>(name) as Label;
      label('lbTitle').text = `${row.name}LV.${row.level}`;
      label('lbCurrent').text = Lang.w257;
      label('lbCurrent').visible = isTop;
      (cell.findByName<RichText>('lbEffect') as RichText).html =
        Lang.w183 + skillText(row, isTop ? GREEN : PALE, GREEN);
      label('lbCondition').text = StringUtil.format(
        Lang.w186,
        god.name,
        tables.getStageRef(god.refId, row.godStage)?.name,
      );
      (cell.findByName('imgMask') as Node).visible = false;
    };
    view.listSkill.array = rows;
    view.listSkill.scrollTo(top - 1);
  }
}
