/** Server side of player data: the name, gift codes, and values that the client stores on the server. */
import { PlayerAttrType } from '../../../src/core/defs/PlayerAttrType';
import { readJson } from '../../../src/core/util/readJson';
import { CommonName } from '../../../src/model/common/CommonName';
import { CmdCode, cmdName } from '../../../src/runtime/net/CmdCode';
import type { CommandTypes } from '../../../src/runtime/net/protocol/protocol';
import { constant, constantText } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error, GameError } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST } from '../refusals';
import { reportFault } from '../reportFault';
import { redeem } from './cdKeyGift';
import { wornPlan } from './dress';

const NAME_TAKEN = 101;
const BAD_NAME = 1606;
const BAD_CODE = 1607;
const USED_CODE = 1608;
/** Gift codes from the operator, with their rewards. Each player can use a code once. */
const giftCodes = new Map([
  ['KAIZHANG', '1_100002_100,1_200118_1'],
  ['SHENGYI', '1_100001_2000'],
]);
/** How often players can change their name for free. */
const FREE_RENAMES = 2;
/** How many bytes of its own data a client can store on the server, for example which hints the player has seen. */
const MOST_NOTES = 2 ** 17;
/** Names of stored values that all players share. So far, only the list of players who hide their VIP badge. */
const sharedLists: readonly string[] = [CommonName.VipCustomerHead];
const [shortest, longest] = ['PLAYER_NICKNAME_MIN_LEN', 'PLAYER_NICKNAME_MAX_LEN'].map(constant);
const NOTHING = new Uint8Array();

type Texts = Record<string, string>;

export const record: Feature['record'] = ({ playerId, nickname, vipLevel, identityRefId, personality }) => ({
  playerId,
  nickname,
  vipLevel,
  identityRefId,
  personality,
});

export const handlers: Handlers = {
  [CmdCode.PlayerAllData]: ({ cmdCode = [] }, call) => ({
    data: cmdCode.flatMap((code) => {
      const data = startData(code, call);
      return data ? [{ cmdCode: code, data }] : [];
    }),
  }),

  [CmdCode.PlayerRename]({ newNickname = '' }, { player, server }) {
    rename(server, player, newNickname);
    return { newNickname };
  },

  [CmdCode.PlayerUseCdKey]({ code = '' }, call) {
    const typed = code.trim();
    const revealed = redeem(call.server, typed);
    if (revealed) return { reward: call.give(revealed) };
    if (revealed === '') throw error(USED_CODE);
    const goods = giftCodes.get(typed);
    if (!goods) throw error(BAD_CODE);
    const used = call.state<{ codes: string[] }>('giftCodes', () => ({ codes: [] }));
    if (used.codes.includes(typed)) throw error(USED_CODE);
    used.codes.push(typed);
    return { reward: call.give(goods) };
  },

  [CmdCode.PlayerGetAttrs]: (_, { server, player }) => ({
    attrs: [{ key: PlayerAttrType.CHANGE_NAME_COUNT, type: 'int', intValue: renamesOf(server, player).count }],
  }),

  [CmdCode.PlayerMansionInfo]: (_, call) => ({
    name: mansion(call).name,
    clothingInfo: wornPlan(call.server, call.player),
  }),
  [CmdCode.PlayerMansionSave]({ name = '' }, call) {
    if (Buffer.byteLength(name) > longest) throw error(BAD_NAME);
    mansion(call).name = name;
    return { name };
  },

  [CmdCode.PlayerAppendInfo]: (_, call) => ({ appends: entries(appends(call)) }),
  [CmdCode.PlayerAppendInfoSave]({ append }, call) {
    note(appends(call), append?.key ?? '', append?.value ?? '');
    return {};
  },

  [CmdCode.GlobalAppendInfo]: (_, call) => ({ appends: entries(globalAppends(call)) }),
  /** Stores a value that all clients read. Therefore the server only accepts known names and valid lists. */
  [CmdCode.GlobalAppendInfoSave]({ append: { key = '', value = '' } = {} }, call) {
    if (!sharedLists.includes(key) || !isListOfIds(value)) throw error(BAD_REQUEST);
    note(globalAppends(call), key, value);
    return {};
  },

  [CmdCode.PlayerGetTempData]({ dataName = '' }, call) {
    return { data: { playerId: call.player.playerId, dataName, data: tempData(call)[dataName] ?? '' } };
  },
  [CmdCode.PlayerSaveTempData]({ data }, call) {
    const { dataName = '', data: value = '' } = data ?? {};
    note(tempData(call), dataName, value);
    return { data: { playerId: call.player.playerId, dataName, data: value } };
  },
};

/**
 * Refuses names that are invalid or taken. The player's present name counts as taken, because a change costs diamonds.
 */
export function checkName(server: GameServer, name: string) {
  const length = Buffer.byteLength(name);
  if (length < shortest || length > longest || /[^\p{L}\p{M}\p{N}·]/u.test(name)) throw error(BAD_NAME);
  if (server.world.byName(name)) throw error(NAME_TAKEN);
}

/** Changes the player's name. The first changes are free. */
export function rename(server: GameServer, player: Player, name: string) {
  checkName(server, name);
  const renames = renamesOf(server, player);
  if (renames.count >= FREE_RENAMES) server.take(player, constantText('PLAYER_RENAME_COST'));
  renames.count++;
  player.nickname = name;
}

/** Returns the reply to one of the requests that the client sends together at login, or null if it fails. */
function startData(code: number, call: Call) {
  try {
    return call.server.reply(String(code) as keyof CommandTypes, NOTHING, call);
  } catch (refusal) {
    if (!(refusal instanceof GameError)) reportFault(`the login data lacks ${cmdName(String(code))}`, refusal);
    return null;
  }
}

const renamesOf = (server: GameServer, player: Player) => server.stateOf(player, 'renames', () => ({ count: 0 }));
const mansion = (call: Call) => call.state('mansion', () => ({ name: '' }));
const appends = (call: Call) => call.state<Texts>('appends', () => ({}));
const tempData = (call: Call) => call.state<Texts>('tempData', () => ({}));
const globalAppends = ({ server }: Call) => server.world.state<Texts>('appends', () => ({}));

function note(texts: Texts, key: string, value: string) {
  if (Buffer.byteLength(JSON.stringify({ ...texts, [key]: value })) > MOST_NOTES) throw error(BAD_REQUEST);
  texts[key] = value;
}

function isListOfIds(text: string) {
  const ids = readJson<unknown>(text, null);
  return Array.isArray(ids) && ids.every((id) => Number.isSafeInteger(id) && id > 0);
}

function entries(texts: Texts) {
  return Object.entries(texts).map(([key, value]) => ({ key, value }));
}
