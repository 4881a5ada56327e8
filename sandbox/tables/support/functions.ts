/**
 * Makes rows for the data table of features (`FunctionOpenRef`). `gates.ts` says what unlocks each feature.
 * Example: `stands(eFnId.email, { ...smallIcon, name: '邮件', icon: 'email', order: 2, getWayRefId: 262 })`.
 * A feature without a name and an icon needs only its id.
 */
import type { FunctionOpenRef as Row } from '../../../src/core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../src/core/defs/eFnId';
import { byLevel, byStory } from './gates';

/** Fields of a row that say what unlocks the feature, and whether a dialog announces it. */
type Gate = Pick<Row, 'desc' | 'openCondition' | 'dialog'>;

const blank: Omit<Row, 'refId' | keyof Gate> = {
  name: '',
  parentId: 0,
  type: 0,
  mainPosition: 0,
  order: 0,
  icon: '',
  icon2: '',
  getWayRefId: 0,
  showLeftTime: 0,
  isKf: 0,
  aniPlay: 0,
  wxGameHide: 0,
  cumulativeCharge: 0,
  vipOpen: 0,
  timeDays: 0,
  showCondition: null,
  openCondition1: 0,
};

// ---- places of icons in the main city

/** Large icon at the top, for a feature that players use every day. */
export const largeIcon = { type: 1, mainPosition: 2 };
/** Small icon at the right edge of the main city. */
export const smallIcon = { type: 1, mainPosition: 1 };
/** Icon in the menu of offers, for a feature that sells something. The reviewers of app stores don't see it. */
export const offer = { type: 1, parentId: eFnId.SuperOneyuan, wxGameHide: 1 };
/** Icon in the menu of offers, for a feature that sells nothing. The reviewers of app stores see it. */
export const besideOffers = { ...offer, wxGameHide: 0 };
/** Icon in the menu of timed activities. */
export const event = { type: 1, parentId: eFnId.WeekendFrenzy };
/**
 * Icon in the menu of timed activities, for an activity that sells something. The reviewers of app stores don't see it.
 */
export const sellingEvent = { ...event, wxGameHide: 1 };
/** Icon on the home tab of the main city. */
export const homeIcon = { type: 3 };

// ---- conditions that unlock features

/** Level that no player reaches. */
const NEVER = 9999;
const closed: Gate = {
  desc: '敬请期待',
  dialog: 0,
  openCondition: { type: 'targetLevel', target: NEVER, condition: 0 },
};

const gates = new Map<eFnId, Gate>();
for (const [target, fnIds] of byLevel) {
  const openCondition = target > 1 ? { type: 'targetLevel', target, condition: 0 } : null;
  fnIds.forEach((id, index) => {
    const isPresented = target > 1 && index === 0;
    gates.set(id, { desc: `角色等级${target}级开启`, dialog: isPresented ? 1 : 0, openCondition });
  });
}
for (const [passed, condition, fnIds] of byStory) {
  const desc = `通关剧情关卡${Math.floor(passed / 100)}-${passed % 100}开启`;
  for (const id of fnIds)
    gates.set(id, { desc, dialog: 0, openCondition: { type: 'finishStage', target: 0, condition } });
}

/** Returns the row for a feature that the sandbox has, with the condition that unlocks the feature. */
export function stands(refId: eFnId, own: Partial<Omit<Row, 'refId'>> = {}): Row {
  const gate = gates.get(refId);
  if (!gate) throw new Error(`gates.ts doesn't say when the feature ${eFnId[refId]} (${refId}) opens`);
  // The dialog that announces a feature needs a picture, even if the city shows no icon for the feature.
  return { ...blank, ...gate, refId, icon2: gate.dialog && !own.icon ? eFnId[refId] : '', ...own };
}

/**
 * Returns a row that locks a feature which the sandbox doesn't have. Without a row, the client would unlock the
 * feature.
 */
export const shut = (refId: eFnId): Row => ({ ...blank, ...closed, refId });
