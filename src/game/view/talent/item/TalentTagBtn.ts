/** Tab with an optional badge, used on the screens about talents (staff members). */
import { type Callback, NodeEvent, runCallback } from '../../../../engine';
import { TalentTagBtnUI } from '../../../../gen/ui/ui/talent/item/TalentTagBtnUI';

export class TalentTagBtn extends TalentTagBtnUI {
  /** Runs when the player selects this tab. */
  chosen: Callback | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, () => {
      if (this.selected) return;
      this.select = true;
      runCallback(this.chosen);
    });
  }

  setTitle(text: string) {
    this.btnTab.label = text;
    this.select = false;
  }

  get selected() {
    return this.btnTab.selected;
  }

  set select(flag: boolean) {
    this.btnTab.selected = flag;
  }

  setRedStyle(skin: string, top = 0, right = 0) {
    Object.assign(this.imgRed, { skin, top, right, visible: true });
  }

  deleteRed() {
    this.imgRed.visible = false;
  }

  setLabelSize(size: number) {
    this.btnTab.labelSize = size;
  }
}
