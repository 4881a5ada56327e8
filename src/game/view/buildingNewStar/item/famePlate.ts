/**
 * Draws a name plate with the player's fame level again when they reach a new level. A tap on it opens the fame screen.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';

export function bindPlate(plate: Node, draw: () => void) {
  plate.on(NodeEvent.Tap, plate, (event: PointerEvent) => {
    // The name plates of other players are visible even if this player can't open the star tower yet.
    if (OpenMgr.checkTipsOpen(eFnId.BuildingStar, event))
      ViewMgr.it.pushFrom(event.target, 'BuildingNewStarCoffeeTableMainView');
  });
  EventCenter.ED.on(CmdCode.BuildingStarLevelUp, plate, draw);
}

/** Shows a fame level on its name plate. If the data table has no picture or colour for it, the old one stays. */
export function dressPlate(
  { imgBG, imgItem, lbLevel, lbName }: { imgBG: Image; imgItem: Image; lbLevel: Label; lbName: Label },
  level: number,
  name: string,
  [background, mark, edge]: readonly (string | undefined)[],
) {
  if (background) imgBG.skin = `ui/buildingStar/${background}.png`;
  if (mark) imgItem.skin = `ui/buildingStar/${mark}.png`;
  lbLevel.text = `LV${level}`;
  lbName.text = name;
  if (edge) lbLevel.strokeColor = lbName.strokeColor = edge;
}
