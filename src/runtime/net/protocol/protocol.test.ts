/*
 * Pins the bytes that the codec writes and the rules for reading them back. The encoding tests
 * compare with literal hex, so a mistake that encoder and decoder share can't hide. The decoding
 * tests check values, unknown data and cut-off input. The last tests check tables instead of
 * bytes: which message types belong to a command code, and which numbers two item type enums
 * share.
 */
import { describe, expect, it } from 'vitest';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { CmdCode } from '../CmdCode';
import { CmdItemType } from './enums';
import {
  decodeClientData,
  decodePush,
  decodeReply,
  decodeRequest,
  encodeClientData,
  encodePush,
  encodeReply,
  encodeRequest,
  isMessage,
} from './protocol';

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');
/**
 * Zero bytes decode to a message without any set fields, so tests can use them to look up the type
 * name of a command's message.
 */
const nothing = new Uint8Array();

describe('an encoded request', () => {
  // A tag here is the field number times eight plus the wire type: `10 01` sets field 2 to 1, and
  // `22 00` is an empty text in field 4.
  it.each([
    ['contains required fields with their default values', encodeRequest(CmdCode.SendChat, {}), '100118012200'],
    [
      'leaves out fields that are not set',
      encodeRequest(CmdCode.SendChat, { targetPlayerId: 7, channel: 3, msg: 'hi' }),
      '08071003180122026869',
    ],
    [
      'contains fields that are set to their default value',
      encodeRequest(CmdCode.GetPrivateChatInfo, { targetPlayerId: 5, targetServerId: 0 }),
      '08051000',
    ],
    [
      'leaves out fields that are null',
      encodeRequest(CmdCode.GetPrivateChatInfo, { targetPlayerId: 5, targetServerId: null as never }),
      '0805',
    ],
    [
      'keeps 64-bit numbers',
      encodeRequest(CmdCode.PlayerGmItem, { itemId: 1, count: 2n ** 32n }),
      '08011080808080101800',
    ],
    [
      'repeats the tag for each element of a list',
      encodeRequest(CmdCode.PlayerAllData, { cmdCode: [1024, 1001] }),
      '08800808e907',
    ],
    [
      'writes negative numbers in ten bytes',
      encodeRequest(CmdCode.GuideStart, { groupId: -1 }),
      '08ffffffffffffffffff01',
    ],
    [
      'leaves out null fields of nested messages',
      encodeRequest(CmdCode.FriendApply, { player: { playerId: 5, serverId: null as never } }),
      '0a020805',
    ],
  ])('%s', (_, bytes, expected) => expect(hex(bytes)).toBe(expected));

  it('leaves out the unset fields of a decoded request, although these fields have default values', () => {
    const other = decodeRequest(CmdCode.OtherPlayerInfo, Uint8Array.of(8, 5));
    // This 0 comes from the prototype of the decoded message. `complete` copies only own
    // properties of such a record, so the 0 doesn't reach the bytes below.
    expect(other.targetPlayerId).toBe(0);
    expect(hex(encodeRequest(CmdCode.OtherPlayerDesc, other as never))).toBe('0805');
  });

  it('is sent in an envelope without any fields of the previous request', () => {
    const full = { messageId: 2002, clientIndex: 300, clientTime: 2n ** 41n, operationId: '点', uiPath: 'a/b' };
    const first = encodeClientData({ ...full, data: new Uint8Array([1, 2]) });
    // Both calls fail when a tag is already in the shared writer, the second even after a whole
    // `messageId`. If the writer weren't emptied, these bytes would precede `0807`.
    expect(() => encodeClientData({ messageId: Number.NaN })).toThrow();
    expect(() => encodeClientData({ messageId: 1, clientIndex: Number.NaN })).toThrow();
    expect(hex(encodeClientData({ messageId: 7 }))).toBe('0807');
    expect(decodeClientData(first)).toMatchObject({ ...full, data: new Uint8Array([1, 2]) });
  });

  it("can't be created without a required nested message", () => {
    // `complete` finds no default for a nested message, so the field stays unset and the library's
    // error names it.
    expect(() => encodeRequest(CmdCode.FriendApply, {})).toThrow('player');
  });
});

it("leaves out fields of replies that have their default value, so that tests don't rely on them", () => {
  const item = { itemRefId: 7, count: 0n, itemType: 0, lock: false, ext: '' };
  // `0a 02` starts a list element of two bytes, and `08 07` is its `itemRefId`. Defaults are thus
  // dropped inside nested messages too.
  expect(hex(encodeReply(CmdCode.ItemList, { item: [item] }))).toBe('0a020807');
});

describe('decoding', () => {
  it('keeps unknown enum values, and numbers of more than 53 bits', () => {
    // 2^60 + 1 has no exact double, so a detour through `number` would lose the 1.
    const item = [{ itemRefId: 100001, count: 2n ** 60n + 1n, itemType: 999 }, { itemType: CmdItemType.pet }];
    const reply = decodeReply(CmdCode.ItemList, encodeReply(CmdCode.ItemList, { item }));
    expect(reply.item).toMatchObject(item);
    expect(reply.item[1].count).toBe(0n);
    expect(isMessage(reply.item[0], 'CmdItemVO')).toBe(true);
    expect(isMessage(reply, 'CmdItemVO')).toBe(false);
  });

  it('skips unknown fields, which newer servers may send', () => {
    // One unknown field of each kind: a number, eight bytes, a text, a group, and four bytes.
    const newer = Buffer.from(`${'0805'}${'11'}${'00'.repeat(8)}${'1a026869'}${'23080124'}${'2d00000000'}`, 'hex');
    expect(Object.keys(decodeReply(CmdCode.ChatRefMsg, newer))).toEqual(['$typeName']);
  });

  it('fails if bytes are missing at the end', () => {
    const bytes = encodePush(CmdCode.HourRefreshBc, { hour: 5 });
    expect(decodePush(CmdCode.HourRefreshBc, bytes).hour).toBe(5);
    expect(() => decodePush(CmdCode.HourRefreshBc, bytes.subarray(0, 1))).toThrow();
  });
});

describe('the messages of a command', () => {
  it('are defined for every command code, and belong to only one command', () => {
    const codes = Object.values(CmdCode);
    const names = codes.map((code) => decodeReply(code as '1000', nothing).$typeName);
    expect([new Set(codes).size, new Set(names).size]).toEqual([codes.length, codes.length]);
  });

  // No single rule leads from these code names to the type names: `PlayerKick` gains `BC`,
  // `GuildExit` gains `RspMsg`, and `TaskInfoVobc` changes its case.
  it.each([
    [CmdCode.TaskInfoVobc, 'CmdTaskInfoVoBC'],
    [CmdCode.PlayerKick, 'CmdPlayerKickBC'],
    [CmdCode.GuildExit, 'CmdGuildExitRspMsg'],
    [CmdCode.DynamicActivityDelete, 'CmdDynamicActivityDeleteBC'],
  ] as const)('include a push with the code %s', (code, name) => {
    expect(decodePush(code, nothing).$typeName).toBe(name);
  });

  it("can't be encoded or decoded if the code is unknown or belongs to a push", () => {
    expect(() => decodeReply('999' as '1000', nothing)).toThrow('999');
    expect(() => encodeRequest(CmdCode.ItemBc as string as '1101', {})).toThrow('ItemBc');
  });
});

it('uses the same numbers for item types as the data tables, if both have the type', () => {
  const numbersOf = (kinds: object) => Object.entries(kinds).filter(([, value]) => typeof value === 'number');
  const types = new Map(numbersOf(eITEM_TYPE).map(([name, value]) => [value, name]));
  const shared = numbersOf(CmdItemType).filter(([, value]) => types.has(value));
  // Compares pairs of names because the spelling differs between the enums, as in `clothing
  // clothes`. If a number came to mean another type in one enum, its pair would change.
  expect(shared.map(([name, value]) => `${name} ${types.get(value)}`).sort()).toEqual([
    'cdkeyGift cdk',
    'clothing clothes',
    'dyActivityItem dyActivityItem',
    'furniture furniture',
    'pet pet',
    'soulmateCard soulmateCard',
    'talentReward talent',
    'talentTrainingMedicine training',
    'vehicle vehicle',
  ]);
});
