/**
 * Data tables of the word collection (集字纳福): the words that players collect, and the phrases that they exchange for
 * rewards.
 */
import { CmdItemType } from '../../../src/runtime/net/protocol/enums';
import { stack } from './stacks';

const FIRST = 201340;
const characters = [...'生意兴隆财源广进花好月圆'];

export const words = characters.map((name, index) => ({ refId: FIRST + index, name }));
export const WORD = CmdItemType.dyActivityItem;

const costOf = (text: string) => [...text].map((name) => stack(FIRST + characters.indexOf(name), 1)).join(',');

export const blessings = [
  { text: '生意兴隆', reward: '1_200118_5,1_100002_50', count: 3 },
  { text: '财源广进', reward: '1_100005_3000,1_100002_50', count: 3 },
  { text: '花好月圆', reward: '1_200127_5,1_100002_50', count: 3 },
].map(({ text, reward, count }, index) => ({ refId: index + 1, cost: costOf(text), reward, count }));
