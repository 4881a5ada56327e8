/** Base class of the city's tab pages with buildings. Buildings glow while they are pressed. */
import { glow, type Image, type Node, NodeEvent } from '../../../engine';
import { BaseSubMediator } from '../../../mg/view/common/BaseSubMediator';

const GLOW_WIDTH = 40;

export abstract class StreetPage<View extends Node = Node> extends BaseSubMediator<View> {
  protected glowWhilePressed(house: Image, color: string) {
    house.on(NodeEvent.Down, this, () => glow(house, color, GLOW_WIDTH));
    for (const end of [NodeEvent.Up, NodeEvent.Out]) house.on(end, this, () => glow(house, null));
  }

  // ---- the behaviour log records changes of the tab, but not screens that open above a tab page

  override byBeforeTabChanged() {
    super.logEvent(false);
  }

  override byTabChanged() {
    super.logEvent(true);
  }

  override logEvent() {}
}
