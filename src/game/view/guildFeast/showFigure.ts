/** Has a member stand in a box, in the clothes she wears now. */
import type { Node } from '../../../engine';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { PlayerShowScript } from '../common/script/PlayerShowScript';

export const showFigure = (box: Node, playerId: number) =>
  ViewTipsHelper.regScript(box, PlayerShowScript)?.update(playerId);
