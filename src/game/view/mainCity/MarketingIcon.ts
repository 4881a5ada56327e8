/**
 * Button on the city screen for the shop celebration (庆典活动), where players set off fireworks to earn coins. Shows the
 * player's points, and glows if the player has enough for fireworks.
 */
import { eItem } from '../../../core/defs/eItem';
import { GameUtil } from '../../../core/util/GameUtil';
import { EventCenter } from '../../../framework/EventCenter';
import { MarketingIconUI } from '../../../gen/ui/ui/mainCity/MarketingIconUI';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../mg/effect/EffectParams';
import { LabelScrollEffect } from '../../../mg/effect/LabelScrollEffect';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';

const ENOUGH = 100;
const ROLL_SECONDS = 2;

export class MarketingIcon extends MarketingIconUI {
  /** Number of points before and after the last change. The digits roll from one to the other. */
  private roll: readonly [from: number, to: number] = [0, 0];
  private isGlowing = false;

  constructor() {
    super();
    this.update();
    EventCenter.ED.on(CmdCode.ItemBc, this, this.update);
  }

  update() {
    const { txtValue, txtValue1, txtTotal, imgRedPoint } = this;
    const points = ItemUtils.getResItemNum(eItem.MARKETING_POINT);
    this.roll = [this.roll[1] || points, points];
    const isEnough = points >= ENOUGH;
    txtValue.color = txtValue1.color = isEnough ? '#96ffa2' : '#ffffff';
    txtValue.text = String(points);
    txtTotal.text = `/${GameUtil.getConstantRefValue('maxMarketingPoint')}`;
    imgRedPoint.visible = isEnough;
    this.glow(isEnough);
  }

  private glow(isOn: boolean) {
    if (isOn === this.isGlowing) return;
    this.isGlowing = isOn;
    this.boxAni.destroyChildren();
    if (!isOn) return;
    const looks = ['', 'lighter'].map((blend) => EffectParams.create('MarketingAni', { x: 81, y: 52 }, blend, true));
    EffectHelper.playOnceAtlasBatch(looks, this.boxAni, null, 1, 'ani/%s.ani', 'res/atlas/ani/%s.atlas');
  }

  /** Shows the previous number of points, before `scroll` animates the change to the new number. */
  reScroll() {
    this.txtValue.text = String(this.roll[0]);
  }

  scroll() {
    const [from, to] = this.roll;
    if (from !== to) LabelScrollEffect.startVerticalScroll(this.txtValue, this.txtValue1, from, to, ROLL_SECONDS);
  }

  dispose() {
    EventCenter.ED.offAllCaller(this);
    LabelScrollEffect.clearAll(this.txtValue, this.txtValue1);
  }

  override destroy() {
    this.dispose();
    super.destroy();
  }
}
