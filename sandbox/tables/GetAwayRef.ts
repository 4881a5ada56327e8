/**
 * Sample data table of links that open screens. Icons use these links, and so do lists of places where players get an
 * item.
 */
import type { GetAwayRef as Row } from '../../src/core/config/GetAwayRefMgr';

export const GetAwayRef: Row[] = [
  { id: 1, name: '门客', jumpClass: 301, showJump: 1 },
  { id: 3, name: '剧情', jumpClass: 401, showJump: 1 },
  { id: 14, name: '个人信息', jumpClass: 0, showJump: 1 },
  { id: 16, name: '成就任务', jumpClass: 104, showJump: 1 },
  { id: 24, name: '福利', jumpClass: 1305, showJump: 1 },
  { id: 25, name: 'VIP', jumpClass: 1306, showJump: 1 },
  { id: 28, name: '行囊', jumpClass: 1, showJump: 1 },
  { id: 30, name: '兑换铜钱', jumpClass: 0, showJump: 1 },
  { id: 32, name: '每日任务', jumpClass: 104, showJump: 1 },
  { id: 45, name: '好友赠送', jumpClass: 110, showJump: 1 },
  { id: 59, name: '商会', jumpClass: 1702, showJump: 1 },
  { id: 98, name: '名人雅士', jumpClass: 1320, showJump: 1 },
  { id: 165, name: '伙伴招募', jumpClass: 308, showJump: 1 },
  { id: 185, name: '衣橱', jumpClass: 201, showJump: 1 },
  { id: 206, name: '有奖冲榜', jumpClass: 3615, showJump: 1 },
  { id: 237, name: '经营店铺', jumpClass: 101, showJump: 1 },
  { id: 219, name: '声望', jumpClass: 0, showJump: 1 },
  { id: 262, name: '邮件', jumpClass: 111, showJump: 1 },
];
