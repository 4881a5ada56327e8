/** Animation that plays when a soulmate gets a present. Its files stay loaded until it is destroyed. */
import { type Callback, FrameAnimation, Node, runCallback, Tween } from '../../../engine';
import { ResManager } from '../../../runtime/assets/ResManager';

export class SoulmateGiftAni extends Node {
  private readonly animation = new FrameAnimation();

  constructor(
    private readonly file: string,
    private readonly atlas: string,
    isBright = false,
    alpha = 1,
  ) {
    super();
    this.alpha = alpha;
    this.mouseEnabled = false;
    if (isBright) this.blendMode = 'add';
    this.addChild(this.animation);
    ResManager.ins().addCite(file, atlas);
  }

  play(loop: boolean, ended: Callback | null = null) {
    if (this.destroyed) return;
    this.visible = true;
    // Centres the animation on the node's position.
    const centre = () => this.animation.pivot.set(this.animation.width / 2, this.animation.height / 2);
    this.animation.load(this.file, this.atlas, centre).play(0, loop, () => {
      this.visible = false;
      runCallback(ended);
    });
  }

  protected override onDestroy() {
    Tween.clearAll(this);
    ResManager.ins().removeCite(this.file);
    super.onDestroy();
  }
}
