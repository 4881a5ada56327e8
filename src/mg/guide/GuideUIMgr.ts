/** Where screens leave the controls that the new-player guide may point at. */
import { EventDispatcher, type Node } from '../../engine';
import { single } from '../../framework/single';

/** A control, or a function that finds it when the guide's step comes up. */
export type GuideTarget = Node | ((...args: any[]) => Node | null | undefined);

export class GuideUIMgr {
  static get it() {
    return single(this);
  }

  /** Raises "changed" with the target ids that came, went or asked for attention. */
  readonly events = new EventDispatcher();
  private readonly targets = new Map<number, GuideTarget>();

  set(uid: number, target: GuideTarget, flag = false) {
    this.targets.set(uid, target);
    this.sendEvent([uid], flag);
  }

  get(uid: number): GuideTarget | null {
    const target = this.targets.get(uid);
    if (!target || (typeof target !== 'function' && target.destroyed)) return null;
    return target;
  }

  remove(uid: number, flag = false) {
    if (this.targets.delete(uid)) this.sendEvent([uid], flag);
  }

  removeList(uids: readonly number[]) {
    for (const uid of uids) this.targets.delete(uid);
    this.sendEvent(uids, false);
  }

  sendEvent(uids: readonly number[], flag: boolean) {
    this.events.event('changed', [uids, flag]);
  }
}
