/** Register of the controls to which the new-player guide can point. Each screen adds its own. */
import { EventDispatcher, type Node } from '../../engine';
import { single } from '../../framework/single';

/** Control, or a function that finds the control when the guide needs it. */
export type GuideTarget = Node | ((...args: any[]) => Node | null | undefined);

export class GuideUIMgr {
  static get it() {
    return single(this);
  }

  /**
   * Sends the event "changed" when controls are added or removed. The event's arguments are the ids of these controls,
   * and true if the guide must react at once.
   */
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
