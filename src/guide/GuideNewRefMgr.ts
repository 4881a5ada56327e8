/** The guide's steps as the table gives them, and the groups made of them for the player who is in the game. */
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

  /** The last step of a group that the server must know of, -1 without one. */
  getLastMust(group: number): number {
    return this.getGroupRefs(group).findLast(({ must }) => must === 1)?.refId ?? -1;
  }

  getGuideMustNewRefs(): GuideNewRef[] {
    return [...this.groupRows.values()].flat().filter(({ must }) => must === 1);
  }

  /** The group that follows in the table, -1 after the last. */
  getNextGroup(group: number): number {
    const order = [...this.groupRows.keys()];
    const index = order.indexOf(group);
    return (index >= 0 ? order[index + 1] : undefined) ?? -1;
  }

  // ---- the player's groups

  /** Makes the groups anew, done as far as the server says; a step's first check may already start its group. */
  init() {
    this.clear();
    for (const id of this.groupRows.keys())
      this.groups.set(id, GuideGroupVO.create(id, GuideNewProxy.re.findFinish(id)?.guideId));
    for (const group of this.groups.values()) for (const step of group.steps) step.init();
  }

  /** Forgets the groups; their steps no longer listen. */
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
