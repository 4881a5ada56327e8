/** Dialog with the bonuses that talents (staff members) and shops get from the player's clothes and suits. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { RichText } from '../../../engine';
import { SuitPropDialogUI } from '../../../gen/ui/ui/dress/SuitPropDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingRefMgr } from '../../../model/building/config/BuildingRefMgr';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressSuitUtil } from '../../../model/dress/DressSuitUtil';
import { linesOf, showLines } from './sub/suitTexts';

/** Height of a line of text. */
const LINE = 40;
/** Space above and below the dividing line. */
const GAP = 16;
/** Space at the lower edge, where the dialog says how many suits the player owns. */
const BELOW = 110;

export class SuitPropDialog extends BaseMediator<SuitPropDialogUI> {
  static override readonly NAME = 'SuitPropDialog';
  override readonly layout = SuitPropDialogUI;

  override onInitUI() {
    const { listPart, listActive, listSuit, boxSkill, lbCollect } = this.view;
    const active = linesOf(DressSuitUtil.getAllActiveProp(), ' ');
    showLines(listPart, linesOf(DressSuitUtil.getAllPartsProp(), ' '));
    showLines(listActive, active.length ? active : ['尚未集齐']);
    showLines(listSuit, linesOf(DressSuitUtil.getAllSuitProp(), ' '));
    for (const [building, value] of Object.entries(DressSuitUtil.getSkillProp()))
      boxSkill.addChild(skillLine(Number(building), value / 100));
    lbCollect.text = `${Lang.w216}:${DressProxy.re.getAllOwnedSuitNum()}/${DressProxy.re.getAllSuitNum()}`;
    this.fit();
  }

  /** Fits the height of the dialog to its content. */
  private fit() {
    const { view } = this;
    const { listPart, listActive, listSuit, imgLine, boxSkill } = view;
    const lines = Math.max(...[listPart, listActive, listSuit].map(({ array }) => array.length));
    const hasSkills = boxSkill.children.length > 0;
    imgLine.visible = hasSkills;
    imgLine.y = listPart.y + lines * LINE + GAP;
    boxSkill.y = imgLine.y + 2 * GAP;
    view.height = (hasSkills ? boxSkill.y + boxSkill.height : imgLine.y) + BELOW;
  }
}

function skillLine(building: number, percent: number) {
  const name = BuildingRefMgr.it.getBuildingRefById(building)?.name ?? '';
  const line = Object.assign(new RichText(), { width: 580, fontSize: 26, color: '#b68360', align: 'center' });
  line.html = building ? StringUtil.format(Lang.w220, percent, name) : StringUtil.format(Lang.w221, percent);
  return line;
}
