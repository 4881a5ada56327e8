/** Sample data tables of portraits, portrait frames and chat bubbles. Each of them is also an item with the same id. */
import type { AvatarFrameRef as FrameRow } from '../../src/core/config/AvatarFrameRefMgr';
import type { AvatarRef as Row } from '../../src/core/config/AvatarRefMgr';
import type { ChatBubbleRef as BubbleRow } from '../../src/core/config/ChatBubbleMgr';

export const keys = {
  AvatarRef: ['avatarRefId'],
  AvatarFrameRef: ['avatarFrameRefId'],
  ChatBubbleRef: ['chatFaceRefId'],
};

export const AvatarRef: Row[] = [
  { avatarRefId: 1600001, desc: '创建角色即可获得', sort: 1, icon: 'me1' },
  { avatarRefId: 1600002, desc: '身份升至东家可获得', sort: 2, icon: 'me2' },
];

export const AvatarFrameRef: FrameRow[] = [
  { avatarFrameRefId: 1700001, desc: '创建角色即可获得', validDays: 0, sort: 1, icon: 'frame1' },
  { avatarFrameRefId: 1700002, desc: '每日签到满30天可获得', validDays: 30, sort: 2, icon: 'frame2' },
];

export const ChatBubbleRef: BubbleRow[] = [
  { chatFaceRefId: 1800001, name: '素笺', desc: '创建角色即可获得', validDays: 0, sort: 1, icon: 'qpk_1' },
  { chatFaceRefId: 1800002, name: '桃花笺', desc: '每日签到满15天可获得', validDays: 30, sort: 2, icon: 'qpk_2' },
];
