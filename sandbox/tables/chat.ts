/** Data tables of the chat: settings, emoticons, automatic messages and error messages. */
import type { ChatFaceRef as Face } from '../../src/core/config/ChatFaceRefMgr';
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eChatFilterMsgShowType } from '../../src/core/defs/eChatFilterMsgShowType';
import { eFnId } from '../../src/core/defs/eFnId';
import { stands } from './support/functions';
import { hints } from './support/guideRows';
import { say } from './support/sayings';
import { mainTask, type TaskRow as Task } from './support/taskRow';

/**
 * Way 184 ties these tables together: its jump opens the chat feature declared here, and both the
 * main task and the daily task send the player there. The arrow function passes on only the id,
 * because map would otherwise hand `stands` the index as its second argument, where other tables
 * put the fields of the row.
 */
export const FunctionOpenRef = [eFnId.chat, eFnId.privateChat, eFnId.kfChat].map((id) => stands(id));

export const GetAwayRef: Way[] = [{ id: 184, name: '聊天', jumpClass: eFnId.chat, showJump: 1 }];

export const MainTaskRef = [mainTask(10841, '街坊们都在频道里闲聊，去打声招呼', { type: 'chat', target: 1 }, 184)];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid210);

export const DailyTaskRef: Task[] = [
  {
    id: 1023,
    sort: 23,
    desc: '和街坊们打个招呼',
    count: 1,
    finishCondition: { type: 'chat' },
    reward: '1_100005_100,1_100010_10',
    targetLocation: '184',
  },
];

export const ConstantRef: Constant[] = [
  { refId: 'CHAT_MSG_MIN_LEN', value: '1' },
  { refId: 'chatMaxNum', value: '200' },
  { refId: 'sysChatMaxNum', value: '100' },
  { refId: 'RemoteChatMax', value: '200' },
  { refId: 'CHAT_FRIENDSHIP_TIPS', value: '官方不会索要账号与密码，请勿轻信代充与转账。' },
];

/**
 * The position in this list fixes the id, image name and text code of an emoticon: 哭 is fourth, so
 * it gets refId 4, face4 and [哭]. Add new ones at the end, since an insertion would renumber all
 * that follow.
 */
const faces = ['笑', '乐', '羞', '哭', '怒', '惊', '困', '赞', '花', '财', '茶', '灯'];

export const ChatFaceRef: Face[] = faces.map((name, index) => ({
  refId: index + 1,
  faceHead: `face${index + 1}`,
  faceinstead: `[${name}]`,
}));

const player = '<a href="playerId_%s"><font color="#3a6ea5">%s</font></a>';

/**
 * The message takes three values in this order: the player's id inside the link, the text shown
 * for the link, and the level.
 */
export const GameServerMsgRef: Template[] = [
  say(1, `恭喜${player}晋升至<font color="#b23a22">%s级</font>，满街道贺！`, eChatFilterMsgShowType.None),
];

export const ResultCodeRef: Result[] = [
  { refId: 9001, tip: '这句话发不到这里' },
  { refId: 9002, tip: '字数不合适，请改一改再发' },
  { refId: 9003, tip: '玩家未加入商会' },
  { refId: 9004, tip: '需要添加为好友才可私聊' },
  { refId: 9005, tip: '对方暂时不想与您往来' },
  { refId: 9006, tip: '查无此人' },
  { refId: 9007, tip: '您被代言人禁言，暂时不能在世界频道发言' },
  { refId: 9008, tip: '间隔5秒才能发言' },
];
