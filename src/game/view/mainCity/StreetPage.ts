/** Base class of the city's tab pages with buildings. Buildings glow while they are pressed. */
import { glow, type Image, type Node, NodeEvent, PRESSED_GLOW } from '../../../engine';
import { BaseSubMediator } from '../../../mg/view/common/BaseSubMediator';

export abstract class StreetPage<View extends Node = Node> extends BaseSubMediator<View> {
  protected glowWhilePressed(house: Image, color: string) {
    house.on(NodeEvent.Down, this, () => glow(house, color, PRESSED_GLOW));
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
