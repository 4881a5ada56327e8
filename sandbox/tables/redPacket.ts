/** Data tables of red packets (红包): how many diamonds are in them, who may give them out, and messages for the chat. */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eChatFilterMsgShowType } from '../../src/core/defs/eChatFilterMsgShowType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGameServerMsgRefId as Kind } from '../../src/core/defs/eGameServerMsgRefId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { RedPacketRef as Packet } from '../../src/model/redpacket/RedpacketMgr';
import { stands } from './support/functions';
import { say } from './support/sayings';

export const FunctionOpenRef = [stands(eFnId.Redpacket, { name: '红包' })];

/**
 * Values in this table are text, even when they are numbers, so keep the quotes. 3600 seconds are
 * one hour.
 */
export const ConstantRef: Constant[] = [
  { refId: 'redPacketDailyCount', value: '5' },
  { refId: 'redPacketTimeoutSeconds', value: '3600' },
];

/**
 * `diamondCount` is far above `count` in these rows, so that every share can hold at least one
 * diamond: 60 diamonds in 6 shares make 10 on average, and 500 in 25 make 20. `obtain` is the link
 * to the place where players earn the packet. It is 0 for the first packet, which arrives by
 * itself at midnight. `type` is 2 for the packet that goes to the spokesman's own guild, and 1 for
 * the others.
 */
export const RedPacketRef: Packet[] = [
  {
    refId: 1,
    type: 1,
    name: '街坊红包',
    desc: '生意兴隆，见者有份',
    diamondCount: 60,
    count: 6,
    obtain: 0,
    obtainDesc: '每日一个，零点送到',
  },
  {
    refId: 2,
    type: 1,
    name: '勤勉红包',
    desc: '天道酬勤，大家同喜',
    diamondCount: 100,
    count: 8,
    obtain: eGetWay.Daily_Task,
    obtainDesc: '每日完成5个日常任务',
  },
  {
    refId: 11,
    type: 1,
    name: '代言人红包',
    desc: '与全城街坊同喜',
    diamondCount: 500,
    count: 25,
    obtain: eGetWay.spokesman,
    obtainDesc: '代言人每日可发一个',
  },
  {
    refId: 12,
    type: 2,
    name: '代言人商会红包',
    desc: '一家人，有福同享',
    diamondCount: 300,
    count: 15,
    obtain: eGetWay.spokesman,
    obtainDesc: '代言人每日可发一个',
  },
];

/**
 * Gives all messages about red packets the same show type, so that the rows below need just an id
 * and a text.
 */
const tell = (refId: Kind, msg: string) => say(refId, msg, eChatFilterMsgShowType.None);

/**
 * The last message has two placeholders, which stand for the giver and then for the luckiest
 * player. Keep this order when you change the text, because the placeholders themselves don't say
 * which name belongs where.
 */
export const GameServerMsgRef: Template[] = [
  tell(Kind.redpacketWorld, '发了一个红包，快来抢！'),
  tell(Kind.redpacketWorldSpokesman, '代言人发了全服红包，快来抢！'),
  tell(Kind.redpacketGuildSpokesman, '代言人给自家商会发了红包，快来抢！'),
  tell(Kind.redpacketLootAll, '%s的红包已被抢完，手气最佳是%s。<a href="dataType">看看大家的手气</a>'),
];

export const ResultCodeRef: Result[] = [
  { refId: 9101, tip: '红包已不存在' },
  { refId: 9102, tip: '你手速太慢了，红包已经被抢完了' },
  { refId: 9103, tip: '该红包已过期' },
  { refId: 9104, tip: '本日可抢红包数已达上限' },
  { refId: 9105, tip: '这个红包你已经抢过了' },
];
