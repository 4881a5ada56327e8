/** Blocks all taps and shows a turning wheel, for example during the login or while files load. */
import { timer } from '../../../engine';
import { single } from '../../../framework/single';
import { LayerMgr } from './LayerMgr';
import { Loading } from './Loading';

/** Milliseconds before the loading wheel appears, so that it isn't shown during short waits. */
const DELAY = 400;
/** Maximum milliseconds for which taps are blocked, even if the client is still waiting. */
const LONGEST = 30_000;

export class ResLoading {
  static get it() {
    return single(this);
  }

  private sign: Loading | null = null;

  /** Hides the loading wheel if it is still shown when the login starts again. */
  init() {
    this.hide();
  }

  /**
   * Blocks taps at once, and shows the turning loading wheel after the delay. A wheel that is already visible goes on
   * turning.
   */
  show() {
    this.sign ??= new Loading(true, DELAY);
    LayerMgr.it.topLayer.addChild(this.sign);
    this.sign.show(true);
    timer.once(LONGEST, this, this.hide);
  }

  hide() {
    timer.clear(this, this.hide);
    this.sign?.destroy();
    this.sign = null;
  }
}
