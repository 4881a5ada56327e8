/**
 * Sends copies of the player's chat messages to an outside service that checks them, if the platform's settings ask for
 * this. The web server of the game's operator signs each copy.
 */
import { PlatformType1 } from '../../core/defs/PlatformType1';
import { TimerUtils } from '../../core/util/TimerUtils';
import { AccountManager } from '../../login/account/AccountManager';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { settings } from '../../runtime/boot/settings';
import { NetLog } from '../../runtime/log/loggers';
import { Http } from '../../runtime/net/Http';
import type { ChatChannel } from '../../runtime/net/protocol/enums';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { GlobalData } from '../player/GlobalData';

const SIGN = '/client/tarnel/sign.do';
const REPORT = '/api/index.php?m=index&a=submitChat';
/** Messages are reported as this many seconds old, because the service that checks the chat refuses newer messages. */
const SECONDS_AGO = 5;

/**
 * Sends a copy of a chat message to the service that checks the chat. Failures are only logged. `partnerId` is the
 * receiver of a private message, or empty.
 */
export async function reportChat(channel: ChatChannel, content: string, partnerId: string) {
  const { bridgeUrl, channelJsonConfigs } = GameConfig.gameConfig();
  if (Number(channelJsonConfigs?.isSdkEjWqChat) !== 1 || !settings.chatReport.url) return;
  try {
    const who = whoSpeaks();
    const time = Math.floor(TimerUtils.serverTime / 1000);
    const sign = await signOf(bridgeUrl + SIGN, { ...who, time });
    const report = {
      appId: settings.chatReport.appId,
      userId: who.openId,
      serverId: who.serverId,
      roleName: GlobalData.player.nickname,
      roleId: who.playerId,
      ip: AccountManager.ins().getLoginServer()?.address ?? '',
      channel,
      os: systemNumber(SdkPlatform.instance.getSystemInfo().platform),
      time,
      chatTime: time - SECONDS_AGO,
      content,
      sign,
      chatUserId: partnerId,
      chatRoleName: partnerId,
      chatRoleId: partnerId,
    };
    const answer = await Http.post(settings.chatReport.url + REPORT, report, false, false);
    NetLog.log(`chat report: ${JSON.stringify(answer)}`);
  } catch {
    NetLog.log('chat report: the request failed');
  }
}

function whoSpeaks() {
  const accounts = AccountManager.ins();
  return {
    openId: accounts.getAccountInfo()?.openId ?? '',
    serverId: String(accounts.getLoginServer()?.id ?? ''),
    playerId: String(GlobalData.player.playerId),
  };
}

async function signOf(url: string, request: object): Promise<string> {
  NetLog.log(`chat report: ${url} ${JSON.stringify(request)}`);
  const answer = await Http.post<{ content?: string }>(url, request);
  return answer?.content ?? '';
}

/** Converts the name of an operating system into the number that `reportChat` sends. */
function systemNumber(name: unknown): number {
  return PlatformType1[String(name).toUpperCase() as keyof typeof PlatformType1] ?? PlatformType1.UNKNOWN;
}
