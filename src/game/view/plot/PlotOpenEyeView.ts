/** Effect in story scenes: the screen appears as if the player opened their eyes. */
import { getSkeletonByPath } from '../../../core/util/skeletons';
import { type Callback, type Node, NodeEvent, runCallback, type Skeleton } from '../../../engine';
import { PlotOpenEyeViewUI } from '../../../gen/ui/ui/plot/PlotOpenEyeViewUI';

const EYES = 'effect/plot/openEye/zy.sk';
const RATE = 5;

export class PlotOpenEyeView extends PlotOpenEyeViewUI {
  /** Plays the effect once, then runs `then`. If the file is missing, runs `then` at once. */
  play(container: Node, then: Callback) {
    container.addChild(this);
    this.left = 0;
    this.right = 0;
    this.top = 0;
    this.bottom = 0;
    const end = () => {
      if (this.destroyed) return;
      this.destroy();
      runCallback(then);
    };
    const show = (eyes: Skeleton) => {
      if (this.destroyed) return eyes.destroy();
      eyes.pos(this.width / 2, this.height / 2);
      eyes.scale.set(Math.max(this.width / 750, this.height / 1334));
      this.addChild(eyes);
      eyes.once(NodeEvent.Stopped, this, end);
      eyes.play(0, false, RATE);
    };
    getSkeletonByPath(EYES, show, false, end);
  }
}
