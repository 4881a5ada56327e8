/** What all plates of fame do: they follow a new level, and a tap leads to the fame's own page, once she can have some. */
import { eFnId } from '../../../../core/defs/eFnId';
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';

export function bindPlate(plate: Node, draw: () => void) {
  plate.on(NodeEvent.Tap, plate, (event: PointerEvent) => {
    // Others show theirs to her from the start.
    if (OpenMgr.checkTipsOpen(eFnId.BuildingStar, event))
      ViewMgr.it.pushFrom(event.target, 'BuildingNewStarCoffeeTableMainView');
  });
  EventCenter.ED.on(CmdCode.BuildingStarLevelUp, plate, draw);
}

/** Pictures that a table lacks stay as they are. */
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
