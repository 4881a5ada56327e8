/** Text on the login screen while the game loads: sayings of merchants, one after another. */
import { type Label, Tween, timer } from '../../../engine';

const SAYINGS = [
  '诚信为本，童叟无欺',
  '一间铺子，也能做成一条街',
  '伙计得力，铺子日进斗金',
  '人靠衣装，生意靠门面',
  '收铺歇业，账房照样替您记着进项',
  '广结善缘，商路自宽',
];
/**
 * Milliseconds from one change to the next, fades included: 3000 - 2 * 250 leaves about 2500 at
 * full opacity.
 */
const READING_TIME = 3000;
const FADE = 250;

export class LoginStoryLabel {
  private next = Math.floor(Math.random() * SAYINGS.length);

  constructor(private readonly label: Label) {}

  start() {
    this.show();
    timer.loop(READING_TIME, this, this.turn);
  }

  /**
   * Restores full opacity, because a fade may have been cut off halfway.
   */
  clear() {
    timer.clear(this, this.turn);
    Tween.clearAll(this.label);
    this.label.alpha = 1;
  }

  private turn() {
    Tween.to(this.label, { alpha: 0 }, FADE, { complete: () => this.show() });
  }

  private show() {
    // The counter keeps growing and the remainder wraps it: 5 shows the last saying, 6 the first.
    this.label.text = SAYINGS[this.next++ % SAYINGS.length];
    Tween.to(this.label, { alpha: 1 }, FADE);
  }
}
