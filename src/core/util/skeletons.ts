/** Hands out figures of skeleton files; a file is read once, however many ask for it. */
import {
  type Callback,
  loader,
  reportLater,
  runCallback,
  Skeleton,
  type SkeletonTemplate,
  skeletonCache,
} from '../../engine';

/** Runs the ready handler with a figure of its own, playing its first motion unless told not to; else the one for errors. */
export function getSkeletonByPath(path: string, ready: Callback, plays = true, failed: Callback | null = null) {
  const handOver = (template: SkeletonTemplate | null) => {
    if (!template) return runCallback(failed);
    const skeleton = new Skeleton(template);
    if (plays) skeleton.play(0, true);
    return runCallback(ready, skeleton);
  };
  const held = skeletonCache.get(path);
  if (held) handOver(held);
  else {
    const template = skeletonCache.load(path);
    // Whoever has another way goes it at once where the line keeps the file away.
    (failed ? loader.soon(template) : template).then(handOver).catch(reportLater);
  }
}

export function loadSkFile(path: string, ready: Callback, failed: Callback | null = null) {
  getSkeletonByPath(path, ready, false, failed);
}

/** By name or number. */
export function playSkeletonAnimation(skeleton: Skeleton | null | undefined, motion: string | number, loop = true) {
  skeleton?.play(motion, loop);
}
