/** Lucky cat in a player's shop. Until the player buys it, it sleeps, and a speech bubble shows its price. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { Component, type Image, type Label, type Node, NodeEvent, Tween } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { LuckyCatProxy } from '../../../model/building/LuckyCatProxy';
import { SdkUtils } from '../../../sdk/SdkUtils';

/**
 * The tuple is read again on each `flush` and each tap, so whoever fills `dataSource` must set all
 * three values before calling `flush`.
 */
type Data = readonly [buildingRefId: number, isBought: boolean, isOwn: boolean];

/** Highest and lowest position of the speech bubble, which moves up and down. */
const [HIGH, LOW] = [50, 60];
/**
 * Milliseconds for one way, so a full trip from 50 to 60 and back takes one second.
 */
const BOB = 500;

export class WidgetLuckyCat extends Component {
  static readonly NAME = 'WidgetLuckyCat';

  declare owner: Node & { dataSource: Data };

  private get tips() {
    return this.owner.getChildByName<Node>('imgTips');
  }

  override onAwake() {
    this.tips?.on(NodeEvent.Tap, this, () =>
      AppFacade.it.sendNotification(NotifyName.IndustryLuckyCatOpen, this.owner.dataSource[0]),
    );
  }

  override onDestroy() {
    // `bob` starts a new tween whenever one completes, so without this the chain would go on after
    // the widget is gone.
    if (this.tips) Tween.clearAll(this.tips);
  }

  flush() {
    const [buildingRefId, isBought, isOwn] = this.owner.dataSource;
    const { tips } = this;
    // The label can sit directly in the widget or inside the bubble, so both places are searched.
    const label = this.owner.getChildByName<Label>('lblDesc') ?? tips?.getChildByName<Label>('lblDesc');
    const price = LuckyCatProxy.re.unlockText(buildingRefId);
    if (label && price) label.text = price;
    for (const [name, shown] of [
      ['imgLock', !isBought],
      ['imgCat', isBought],
    ] as const) {
      const image = this.owner.getChildByName<Image>(name);
      if (image) image.visible = shown;
    }
    if (!tips) return;
    tips.visible = !SdkUtils.hideRecharge && isOwn && !isBought && !!price;
    // `flush` can run many times. Without this, each call would add another chain of tweens on the
    // same bubble.
    Tween.clearAll(tips);
    if (!isBought) this.bob(tips);
  }

  private bob(tips: Node) {
    // A bubble stopped halfway, say at 57, goes to 50 first, then to 60, and so on.
    Tween.to(tips, { y: tips.y === HIGH ? LOW : HIGH }, BOB, { complete: () => this.bob(tips) });
  }
}
