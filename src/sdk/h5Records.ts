/** What web channels and the short-video host are told of an order and of the player's role. */
import type { PayInfo } from './PaymentRequest';
import type { SdkPlatform } from './SdkPlatform';
import type { SdkInfoSubmitType } from './sdkInfoSubmitType';

/** They count in hundredths of what the operator lists. */
export const AMOUNT_FACTOR = 100;

/** The turns that they want to hear of. */
export const roleEvents: Partial<Record<SdkInfoSubmitType, string>> = {
  CreateRole: 'reg',
  EnterGame: 'login',
  LevelUp: 'level_up',
};

export function h5Order(info: PayInfo) {
  const { openId, serverId, serverName, productId, productName, productDesc } = info;
  return {
    openId,
    serverId,
    serverName,
    roleId: info.playerId,
    roleName: info.playerName,
    roleLevel: info.playerLevel,
    roleVip: info.vipLevel,
    roleScore: info.power,
    cpOrder: info.custom,
    productId,
    productName,
    productDesc,
    currency: 'CNY',
    amount: AMOUNT_FACTOR * info.amount,
  };
}

/** Nothing for a turn that they don't want to hear of. */
export function h5Report(type: SdkInfoSubmitType, role: ReturnType<SdkPlatform['getPlayerInfo']>) {
  const eventType = roleEvents[type];
  if (!eventType) return null;
  const { openId, serverId, serverName, roleId, roleName, roleLevel, vipLevel, power } = role;
  return { eventType, openId, serverId, serverName, roleId, roleName, roleLevel, roleVip: vipLevel, roleScore: power };
}

/** A text for the channel to check before others see it. */
export function typedText(content: string, source: string, serverId = 0) {
  return { serverId: String(serverId), content, source };
}
