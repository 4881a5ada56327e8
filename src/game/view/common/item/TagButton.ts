/** A tab that a screen places itself: the screen says which one is selected and which has a red dot. */
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { TagButtonUI } from '../../../../gen/ui/ui/common/item/TagButtonUI';
import { BeMgr } from '../../../../runtime/be/BeMgr';

const SELECTED = {
  skin: 'ui/noCompress/scale9/com_btn_08_new_sel.png',
  labelColors: '#ffffff',
  labelStroke: 4,
  labelStrokeColor: '#ee685f',
  labelSize: 32,
};
const NORMAL = {
  skin: 'ui/noCompress/scale9/com_btn_08_new_nor.png',
  labelColors: '#a18e64',
  labelStroke: 0,
  labelSize: 30,
};

export class TagButton extends TagButtonUI {
  private isSelected = false;
  private hasRed = false;
  private labelSize = 0;

  constructor() {
    super();
    this.draw();
    // The tap counts as one on the tab, not on its face.
    BeMgr.addBeIgnoreFlag(this.imgSelect);
    this.on(NodeEvent.Tap, this, this.runClickHandler);
  }

  get selected(): boolean {
    return this.isSelected;
  }

  set selected(selected: boolean) {
    this.isSelected = selected;
    this.draw();
  }

  private draw() {
    Object.assign(this.imgSelect, this.isSelected ? SELECTED : NORMAL);
    if (this.labelSize) this.imgSelect.labelSize = this.labelSize;
  }

  select(selected: boolean) {
    this.selected = selected;
  }

  setTitle(title: string) {
    this.imgSelect.label = title;
  }

  /** In both states. */
  setLabelSize(size: number) {
    this.labelSize = size;
    this.draw();
  }

  /** Leaves a badge alone that the screen has bound to the tab by its path. */
  setRed(shown: boolean, top = 0, right = 0) {
    if (shown === this.hasRed) return;
    this.hasRed = shown;
    RPMgr.setIcon(shown, this, null, { top, right });
  }
}
