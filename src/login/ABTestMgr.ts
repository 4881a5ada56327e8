/** The player's part in the operator's A/B tests: which tests run, and the group the player is in. */
import { BaseManager } from '../framework/BaseManager';
import { GameConfig } from '../runtime/boot/GameConfig';
import { LoginLog } from '../runtime/log/loggers';
import { Http } from '../runtime/net/Http';
import { AccountManager } from './account/AccountManager';

export class ABTestMgr extends BaseManager {
  /** The tests that run, as the back office describes them. */
  config: unknown = null;
  /** The player's group in each of them. */
  groups: unknown = null;

  async loadConfig() {
    this.config = await ask(GameConfig.abTestConfigUrl);
  }

  async userGroup() {
    const { openId = '', deviceId = '' } = AccountManager.ins().getAccountInfo() ?? {};
    const serverId = AccountManager.ins().getLoginServer()?.id ?? 0;
    this.groups = await ask(GameConfig.getGameUrl().abTestUserGroup, { openId, deviceId, serverId });
  }
}

/** The game goes on without tests. */
async function ask(url: string, fields: object = {}): Promise<unknown> {
  if (!url) return null;
  try {
    const reply = await Http.post<{ content?: unknown }>(url, fields);
    return reply?.content ?? null;
  } catch {
    LoginLog.debug(`no A/B tests from ${url}`);
    return null;
  }
}
