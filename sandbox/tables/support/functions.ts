/**
 * Rows of the function-open table. A feature names its functions, their gates are known:
 * `export const FunctionOpenRef = [stands(eFnId.email, { ...smallIcon, name: '邮件', icon: 'email', order: 2, getWayRefId: 262 })]`.
 * Functions without an icon or a name need no more than their id.
 */
import type { FunctionOpenRef as Row } from '../../../src/core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../src/core/defs/eFnId';
import { byLevel, byStory } from './gates';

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

// ---- places in the main city

/** In the row at the top: what she needs every day. */
export const largeIcon = { type: 1, mainPosition: 2 };
/** In the small row below, at the right. */
export const smallIcon = { type: 1, mainPosition: 1 };
/** In the menu of what is sold; a store's reviewers don't see it where nothing may be. */
export const offer = { type: 1, parentId: eFnId.SuperOneyuan, wxGameHide: 1 };
/** Beside it, without being for sale. */
export const besideOffers = { ...offer, wxGameHide: 0 };
/** In the menu of all that goes on: contests, feasts, targets. A hundred more have room there. */
export const event = { type: 1, parentId: eFnId.WeekendFrenzy };
/** One that sells what it is about: a store's reviewers don't see it, either. */
export const sellingEvent = { ...event, wxGameHide: 1 };
/** At home. */
export const homeIcon = { type: 3 };

// ---- gates

/** No player gets that far. */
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

/** The row of a function whose feature stands. */
export function stands(refId: eFnId, own: Partial<Omit<Row, 'refId'>> = {}): Row {
  const gate = gates.get(refId);
  if (!gate) throw new Error(`gates.ts doesn't tell what opens the function ${eFnId[refId]} (${refId})`);
  // The dialog that presents it shows a picture, also where the city has no icon for it.
  return { ...blank, ...gate, refId, icon2: gate.dialog && !own.icon ? eFnId[refId] : '', ...own };
}

/** The row of a function whose feature doesn't stand. Without one it would count as open. */
export const shut = (refId: eFnId): Row => ({ ...blank, ...closed, refId });
