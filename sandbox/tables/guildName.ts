/** Data tables of the guild prefix activity, where members add the guild's prefix to their names for rewards. */
import type { GameServerMsgRef as Template } from '../../src/core/config/GameServerMsgRefMgr';
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGameServerMsgRefId } from '../../src/core/defs/eGameServerMsgRefId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { event, stands } from './support/functions';
import { link, say } from './support/sayings';

/**
 * Ties a city button to its screen and adds the limits, the chat message and the tips of the
 * activity. The button's own fields come after `...event` so that they win over the shared
 * defaults.
 */
export const FunctionOpenRef = [
  stands(eFnId.guildMass, {
    ...event,
    name: '商会同名',
    icon: 'guildMass',
    order: 44,
    getWayRefId: eGetWay.guildName,
  }),
];

/**
 * The button's `getWayRefId` names this row, and `jumpClass` names the button's feature, so the
 * ids have to change together.
 */
export const GetAwayRef: Jump[] = [
  { id: eGetWay.guildName, name: '商会同名', jumpClass: eFnId.guildMass, showJump: 1 },
];

export const ConstantRef = [
  { refId: 'GUILDMASS_LIMITCHAR1', value: '2' },
  { refId: 'GUILDMASS_LIMITCHAR2', value: '6' },
];

export const GameServerMsgRef: Template[] = [
  say(eGameServerMsgRefId.guildName, `会长，快为商会定下前缀，大家好一同改名！${link('[商会同名]')}`),
];

/**
 * Tip 2982 spells out the allowed length of a prefix in words, so it does not follow a changed
 * limit.
 */
export const ResultCodeRef: Result[] = [
  { refId: 2981, tip: '商会的前缀已经定下了' },
  { refId: 2982, tip: '前缀须为一到两个字' },
  { refId: 2983, tip: '名字里须带有商会的前缀' },
];
