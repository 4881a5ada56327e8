/** The start-up batch, the player's name, and the values that the client keeps on the server. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { CommandTypes } from '../../../src/runtime/net/protocol/protocol';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error, GameError } from '../GameError';
import { wornPlan } from './dress';

const NAME_TAKEN = 101;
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
    if (server.world.isNameTaken(newNickname, player)) throw error(NAME_TAKEN);
    player.nickname = newNickname;
    return { newNickname };
  },

  [CmdCode.PlayerMansionInfo]: (_, call) => ({
    name: mansion(call).name,
    clothingInfo: wornPlan(call.server, call.player),
  }),
  [CmdCode.PlayerMansionSave]({ name = '' }, call) {
    mansion(call).name = name;
    return { name };
  },

  [CmdCode.PlayerAppendInfo]: (_, call) => ({ appends: entries(appends(call)) }),
  [CmdCode.PlayerAppendInfoSave]({ append }, call) {
    appends(call)[append?.key ?? ''] = append?.value ?? '';
    return {};
  },

  [CmdCode.GlobalAppendInfo]: (_, call) => ({ appends: entries(globalAppends(call)) }),
  [CmdCode.GlobalAppendInfoSave]({ append }, call) {
    globalAppends(call)[append?.key ?? ''] = append?.value ?? '';
    return {};
  },

  [CmdCode.PlayerGetTempData]({ dataName = '' }, call) {
    return { data: { playerId: call.player.playerId, dataName, data: tempData(call)[dataName] ?? '' } };
  },
  [CmdCode.PlayerSaveTempData]({ data }, call) {
    const { dataName = '', data: value = '' } = data ?? {};
    tempData(call)[dataName] = value;
    return { data: { playerId: call.player.playerId, dataName, data: value } };
  },
};

/** A command that refuses is left out of the batch; the others still come. */
function startData(code: number, call: Call) {
  try {
    return call.server.reply(String(code) as keyof CommandTypes, NOTHING, call);
  } catch (refusal) {
    if (refusal instanceof GameError) return null;
    throw refusal;
  }
}

const mansion = (call: Call) => call.state('mansion', () => ({ name: '' }));
const appends = (call: Call) => call.state<Texts>('appends', () => ({}));
const tempData = (call: Call) => call.state<Texts>('tempData', () => ({}));
const globalAppends = ({ server }: Call) => server.world.state<Texts>('appends', () => ({}));

function entries(texts: Texts) {
  return Object.entries(texts).map(([key, value]) => ({ key, value }));
}
