/** Lets a customer pay at the counter: first a speech bubble appears, then a coin. */
import { EBehaviorType } from '../../../../core/defs/EBehaviorType';
import { Lang } from '../../../../core/text/Lang';
import { Image, type Node } from '../../../../engine';
import { BaseBehavior } from './BaseBehavior';
import { bubbleOver } from './BuildingBubble';

/** Milliseconds for which the speech bubble and the coin are each visible. */
const SHOWN = 2000;

export class CheckOutBehavior extends BaseBehavior {
  override readonly type = EBehaviorType.CheckOut;
  private bubble: Node | null = null;
  private coin: Node | null = null;

  override update() {
    const { owner } = this;
    if (!owner || this.bubble) return;
    this.bubble = bubbleOver(owner, Lang.m23);
    owner.timer.once(SHOWN, this, this.pay);
  }

  private pay() {
    const { owner } = this;
    this.bubble?.destroy();
    this.bubble = null;
    if (!owner) return;
    this.coin ??= owner.addChild(new Image('ui/item/200012.png').size(50, 50).pos(-80, -130));
    owner.timer.once(SHOWN, this, this.finish);
  }

  override clear() {
    if (!this.owner) return;
    this.owner.timer.clearAll(this);
    this.bubble?.destroy();
    this.coin?.destroy();
    this.bubble = this.coin = null;
  }
}
