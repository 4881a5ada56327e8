/** The new-player guide: which group a player is in, and the steps that were done. */
import type { GuideNewRef } from '../../../src/core/config/GuideNewRef';
import { EnumGuideType } from '../../../src/core/defs/EnumGuideType';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';

/** Where a new player begins. */
const FIRST_GROUP = 1;

interface Guide {
  /** 0 for none, -1 when every group is done. */
  curGroupId: number;
  /** How often each step was done, by group. */
  groups: Record<number, Record<number, number>>;
}

export const handlers: Handlers = {
  [CmdCode.GuideInfos](_, call) {
    const state = guide(call);
    const { groups } = state;
    // She may have left between the end of one group and the start of the next.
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

/** The last step of each group. */
const ends = new Map(table<GuideNewRef>('GuideNewRef').map((row) => [row.group, row]));

function isDone({ groups }: Guide, groupId: number) {
  const end = ends.get(groupId);
  return !!end && !!groups[groupId]?.[end.refId];
}

/** The first group that every player goes through and this one hasn't; the others wait for what starts them. */
function nextGroup(state: Guide): number {
  const open = [...ends.values()].filter(({ group }) => !isDone(state, group));
  if (!open.length) return -1;
  return open.find(({ guideType }) => guideType === EnumGuideType.force)?.group ?? 0;
}
