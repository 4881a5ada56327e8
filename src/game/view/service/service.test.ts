/**
 * Tests of customer service, and of links to a partner's app where players get rewards. Both are offered only if the
 * platform's settings say so.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { channelDocument } from '../../../../sandbox/backend/samples';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { Localization } from '../../../login/localization/Localization';
import { CustomerProxy } from '../../../model/service/CustomerProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { MainCityIconCustomChecker } from '../mainCity/MainCityIconCustomChecker';

/**
 * Each test gets a new game with a level 6 player, changes the platform's settings through
 * `offer`, and checks what the client then shows: icons, a badge or the screen on top. The
 * settings must be in place before the step that makes the client evaluate them, such as a payment
 * or the opening of the city screen.
 */
let player: TestPlayer;
let server: GameServer;

/**
 * Lays `settings` over the channel's sample document before parsing it, so keys that a test leaves
 * out keep the sample's values.
 */
function offer(settings: Record<string, string>, channelPackage = 'sandbox') {
  const document = channelDocument(channelPackage);
  Object.assign(document.gameConfig.channelJsonConfigs, settings);
  GameConfig.parseConfig(document);
}
const hasIcon = (fnId: eFnId) =>
  MainCityIconCustomChecker.isShowIcon(FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId) ?? undefined);

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 6 } }));
});

// Each row holds settings and the expected result after a payment of 60. A threshold of 60 is met
// and one of 61 is not. The list '12,21' contains the digit 1 but must still fail, while '12,1'
// passes, so entries have to be compared as whole numbers and not as parts of a text.
it.each([
  [{}, false],
  [{ vipCustomerRecharge: '60' }, true],
  [{ vipCustomerRecharge: '61' }, false],
  [{ vipCustomerRecharge: '60', vipCustomerServers: '12,21' }, false],
  [{ vipCustomerRecharge: '60', vipCustomerServers: '12,1' }, true],
  [{ vipCustomerRecharge: '60', vipCustomerChannel: 'elsewhere' }, false],
  [{ vipCustomerRecharge: '60', vipCustomerPackage: 'elsewhere' }, false],
])('with the settings %j, offers customer service for VIPs after a payment: %s', async (settings, isOffered) => {
  offer(settings);
  // The payment alone must lead to the offer, as this test doesn't call `checkVipCustomer` itself.
  server.give(player.record, [[eItem.VIP_EXP, 60]]);
  await player.wait(1000);
  expect([CustomerProxy.re.showVipCustomer, hasIcon(eFnId.vipCustomer)]).toEqual([isOffered, isOffered]);
});

it('shows a badge for VIP customer service until the player has opened its dialog', async () => {
  offer({ vipCustomerRecharge: '0' });
  const hasBadge = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.vipCustomer));
  // With a threshold of 0 no payment is needed, so the test starts the check by hand.
  CustomerProxy.re.checkVipCustomer();
  await player.wait(1000);
  expect(hasBadge()).toBe(true);
  await player.open('VipCustomerView');
  await player.tap('box');
  await player.wait(1000);
  // The tap on the box has closed the dialog too, hence the empty screen name.
  expect([hasBadge(), player.screen]).toEqual([false, '']);
});

it('offers the partner app if its address is set, and opens the app with that address', async () => {
  const opened = vi.fn();
  SdkPlatform.instance = Object.assign(new SdkPlatform(), { openTeShanApp: opened });
  // Shows first that both icons are absent under the default settings, so that the next check
  // proves the effect of the partner's settings.
  expect([eFnId.TeShanVq, eFnId.TeShanKw].map(hasIcon)).toEqual([false, false]);
  offer({}, 'partner');
  expect([eFnId.TeShanVq, eFnId.TeShanKw].map(hasIcon)).toEqual([true, true]);
  await player.open('MainCityView');
  // The test opens only the city screen; the partner's dialog is expected to appear on top of it
  // by itself.
  expect(player.screen).toBe('PtvqMainDialog');
  await player.tap('btnReward');
  expect(opened).toHaveBeenCalledWith({ url: 'https://partner.invalid/gift' });
});

it('has a button for customer service on the city screen in some editions of the game', async () => {
  offer({ kefuUrl: 'https://community.invalid' });
  // Like the address, the edition's rules are set before the city screen opens.
  Localization.pvCnRules();
  await player.open('MainCityView');
  await player.tap('boxAddGroup');
  expect(player.screen).toBe('KefuMediator');
});
