/** Blocks all taps and shows a turning wheel, for example while a platform answers or files load. */
import { timer } from '../../../engine';
import { single } from '../../../framework/single';
import { LayerMgr } from './LayerMgr';
import { Loading } from './Loading';

/** Milliseconds before the wheel appears, so that it isn't shown for quick answers. */
const DELAY = 400;
/** Milliseconds after which taps are allowed again, even if no answer has arrived. */
const LONGEST = 30_000;

export class ResLoading {
  static get it() {
    return single(this);
  }

  private sign: Loading | null = null;

  /** Ends any waiting that is left from before. */
  init() {
    this.hide();
  }

  /** Blocks taps at once, and shows the wheel after the delay. */
  show(delay = DELAY) {
    this.hide();
    this.sign = LayerMgr.it.topLayer.addChild(new Loading(true, delay));
    this.sign.show(true);
    timer.once(LONGEST, this, this.hide);
  }

  hide() {
    timer.clear(this, this.hide);
    this.sign?.destroy();
    this.sign = null;
  }
}
