/** Base class of components. A component adds behaviour to a node, and is active while the node is on the stage. */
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

  /**
   * Called once, before the component becomes active for the first time. All properties from the layout are set by
   * then.
   */
  onAwake() {}
  /** Called when the component becomes active: it is enabled, and its owner is on the stage. */
  onEnable() {}
  onDisable() {}
  onDestroy() {}

  /**
   * Calls `onAwake` unless it has run already. Call this before using a component whose owner isn't on the stage yet.
   */
  awaken() {
    if (this.isAwake) return;
    this.isAwake = true;
    this.onAwake();
  }

  /** Called by the owner node when it enters or leaves the stage. */
  setActive(active: boolean) {
    if (!this.isEnabled && active) return;
    if (active) this.awaken();
    if (this.isActive === active) return;
    this.isActive = active;
    if (active) this.onEnable();
    else this.onDisable();
  }

  /** Called by the owner node when it is destroyed or when it removes this component. */
  end() {
    this.setActive(false);
    this.onDestroy();
  }
}
