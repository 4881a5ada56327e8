/** Creates skeleton animations from files. Each file is loaded only once. */
import {
  type Callback,
  loader,
  reportLater,
  runCallback,
  Skeleton,
  type SkeletonTemplate,
  skeletonCache,
} from '../../engine';

/**
 * Calls `ready` with a new skeleton, which plays its first animation unless `plays` is false. Calls `failed` if the
 * file can't be loaded.
 */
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
    // If the connection is down, callers with a `failed` callback don't wait for the file: `failed` is called instead.
    (failed ? loader.soon(template) : template).then(handOver).catch(reportLater);
  }
}

/** Creates a skeleton that doesn't play an animation yet. */
export function loadSkFile(path: string, ready: Callback, failed: Callback | null = null) {
  getSkeletonByPath(path, ready, false, failed);
}

/** Plays an animation, given by its name or index. */
export function playSkeletonAnimation(skeleton: Skeleton | null | undefined, motion: string | number, loop = true) {
  skeleton?.play(motion, loop);
}
