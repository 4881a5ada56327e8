/**
 * State and requests of cross-server features: which game servers share each feature, and whether the feature is open.
 */
import { Lang } from '../../core/text/Lang';
import { BaseProxy } from '../../framework/BaseProxy';
import { Dictionary } from '../../framework/Dictionary';
import { registered } from '../../framework/registered';
import { CmdCode } from './CmdCode';
import { netContext } from './netContext';
import { CmdRemoteFunction } from './protocol/enums';
import type { CommandTypes } from './protocol/protocol';
import { SocketClient } from './SocketClient';

type ServerGroups = CommandTypes[typeof CmdCode.ServerGroup]['rsp'];

export class RemoteProxy extends BaseProxy {
  static override readonly NAME = 'RemoteProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Server IDs by feature. Filled together with `_funcOpen` from the same reply.
   */
  private readonly _serverGroup = new Dictionary<number[]>();
  private readonly _funcOpen = new Dictionary<boolean>();

  /**
   * Handles the reply in the same way as `send50000`, so both ways of loading lead to the same
   * state.
   */
  override getInitReqFns() {
    return { cmdCode: CmdCode.ServerGroup, fn: (reply: ServerGroups) => this.post50000(reply) };
  }

  override async dealOClock() {
    await this.send50000();
  }

  override clear() {
    this._serverGroup.clear();
    this._funcOpen.clear();
  }

  /**
   * If the request is rejected, the caller gets the rejection, and the stored groups stay as they
   * were.
   */
  async send50000() {
    this.post50000(await SocketClient.it.send(CmdCode.ServerGroup));
  }

  getGroupServerIds(funcType: CmdRemoteFunction): number[] {
    return this._serverGroup.get(funcType) ?? [];
  }

  /**
   * A feature that no reply has mentioned counts as closed.
   */
  getFuncOpen(funcType: CmdRemoteFunction): boolean {
    return this._funcOpen.get(funcType) ?? false;
  }

  getGroupServerNames(funcType: CmdRemoteFunction): string[] {
    // A server without a known name is shown by its ID and a suffix, so the list has one entry for
    // each ID.
    return this.getGroupServerIds(funcType).map((id) => netContext.serverName(id) ?? id + Lang.x32);
  }

  getGroupServerStr(funcType: CmdRemoteFunction) {
    return this.getGroupServerNames(funcType).join(',');
  }

  getChatServerStr() {
    return this.getGroupServerStr(CmdRemoteFunction.KuaFuChat);
  }

  private post50000({ groups }: ServerGroups) {
    // Replaces only the features in this reply. Features that it doesn't mention keep their
    // earlier entries until `clear`.
    for (const { funcType, serverId, isOpen } of groups) {
      this._serverGroup.set(funcType, serverId);
      this._funcOpen.set(funcType, isOpen);
    }
    // Sent after both dictionaries are filled, so that listeners can read the new state at once.
    this.sendNotification(CmdCode.ServerGroup);
  }
}
