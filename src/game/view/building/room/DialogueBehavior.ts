/** Lets a character say one line in a speech bubble. */
import { EBehaviorType } from '../../../../core/defs/EBehaviorType';
import type { Node } from '../../../../engine';
import { BaseBehavior } from './BaseBehavior';
import { bubbleOver } from './BuildingBubble';

/** Milliseconds for which the speech bubble is visible. */
const SHOWN = 2800;

export class DialogueBehavior extends BaseBehavior {
  override readonly type = EBehaviorType.Dialogue;
  private bubble: Node | null = null;

  constructor(private readonly text: string) {
    super();
  }

  override update() {
    const { owner } = this;
    if (!owner || this.bubble) return;
    if (this.text) this.bubble = bubbleOver(owner, this.text);
    owner.timer.once(SHOWN, this, this.finish);
  }

  override clear() {
    this.owner?.timer.clearAll(this);
    this.bubble?.destroy();
    this.bubble = null;
  }
}
