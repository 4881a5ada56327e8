/** Portraits of the four soulmates, on the player's own soulmate screen and on that of another player. */
import type { Image, Label, Node } from '../../../engine';
import type { SoulmateDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateDialogUI';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { SoulmateIntimacyScript } from './SoulmateIntimacyScript';

export const cardsOf = ({ uiIntimate1, uiIntimate2, uiIntimate3, uiIntimate4 }: SoulmateDialogUI): Node[] => [
  uiIntimate1,
  uiIntimate2,
  uiIntimate3,
  uiIntimate4,
];

/** Shows a soulmate on a portrait. The portrait is grey if the player hasn't met the soulmate (`known` is missing). */
export function drawCard(card: Node, id: number, known?: { level: number; intimacy: number } | null) {
  const row = SoulmateRefMgr.it.getSoulmateRefById(id);
  (card.getChildByName('who') as Label).text = row?.name ?? '';
  (card.getChildByName('bust') as Image).skin = PathUtil.getSoulmatePath(row?.headSkin ?? '');
  ViewTipsHelper.regScript(card, SoulmateIntimacyScript)?.flush(id, known?.level, known?.intimacy);
  card.gray = !known;
}
