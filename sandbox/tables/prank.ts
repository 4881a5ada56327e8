/** Data tables of pranks (恶作剧), the tricks that players play on each other in the chat. */
import type {
  InteractionRef as Interaction,
  InteractionOptionRef as Option,
} from '../../src/core/config/InteractionOptionRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eSysType } from '../../src/core/defs/eSysType';

/**
 * Defines the pranks, the pictures to choose from for each, and the texts about them. A picture
 * row points to its prank by `refId`, which repeats within `InteractionOptionRef`: four rows have
 * `refId` 1. That table is therefore keyed by `optionId`, which must stay unique.
 */
export const keys = { InteractionOptionRef: ['optionId'] };

export const InteractionRef: Interaction[] = [
  { refId: 1, name: '画花脸', text: '趁您打盹，给您画了张花脸！' },
  { refId: 2, name: '挂木牌', text: '在您门前挂了块木牌！' },
  { refId: 3, name: '泼墨汁', text: '手一滑，泼了您一身墨！' },
  { refId: 4, name: '灌米酒', text: '哄您喝下一坛米酒！' },
];

/**
 * Numbers the pictures from ten times `refId`: the second picture of prank 3 gets 31. A prank has
 * room for ten pictures, since an eleventh of prank 1 would get 20, the first id of prank 2. A
 * missing `icon2` becomes an empty string.
 */
const options = (
  refId: number,
  operateRefId: number,
  ...pictures: readonly (readonly [icon: string, icon2?: string])[]
) =>
  pictures.map(
    ([icon, icon2 = ''], index): Option => ({ optionId: 10 * refId + index, refId, operateRefId, icon, icon2 }),
  );

export const InteractionOptionRef: Option[] = [
  ...options(1, 1, ['face1'], ['face2'], ['face3'], ['face4']),
  ...options(2, 2, ['board1'], ['board2'], ['board3'], ['board4']),
  ...options(3, 3, ['ink1', 'inkBubble1'], ['ink2', 'inkBubble2']),
  ...options(4, 4, ['wine', 'wineBubble']),
];

/**
 * The daily limit and the duration are plain text here, so changing them alters only what players
 * read.
 */
export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.friendInteracr,
    desc: '互动规则_每种恶作剧每日可用三次，十分钟后自行消散。_对方的头像、木牌或气泡会随之改变，喝醉的人说话还会结巴。<br><br>同服往来_可送花、赠花篮，与好友一同研制。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 1768, tip: '这个玩笑开不得' },
  { refId: 1769, tip: '今日次数已用完' },
];
