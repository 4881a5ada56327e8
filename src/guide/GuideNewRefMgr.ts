/** Data table with all steps of the new-player guide. Also creates the current player's groups of steps from it. */
import type { GuideNewRef } from '../core/config/GuideNewRef';
import { single } from '../framework/single';
import { SysLog } from '../runtime/log/loggers';
import { GuideGroupVO } from './GuideGroupVO';
import { GuideNewProxy } from './GuideNewProxy';
import { GuideRefs } from './GuideRefs';

export class GuideNewRefMgr extends GuideRefs {
  static get it() {
    return single(this);
  }

  private readonly groups = new Map<number, GuideGroupVO>();

  constructor() {
    super('GuideNewRef');
  }

  getLastGroupRefs(group: number): GuideNewRef | undefined {
    const row = this.getGroupEnd(group);
    if (!row) SysLog.error(`the guide has no group ${group}`);
    return row;
  }

  /** Returns the id of the group's last step whose `must` is 1, or -1 if there is none. */
  getLastMust(group: number): number {
    return this.getGroupRefs(group).findLast(({ must }) => must === 1)?.refId ?? -1;
  }

  getGuideMustNewRefs(): GuideNewRef[] {
    return [...this.groupRows.values()].flat().filter(({ must }) => must === 1);
  }

  /** Returns the next group of the data table; -1 after the last one. */
  getNextGroup(group: number): number {
    const order = [...this.groupRows.keys()];
    const index = order.indexOf(group);
    return (index >= 0 ? order[index + 1] : undefined) ?? -1;
  }

  // ---- the player's groups of steps

  /**
   * Creates the groups of steps for the current player. If the server has recorded a step, marks it as done. May start
   * a group at once.
   */
  init() {
    this.clear();
    for (const id of this.groupRows.keys())
      this.groups.set(id, GuideGroupVO.create(id, GuideNewProxy.re.findFinish(id)?.guideId));
    for (const group of this.groups.values()) for (const step of group.steps) step.init();
  }

  /** Removes the groups. Their steps stop listening to events. */
  clear() {
    for (const group of this.groups.values()) group.clear();
    this.groups.clear();
  }

  getOrderGroups(): GuideGroupVO[] {
    return [...this.groups.values()];
  }

  hasGroup(group: number) {
    return this.groups.has(group);
  }

  getGroup(group: number): GuideGroupVO | null {
    return this.groups.get(group) ?? null;
  }
}
