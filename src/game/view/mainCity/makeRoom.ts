/** Hides the less important buttons on the main street if there are too many. */
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Node } from '../../../engine';
import type { MainCityViewUI } from '../../../gen/ui/ui/mainCity/MainCityViewUI';
import { feastHours } from '../guildFeast/feastHours';

const MOST = 12;

export function makeRoom(view: MainCityViewUI) {
  const { btnChongb, boxFuncForeshow, boxMakeTotalTarget, viewGuildFeast } = view;
  // Buttons that are hidden if there are too many. Players can still open ranking contests from the banners, and the
  // guild feast from the guild's screen.
  const canWait = [btnChongb, boxFuncForeshow, boxMakeTotalTarget];
  if (!isFeastDay()) canWait.unshift(viewGuildFeast);
  const { limitGiftIconItem, newHandGiftIcon, tabRank, boxKefu } = view;
  const single = [...canWait, viewGuildFeast, limitGiftIconItem, newHandGiftIcon, tabRank, boxKefu];
  const lists = [view.listLeft, view.listRight, view.listLeftFunc, view.listRightFunc];
  const count = lists.reduce((sum, { length }) => sum + length, new Set(single.filter(isInSight)).size);
  for (const node of canWait.filter(isInSight).slice(0, Math.max(0, count - MOST))) node.visible = false;
}

/** Returns true if the button in a box is visible. Features can hide their button without hiding the box. */
const isInSight = (box: Node) => box.visible && box.children.some(({ visible }) => visible);

/** Returns true on the day of the guild feast and after it. */
const isFeastDay = () => TimerUtils.serverTime >= TimerUtils.zeroPoint(feastHours().start);
