/** The four soulmates side by side, the player's own or somebody else's. */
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

/** Somebody whom the owner hasn't met is grey. */
export function drawCard(card: Node, id: number, known?: { level: number; intimacy: number } | null) {
  const row = SoulmateRefMgr.it.getSoulmateRefById(id);
  (card.getChildByName('who') as Label).text = row?.name ?? '';
  (card.getChildByName('bust') as Image).skin = PathUtil.getSoulmatePath(row?.headSkin ?? '');
  ViewTipsHelper.regScript(card, SoulmateIntimacyScript)?.flush(id, known?.level, known?.intimacy);
  card.gray = !known;
}
