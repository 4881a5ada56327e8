/**
 * Attracts attention to a node: it shrinks and grows all the time, except while it is pressed. Add this script to a
 * node in the layout.
 */
import { Component, NodeEvent, Tween } from '../../../engine';

const SMALL = 0.9;
const BREATH = 400;

export class BreatheEffectScript extends Component {
  private breath: Tween | null = null;

  override onEnable() {
    this.owner.on(NodeEvent.Down, this, this.stop);
    for (const event of [NodeEvent.Up, NodeEvent.UpOutside, NodeEvent.Out]) this.owner.on(event, this, this.start);
    this.start();
  }

  override onDisable() {
    this.owner.offAllCaller(this);
    this.stop();
  }

  private start() {
    this.stop();
    this.breath = Tween.to(this.owner, { scaleX: SMALL, scaleY: SMALL }, BREATH, { repeat: true, yoyo: true });
  }

  private stop() {
    this.breath?.clear();
    this.breath = null;
    this.owner.scale.set(1);
  }
}
