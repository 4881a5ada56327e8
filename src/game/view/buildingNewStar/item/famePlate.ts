/**
 * Functions for name plates that show how famous a player is. A tap on a name plate opens the screen for fame levels.
 */
import { eFnId } from '../../../../core/defs/eFnId';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';

export function bindPlate(plate: Node, draw: () => void) {
  plate.on(NodeEvent.Tap, plate, (event: PointerEvent) => {
    // If the star tower is still locked, a tap on a name plate only tells the player how to unlock the tower.
    if (OpenMgr.checkTipsOpen(eFnId.BuildingStar, event))
      ViewMgr.it.pushFrom(event.target, 'BuildingNewStarCoffeeTableMainView');
  });
  EventCenter.ED.on(CmdCode.BuildingStarLevelUp, plate, draw);
}

/** Shows a fame level on a name plate. Keeps the old picture or colour if the data table has none for this level. */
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
