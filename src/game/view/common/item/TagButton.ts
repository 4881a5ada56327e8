/** Base class for tab buttons. The screen decides which tab is selected and which has a badge. */
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { TagButtonUI } from '../../../../gen/ui/ui/common/item/TagButtonUI';
import { BeMgr } from '../../../../runtime/be/BeMgr';

export class TagButton extends TagButtonUI {
  private hasRed = false;

  constructor() {
    super();
    // Taps are recorded for the whole tab, not for the picture in it.
    BeMgr.addBeIgnoreFlag(this.imgSelect);
    this.on(NodeEvent.Tap, this, this.runClickHandler);
  }

  get selected(): boolean {
    return this.imgSelect.selected;
  }

  set selected(selected: boolean) {
    this.imgSelect.selected = selected;
  }

  select(selected: boolean) {
    this.selected = selected;
  }

  setTitle(title: string) {
    this.imgSelect.label = title;
  }

  setLabelSize(size: number) {
    this.imgSelect.labelSize = size;
  }

  /**
   * Shows or hides a badge. Does nothing if `shown` hasn't changed: otherwise it could hide a badge that was bound to
   * this tab with `RPMgr.setNode`.
   */
  setRed(shown: boolean, top?: number, right?: number) {
    if (shown === this.hasRed) return;
    this.hasRed = shown;
    RPMgr.setIcon(shown, this, null, { top, right });
  }
}
