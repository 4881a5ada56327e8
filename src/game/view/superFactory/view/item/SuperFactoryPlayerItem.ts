/** Rival who walks along the street on the factory screen. The player can tap the rival to rob their factory. */
import { type Callback, runCallback, Tween } from '../../../../../engine';
import { SuperFactoryPlayerItemUI } from '../../../../../gen/ui/ui/superFactory/item/SuperFactoryPlayerItemUI';
import { EffectHelper } from '../../../../../mg/effect/EffectHelper';
import type { SuperFactoryPlunderInfoVO } from '../../../../../model/superFactory/SuperFactoryPlunderInfoVO';

/** Colours of the rival's name, by difficulty: the easiest comes first. */
const colors = ['#41b361', '#429ed9', '#9c6cf8', '#ff5c55'];
/**
 * Speed of the first rivals: milliseconds for the whole street. They start somewhere on the street, so they only walk a
 * part of it.
 */
const PACE = 15_000;
/**
 * Shortest and longest time in which a rival walks along the whole street, in milliseconds. The first rivals use `PACE`
 * instead.
 */
const [FASTEST, SLOWEST] = [18_000, 30_000];
/** Position where rivals start, left of the street, in layout pixels. */
const BEFORE = -30;
/** How far rivals walk beyond the right end of the street, in layout pixels. */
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

  /** Walks from the current position to the end of the street, then calls `done`. */
  initAnimation(width: number, done: Callback) {
    this.walk(width, (PACE / width) * (width - this.x), done);
  }

  /** Walks along the whole street at a random speed, then calls `done`. */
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
