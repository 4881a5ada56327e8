/** Skeleton that plays as an effect. */
import { type Callback, NodeEvent, runCallback, Skeleton, type SkeletonTemplate } from '../../engine';

export class SpineEffect extends Skeleton {
  constructor(
    template: SkeletonTemplate,
    blendMode = '',
    private readonly autoRemove = true,
    rate = 1,
  ) {
    super(template);
    if (blendMode) this.blendMode = 'add';
    this.playbackRate = rate;
  }

  playOnce(ended: Callback | null = null, motion: string | number = 0) {
    this.once(NodeEvent.Stopped, this, () => this.end(ended));
    this.play(motion, false);
    // If the skeleton has no such motion, the effect ends at once.
    if (!this.isPlaying) this.event(NodeEvent.Stopped, this);
  }

  private end(ended: Callback | null) {
    if (this.autoRemove) this.destroy();
    runCallback(ended);
  }
}
