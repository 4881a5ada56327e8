/** A behaviour attached to a node: it wakes with the node's first time on the stage and ends with it. */
import type { Node } from '../Node';

export class Component {
  owner!: Node;
  private isEnabled = true;
  private isAwake = false;
  private isActive = false;

  get enabled() {
    return this.isEnabled;
  }

  set enabled(value: boolean) {
    if (this.isEnabled === value) return;
    this.isEnabled = value;
    this.setActive(value && this.owner?.onStage);
  }

  /** Once, at the latest when the owner first stands on the stage; all properties are set. */
  onAwake() {}
  onEnable() {}
  onDisable() {}
  onDestroy() {}

  /** Wakes it before its owner stands on the stage, for who uses it at once. */
  awaken() {
    if (this.isAwake) return;
    this.isAwake = true;
    this.onAwake();
  }

  /** Called by the owner as it comes onto the stage and leaves it. */
  setActive(active: boolean) {
    if (!this.isEnabled && active) return;
    if (active) this.awaken();
    if (this.isActive === active) return;
    this.isActive = active;
    if (active) this.onEnable();
    else this.onDisable();
  }

  /** Called by the owner at its end. */
  end() {
    this.setActive(false);
    this.onDestroy();
  }
}
