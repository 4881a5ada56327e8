/** Registers the commands: classes that run when certain notifications are sent. */
import { EMGWinType } from '../core/defs/EMGWinType';
import { getOpenName, MGNotifyName } from '../core/defs/MGNotifyName';
import { NotifyName } from '../core/defs/NotifyName';
import { AppFacade } from '../framework/AppFacade';
import type { Command } from '../framework/Command';
import { CmdCode } from '../runtime/net/CmdCode';

/**
 * A command needs a constructor without arguments. The class itself, not an instance, is handed to
 * `AppFacade`.
 */
export type CommandClass = new () => Command;

/**
 * Commands are listed by name, so this module needs no import of their classes. A name must equal
 * the key under which the class is stored in the map for `registerCommands()`; otherwise the
 * command is skipped without a message. One command can serve several notifications, and these can
 * come from the client's own names as well as from `CmdCode`.
 */
const commandList: readonly (readonly [command: string, notifications: readonly string[]])[] = [
  ['JumpCmd', [MGNotifyName.JumpEvent]],
  ['QoLoginCmd', [getOpenName(EMGWinType.Login)]],
  ['ActivityCmd', [NotifyName.Open_LimitCaravanView]],
  [
    'BuildingCmd',
    [
      NotifyName.REMOVE_RANDOM_EVENT,
      NotifyName.REFRESH_RANDOM_LIST_EVENT,
      NotifyName.RefreshNextFixedTime,
      CmdCode.IndustryInfoCanUnlockBc,
      CmdCode.BuildingBellReward,
      NotifyName.IndustryLuckyCatOpen,
    ],
  ],
  ['DressCmd', [CmdCode.PlayerMansionInfo]],
  ['GameLogicCmd', [NotifyName.GameRedPointInit, NotifyName.GameRedPointClear]],
  ['FightAttrChangeCmd', [NotifyName.FightAttrChangeCmd]],
  [
    'SocketReconnectCmd',
    [NotifyName.START_SOCKET_RECONNECT, NotifyName.SOCKET_RECONNECT_SUC, NotifyName.SOCKET_RECONNECT_FAIL],
  ],
  [
    'BeCmd',
    [
      MGNotifyName.SEND_BE_OPEN_CMD,
      MGNotifyName.SEND_BE_CLOSE_CMD,
      MGNotifyName.SEND_BE_NET_ADD_CMD,
      MGNotifyName.SEND_BE_NET_REMOVE_CMD,
      MGNotifyName.SEND_BE_NET_REWARD_CMD,
      MGNotifyName.SEND_BE_NET_BIND_VIEW_CMD,
      MGNotifyName.SEND_BE_NET_BIND_CODE_CMD,
    ],
  ],
  ['ShowCommonRewardCmd', [NotifyName.SHOW_COMMON_REWARD]],
  ['FightReportInfoCmd', [NotifyName.FIGHT_REPORT_INFO]],
  [
    'GameCmd',
    [
      NotifyName.GuideInit,
      NotifyName.GuideClear,
      MGNotifyName.NetError,
      CmdCode.HourRefreshBc,
      NotifyName.WebviewDialog,
    ],
  ],
  ['GuildCmd', [NotifyName.Open_GuildFeastMain, CmdCode.GuildFeastEnter]],
  ['ObservatoryCmd', [NotifyName.ObservatoryFeastOpenTips, NotifyName.ObservatoryFeastOpen]],
  ['CustomRumorCmd', [NotifyName.CustomRumorPop]],
  ['MainCityCmd', [NotifyName.MainCityFunctionBtns]],
  ['QoLogoutCmd', [NotifyName.OPEN_AGREESTATEMENT, NotifyName.REMOVE_PRE_LOADING_BG, NotifyName.FORCE_EXIT_GAME]],
];

/** Registers the commands whose classes have loaded. */
export function registerCommands(classes: ReadonlyMap<string, CommandClass>) {
  // The list drives the registration, not the map: a class that is loaded but not listed here is
  // ignored. Nothing is remembered between calls, so a second call with a fuller map also passes
  // the commands of the first call to `AppFacade` again.
  for (const [name, notifications] of commandList) {
    const type = classes.get(name);
    // Each notification is registered separately with the same class; `BuildingCmd`, for example,
    // leads to six registrations.
    if (type) for (const notification of notifications) AppFacade.it.registerCommand(notification, type);
  }
}
