/** A tab with two looks, and a dot for news. */
import { type Callback, NodeEvent, runCallback } from '../../../../engine';
import { TalentTagBtnUI } from '../../../../gen/ui/ui/talent/item/TalentTagBtnUI';
import { BeMgr } from '../../../../runtime/be/BeMgr';

export class TalentTagBtn extends TalentTagBtnUI {
  /** Runs when a tap selects it. */
  chosen: Callback | null = null;

  constructor() {
    super();
    BeMgr.addBeIgnoreFlag(this.btnNormal);
    BeMgr.addBeIgnoreFlag(this.btnSelect);
    this.on(NodeEvent.Tap, this, () => {
      if (this.selected) return;
      this.select = true;
      runCallback(this.chosen);
    });
  }

  setTitle(text: string) {
    this.btnNormal.label = this.btnSelect.label = text;
    this.select = false;
  }

  get selected() {
    return this.btnSelect.visible;
  }

  set select(flag: boolean) {
    this.btnSelect.visible = flag;
    this.btnNormal.visible = !flag;
  }

  setRedStyle(skin: string, top = 0, right = 0) {
    Object.assign(this.imgRed, { skin, top, right, visible: true });
  }

  deleteRed() {
    this.imgRed.visible = false;
  }

  setLabelSize(size: number) {
    this.btnNormal.labelSize = this.btnSelect.labelSize = size;
  }
}
