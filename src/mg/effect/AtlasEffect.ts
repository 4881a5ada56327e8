/** Frame animation that plays as an effect. Its files stay loaded until it is destroyed. */
import { type Callback, FrameAnimation, runCallback } from '../../engine';
import { ResManager } from '../../runtime/assets/ResManager';

export class AtlasEffect extends FrameAnimation {
  constructor(
    private readonly ani: string,
    atlas: string,
    blendMode = '',
  ) {
    super(ani, atlas);
    if (blendMode) this.blendMode = 'add';
    ResManager.ins().addCite(ani, atlas);
  }

  /** Plays the animation once, then removes it. */
  override playOnce(ended: Callback | null = null): this {
    return super.playOnce(() => {
      this.destroy();
      runCallback(ended);
    });
  }

  protected override onDestroy() {
    super.onDestroy();
    ResManager.ins().removeCite(this.ani);
  }
}
