/** A tab that a screen places itself: the screen says which one is selected and which has a red dot. */
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { TagButtonUI } from '../../../../gen/ui/ui/common/item/TagButtonUI';
import { BeMgr } from '../../../../runtime/be/BeMgr';

export class TagButton extends TagButtonUI {
  private hasRed = false;

  constructor() {
    super();
    // The tap counts as one on the tab, not on its face.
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

  /** Leaves a badge alone that the screen has bound to the tab by its path. */
  setRed(shown: boolean, top?: number, right?: number) {
    if (shown === this.hasRed) return;
    this.hasRed = shown;
    RPMgr.setIcon(shown, this, null, { top, right });
  }
}
