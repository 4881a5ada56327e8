/** Shows a player's character in their current clothes, as a child of the node `box`. */
import type { Node } from '../../../engine';
import { ViewTipsHelper } from '../../../mg/view/tips/ViewTipsHelper';
import { PlayerShowScript } from '../common/script/PlayerShowScript';

export const showFigure = (box: Node, playerId: number) =>
  ViewTipsHelper.regScript(box, PlayerShowScript)?.update(playerId);
