/** The new-player guide: which group a player is in, and the steps that were done. */
import { EnumGuideType } from '../../../src/core/defs/EnumGuideType';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { GuideNewRef } from '../../tables/GuideNewRef';
import type { Call, Handlers } from '../Call';

interface Guide {
  /** 0 for none, -1 when every group is done. */
  curGroupId: number;
  /** How often each step was done, by group. */
  groups: Record<number, Record<number, number>>;
}

export const handlers: Handlers = {
  [CmdCode.GuideInfos](_, call) {
    const { curGroupId, groups } = guide(call);
    const guides = Object.entries(groups).map(([groupId, steps]) => ({
      groupId: Number(groupId),
      steps: Object.entries(steps).map(([refId, count]) => ({ refId: Number(refId), count })),
    }));
    return { curGroupId, guides };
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

/** The first group that every player goes through and this one hasn't; the others wait for what starts them. */
function nextGroup({ groups }: Guide): number {
  const ends = new Map(GuideNewRef.map((row) => [row.group, row]));
  const open = [...ends.values()].filter(({ group, refId }) => !groups[group]?.[refId]);
  if (!open.length) return -1;
  return open.find(({ guideType }) => guideType === EnumGuideType.force)?.group ?? 0;
}
