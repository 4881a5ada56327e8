/** At most a dozen round icons stand in the town's street: where more come, some wait. */
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Node } from '../../../engine';
import type { MainCityViewUI } from '../../../gen/ui/ui/mainCity/MainCityViewUI';
import { feastHours } from '../guildFeast/feastHours';

const MOST = 12;

export function makeRoom(view: MainCityViewUI) {
  const { btnChongb, boxFuncForeshow, boxMakeTotalTarget, viewGuildFeast } = view;
  // The guild's hall leads to its feast, too, and the banners to the ranks.
  const canWait = [btnChongb, boxFuncForeshow, boxMakeTotalTarget];
  if (!isFeastDay()) canWait.unshift(viewGuildFeast);
  const { limitGiftIconItem, newHandGiftIcon, tabRank, boxKefu } = view;
  const single = [...canWait, viewGuildFeast, limitGiftIconItem, newHandGiftIcon, tabRank, boxKefu];
  const lists = [view.listLeft, view.listRight, view.listLeftFunc, view.listRightFunc];
  const count = lists.reduce((sum, { length }) => sum + length, new Set(single.filter(isInSight)).size);
  for (const node of canWait.filter(isInSight).slice(0, Math.max(0, count - MOST))) node.visible = false;
}

/** What features place here shows and hides itself within its box. */
const isInSight = (box: Node) => box.visible && box.children.some(({ visible }) => visible);

const isFeastDay = () => TimerUtils.serverTime >= TimerUtils.zeroPoint(feastHours().start);
