/** A rival who carries goods along the street. */
import { type Callback, runCallback, Tween } from '../../../../../engine';
import { SuperFactoryPlayerItemUI } from '../../../../../gen/ui/ui/superFactory/item/SuperFactoryPlayerItemUI';
import { EffectHelper } from '../../../../../mg/effect/EffectHelper';
import type { SuperFactoryPlunderInfoVO } from '../../../../../model/superFactory/SuperFactoryPlunderInfoVO';

/** By how hard it is to plunder, from 1. */
const colors = ['#41b361', '#429ed9', '#9c6cf8', '#ff5c55'];
/** For the whole street, and for those who come later. */
const PACE = 15_000;
const [FASTEST, SLOWEST] = [18_000, 30_000];
const BEFORE = -30;
const BEYOND = 10;
const SCALE = 0.5;

export class SuperFactoryPlayerItem extends SuperFactoryPlayerItemUI {
  override $varName = 'SuperFactoryPlayerItem';
  info!: SuperFactoryPlunderInfoVO;
  factoryRefId = 0;

  setData(info: SuperFactoryPlunderInfoVO, factoryRefId: number) {
    this.info = info;
    this.factoryRefId = factoryRefId;
    this.lbRival.text = info.playerInfo?.nickname ?? '';
    this.lbRival.color = colors[(info.superFactoryPlunderRewardRef?.refId ?? 1) - 1];
    this.visible = false;
  }

  get isWalking() {
    return this.visible;
  }

  /** On from where she stands; `done` hears that she is past the street's end. */
  initAnimation(width: number, done: Callback) {
    this.walk(width, (PACE / width) * (width - this.x), done);
  }

  /** All the way, at a pace of her own. */
  randomAnimation(width: number, done: Callback) {
    this.x = BEFORE;
    this.walk(width, FASTEST + Math.floor(Math.random() * (SLOWEST - FASTEST + 1)), done);
  }

  private walk(width: number, ms: number, done: Callback) {
    this.clearTime();
    this.visible = true;
    void EffectHelper.putAtlasEffect('superFactory/superFactoryPlayer', this.boxBlink, 0, 0, SCALE);
    const complete = () => {
      this.visible = false;
      runCallback(done);
    };
    Tween.to<{ x: number }>(this, { x: width + BEYOND }, ms, { complete });
  }

  clearTime() {
    Tween.clearAll(this);
  }
}
