/** Loads the list of current A/B tests, and the player's group in each test. */
import { BaseManager } from '../framework/BaseManager';
import { GameConfig } from '../runtime/boot/GameConfig';
import { LoginLog } from '../runtime/log/loggers';
import { Http } from '../runtime/net/Http';
import { AccountManager } from './account/AccountManager';

export class ABTestMgr extends BaseManager {
  /** Current A/B tests, as the operator's web server sends them. */
  config: unknown = null;
  /** The player's group in each A/B test. */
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

/** Requests data about A/B tests. Returns null if the request fails, because the game also works without them. */
async function ask(url: string, fields: object = {}): Promise<unknown> {
  if (!url) return null;
  try {
    const reply = await Http.post<{ content?: unknown }>(url, fields);
    return reply?.content ?? null;
  } catch {
    LoginLog.debug(`Can't load A/B tests from ${url}`);
    return null;
  }
}
