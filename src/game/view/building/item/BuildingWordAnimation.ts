/** Animation above a shop: coins rise, and a label shows the income of the last seconds and fades out. */
import { Timeline } from '../../../../engine';
import { BuildingWordAnimationUI } from '../../../../gen/ui/ui/building/item/BuildingWordAnimationUI';
import { DisplayUtils } from '../../../../mg/effect/DisplayUtils';

const ATLASES = 'res/atlas/ani/building/';
const COINS = {
  GoldAnimation1: 'ani/building/GoldAnimation1.ani',
  GoldAnimation2: 'ani/building/GoldAnimation2.ani',
};

export class BuildingWordAnimation extends BuildingWordAnimationUI {
  /** Income as a number. The label shows it in a short form. */
  originNum = 0;
  private timeline: Timeline | null = null;
  private readonly coins = Object.entries(COINS).map(([name, file]) => {
    const coin = DisplayUtils.playAni(file, `${ATLASES}${name}.atlas`, this, false, false, null, false);
    coin.pos(48, -86);
    // Puts the coins behind the label.
    this.setChildIndex(coin, 0);
    return coin;
  });

  set num(text: string) {
    this.labNum.text = text;
  }

  playAni() {
    for (const coin of this.coins) {
      coin.visible = true;
      coin.play(0, false, () => {
        coin.visible = false;
      });
    }
  }

  stopAni() {
    for (const coin of this.coins) coin.visible = false;
  }

  /** Shows the income for a moment, fades it out, and calls `ended` when it's time to show the income again. */
  cycle(ended: () => void) {
    this.timeline?.stop();
    this.hbox.alpha = 1;
    this.timeline = new Timeline(ended).hold(1300).to(this.hbox, { alpha: 0 }, 500).hold(3200).play();
  }

  override destroy() {
    this.timeline?.stop();
    this.stopAni();
    super.destroy();
  }
}
