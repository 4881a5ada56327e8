/** Server side of the new-player guide: stores which group of steps the player is in, and which steps are done. */
import type { GuideNewRef } from '../../../src/core/config/GuideNewRef';
import { EnumGuideType } from '../../../src/core/defs/EnumGuideType';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';

/** Group of guide steps with which new players begin. */
const FIRST_GROUP = 1;

interface Guide {
  /** The current group of guide steps; 0 if there is none, -1 if all groups are done. */
  curGroupId: number;
  /** How many times each step was done, by group and step. */
  groups: Record<number, Record<number, number>>;
}

export const handlers: Handlers = {
  [CmdCode.GuideInfos](_, call) {
    const state = guide(call);
    const { groups } = state;
    // Selects the next group if the player closed the game between two groups.
    if (isDone(state, state.curGroupId || FIRST_GROUP)) state.curGroupId = nextGroup(state);
    const guides = Object.entries(groups).map(([groupId, steps]) => ({
      groupId: Number(groupId),
      steps: Object.entries(steps).map(([refId, count]) => ({ refId: Number(refId), count })),
    }));
    return { curGroupId: state.curGroupId, guides };
  },

  [CmdCode.GuideStart]({ groupId = 0 }, call) {
    guide(call).curGroupId = groupId;
    return { curGroupId: groupId };
  },

  [CmdCode.GuideEnd](_, call) {
    const state = guide(call);
    state.curGroupId = nextGroup(state);
    return { nextGroupId: state.curGroupId };
  },

  [CmdCode.GuideRecord]({ guideId = 0, groupId = 0 }, call) {
    const { groups } = guide(call);
    groups[groupId] ??= {};
    const steps = groups[groupId];
    steps[guideId] = (steps[guideId] ?? 0) + 1;
    return { success: 0, groupId, vo: { refId: guideId, count: steps[guideId] } };
  },
};

const guide = (call: Call) => call.state<Guide>('guide', () => ({ curGroupId: 0, groups: {} }));

/** Last step of each group of guide steps, by group. */
const ends = new Map(table<GuideNewRef>('GuideNewRef').map((row) => [row.group, row]));

function isDone({ groups }: Guide, groupId: number) {
  const end = ends.get(groupId);
  return !!end && !!groups[groupId]?.[end.refId];
}

/**
 * Returns the next group of guide steps that starts by itself. Returns 0 if the remaining groups only start when a
 * feature opens, and -1 if no group is left.
 */
function nextGroup(state: Guide): number {
  const open = [...ends.values()].filter(({ group }) => !isDone(state, group));
  if (!open.length) return -1;
  return open.find(({ guideType }) => guideType === EnumGuideType.force)?.group ?? 0;
}
