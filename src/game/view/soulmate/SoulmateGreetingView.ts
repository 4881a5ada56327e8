/** Speech bubble with a soulmate's greeting. The text appears letter by letter; later the bubble fades. */
import { Tween, timer } from '../../../engine';
import { SoulmateGreetingViewUI } from '../../../gen/ui/ui/soulmate/SoulmateGreetingViewUI';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { SoulmateUtil } from '../../../model/soulmate/SoulmateUtil';

const LETTER = 70;
const FADE = 100;
const STAY = 2000;
/** Height that the speech bubble needs in addition to its text, in layout pixels. */
const MARGINS = 82;

export class SoulmateGreetingView extends SoulmateGreetingViewUI {
  private word = '';
  private shown = 0;

  constructor() {
    super();
    this.visible = false;
    this.mouseEnabled = false;
  }

  /** Chooses a random greeting. Keeps the previous text if the soulmate has none. */
  setData(soulmateRefId: number) {
    const word = SoulmateUtil.getSoulmateGreetingWord(soulmateRefId);
    if (!word) return;
    this.word = word;
    this.shown = 0;
    this.txtTalkName.text = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)?.name ?? '';
    this.txtTalkContent.text = word;
    this.height = this.txtTalkContent.height + MARGINS;
    this.txtTalkContent.text = '';
  }

  show() {
    this.stop();
    this.visible = true;
    this.alpha = 0;
    Tween.to<SoulmateGreetingView>(this, { alpha: 1 }, FADE);
    timer.loop(LETTER, this, this.type);
  }

  showAll() {
    this.shown = this.word.length;
  }

  hide() {
    this.stop();
    this.visible = false;
  }

  private type() {
    this.txtTalkContent.text = this.word.slice(0, ++this.shown);
    if (this.shown < this.word.length) return;
    timer.clear(this, this.type);
    timer.once(STAY, this, this.dismiss);
  }

  private dismiss() {
    Tween.clearAll(this);
    Tween.to<SoulmateGreetingView>(this, { alpha: 0 }, FADE, { complete: () => this.hide() });
  }

  private stop() {
    Tween.clearAll(this);
    timer.clearAll(this);
  }

  override onDestroy() {
    this.stop();
    super.onDestroy();
  }
}
