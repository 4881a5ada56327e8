/** The waiting mask over the whole page, while a channel answers or a scene's files come in. */
import { timer } from '../../../engine';
import { single } from '../../../framework/single';
import { LayerMgr } from './LayerMgr';
import { Loading } from './Loading';

/** Quick loads show nothing. */
const DELAY = 400;
/** Nobody is locked out for ever by an answer that never comes. */
const LONGEST = 30_000;

export class ResLoading {
  static get it() {
    return single(this);
  }

  private sign: Loading | null = null;

  /** Starts over: nothing is waited for. */
  init() {
    this.hide();
  }

  /** Blocks input at once; the sign comes after the delay. */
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
