/** Converts data about payments and players to the format that several platforms expect. */
import type { PayInfo } from './PaymentRequest';
import type { SdkPlatform } from './SdkPlatform';
import type { SdkInfoSubmitType } from './sdkInfoSubmitType';

/**
 * Factor between the amount in a `PaymentRequest`, where one yuan is 100, and the amount for some platforms' SDKs,
 * where one yuan is 10,000.
 */
export const AMOUNT_FACTOR = 100;

/** Events that are reported to the platforms' SDKs, and the SDKs' names for them. */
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

/** Returns the report about an event for the platforms' SDKs, or null if they don't need it. */
export function h5Report(type: SdkInfoSubmitType, role: ReturnType<SdkPlatform['getPlayerInfo']>) {
  const eventType = roleEvents[type];
  if (!eventType) return null;
  const { openId, serverId, serverName, roleId, roleName, roleLevel, vipLevel, power } = role;
  return { eventType, openId, serverId, serverName, roleId, roleName, roleLevel, roleVip: vipLevel, roleScore: power };
}

/** Returns a text that the player has typed, in the format for the platform's text check. */
export function typedText(content: string, source: string, serverId = 0) {
  return { serverId: String(serverId), content, source };
}
