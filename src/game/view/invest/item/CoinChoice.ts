/** Slider with which the player chooses how many coins a team takes to a location in the guild war (商会争锋). */
import { EOutputEffectTpisType } from '../../../../core/defs/EOutputEffectTpisType';
import { eItem } from '../../../../core/defs/eItem';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { CoinChoiceUI } from '../../../../gen/ui/ui/invest/item/CoinChoiceUI';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { WidgetTeamEffect } from '../widget/WidgetTeamEffect';
import { ENOUGH, TOO_FEW } from './TeamChooser';

/** Greatest value of the slider. */
const ALL = 100;

/**
 * Turns the slider's position into a number of coins within the range given to `setRange`. Moving
 * the slider, tapping either end button and setting a range all end in `draw`, the only place that
 * computes `coins` and reports it through `changed`. Since `setRange` reports at once, `changed`
 * must be assigned before it for the owner to receive the first value.
 */
export class CoinChoice extends CoinChoiceUI {
  override $varName = 'CoinChoice';
  coins = 0;
  /** Called whenever the number of coins changes. */
  changed: (coins: number) => unknown = () => {};
  private least = 0;
  private most = 0;
  private cityId = 0;
  private panel: WidgetTeamEffect | null = null;

  constructor() {
    super();
    this.slider.changeHandler = () => this.draw();
    this.btnMin.on(NodeEvent.Tap, this, () => this.slide(0));
    this.btnMax.on(NodeEvent.Tap, this, () => this.slide(ALL));
    this.btnCostTips.on(NodeEvent.Tap, this, this.toggleEffects);
  }

  setRange(least: number, most: number, cityId: number) {
    this.least = least;
    this.most = most;
    this.cityId = cityId;
    this.slide(ALL);
  }

  private slide(value: number) {
    // Draws explicitly, so that a new range takes effect even if the slider already stands at this
    // value.
    this.slider.value = value;
    this.draw();
  }

  private draw() {
    const { least, most } = this;
    // With least 100, most 350 and the slider at 50, this gives 100 + 250 * 50 / 100 = 225.
    // Fractions are rounded down, and a negative result becomes 0.
    this.coins = Math.max(0, Math.floor(least + ((most - least) * this.slider.value) / ALL));
    this.lblCurNum.text = MathUtil.brief(this.coins);
    // The colour is only a hint: an amount that the player can't pay is still reported below.
    this.lblCurNum.color = ItemProxy.re.getCount(eItem.DOLLAR) >= this.coins ? ENOUGH : TOO_FEW;
    this.lblMaxNum.text = `/${MathUtil.brief(Math.max(0, most))}`;
    this.changed(this.coins);
  }

  private toggleEffects() {
    if (this.panel) this.panel.visible = !this.panel.visible;
    else {
      // Built on the first tap and then kept, so later taps only switch its visibility. Tapping
      // the panel itself closes it through the same method.
      this.panel = this.boxProg.addChild(new WidgetTeamEffect());
      this.panel.on(NodeEvent.Tap, this, this.toggleEffects);
    }
    this.panel.update(EOutputEffectTpisType.type5, this.cityId);
  }
}
