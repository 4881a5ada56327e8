/**
 * Dialog that presents a god whom the player has just bought. It shows the god's skill, and a button opens the temple.
 */
import { NodeEvent } from '../../../engine';
import { GodBuyTipUI } from '../../../gen/ui/ui/godBuy/GodBuyTipUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { TempleProxy } from '../../../model/temple/TempleProxy';
import { type TempleRef, TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { showStatue } from '../temple/item/showStatue';
import { skillText } from '../temple/skillText';

/**
 * Receives the complete temple row of a god, looks up the stage that the player has reached with
 * it, and shows the skill and statue of that stage. The button passes the same row on to
 * `TempleMain`.
 */
const [WORDS, VALUE] = ['#5a3a22', '#2f7d3b'];

declare global {
  interface ScreenArgs {
    GodBuyTip: TempleRef;
  }
}

export class GodBuyTip extends BaseMediator<GodBuyTipUI> {
  static override readonly NAME = 'GodBuyTip';
  override readonly layout = GodBuyTipUI;

  override onInitUI() {
    const { view } = this;
    const { it: tables } = TempleRefMgr;
    const god = this.getArgs<'GodBuyTip'>();
    // Falls back to the first stage if the proxy has no data for this god.
    const stage = TempleProxy.re.getInfo(god.refId)?.stage ?? 1;
    const grade = tables.getStageRef(god.refId, stage);
    const skill = tables.getSkillRefs(god.refId).find(({ godStage }) => godStage === stage);
    view.lbName.text = `${god.name}已请进五路财神庙`;
    // Uses `html` because `skillText` gets separate colours for words and values. A stage without
    // a skill row leaves the line empty.
    view.lbSkill.html = skill ? `${skill.name}　${skillText(skill, WORDS, VALUE)}` : '';
    if (grade) showStatue(view, grade);
    view.btnGo.on(NodeEvent.Tap, this, () => {
      this.destroy();
      ViewMgr.it.pushByName('TempleMain', god);
    });
  }
}
