/** Tests the test console (GM): who may use it, and what its commands do on the server. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Hour } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { eWebsiteType } from '../../../core/defs/eWebsiteType';
import { UnicodeUtil } from '../../../core/text/UnicodeUtil';
import type { ComboBox, TextInput } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { GmEnum } from '../../../model/gm/GmEnum';
import { GmUtils } from '../../../model/gm/GmUtils';
import { hasGm } from '../../../model/gm/hasGm';
import { GlobalData } from '../../../model/player/GlobalData';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { settings } from '../../../runtime/boot/settings';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Operates the console through its own widgets and checks the effect on the player and on the
 * sandbox server. Both variables are shared by the tests and get a new game before each one, with
 * a server that accepts console commands. `send` enters one complete command, so a test can call
 * it several times in a row.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  // Set again for each test, because the test of sites below changes the shared `GameConfig`.
  GameConfig.websiteType = eWebsiteType.internal;
  ({ player, server } = await game());
  server.isGm = () => true;
});

async function send(label: string, args: string) {
  await player.open('GmView');
  // The console attaches its `selectHandler` two frames after opening. Without this wait, the new
  // index would not reach `command`, and the button would send the command that was selected at
  // opening.
  await player.wait(100);
  player.find<ComboBox>('comGm').selectedIndex = GmEnum.labels.findIndex((text) => text.startsWith(label));
  // Must follow the selection, which overwrites the input field with the sample arguments of the
  // command.
  player.find<TextInput>('inputGm').text = args;
  await player.tap('btnGm');
  await player.wait(1100);
  while (player.screen) await player.close();
}

it('lets testers add items, payments and mail, set their level, and move the clock forward', async () => {
  const [before, now] = [player.owns(eItem.DIAMONDS), server.now()];
  await send('添加道具', '100002,1000');
  expect(player.owns(eItem.DIAMONDS) - before).toBe(1000);
  await send('设置等级', '9');
  await send('完成充值', '1001,2');
  await send('发送邮件', '贺信,恭喜,1_100002_100');
  await send('拨快时钟', '3');
  const letters = EmailProxy.re.getEmailList().filter(({ vo }) => vo.title === '贺信');
  // The values come from 设置等级, 完成充值 and 发送邮件, in this order.
  expect([GlobalData.player.level, GlobalData.player.accCharge, letters.length]).toEqual([9, 12, 1]);
  // The clock also runs on while the commands are sent, so the difference is more than the three
  // hours.
  expect(server.now() - now).toBeGreaterThan(3 * Hour);
});

it('gives the chosen item even if another command was selected before', async () => {
  await player.open('GmView');
  await player.wait(100);
  // With the guide command selected, the button would start a guide instead of sending anything if
  // the tap on the item didn't replace `command`.
  player.find<ComboBox>('comGm').selectedIndex = GmEnum.GUIDE;
  const before = player.owns(eItem.DIAMONDS);
  await player.choose(
    'list',
    GmUtils.getTypeList(GmUtils.ALL).findIndex(({ refId }) => refId === eItem.DIAMONDS),
  );
  await player.tap('btnGm');
  await player.wait(1100);
  // No arguments are typed in this test, so the amount of 1 comes from the command that the tap
  // filled in.
  expect(player.owns(eItem.DIAMONDS) - before).toBe(1);
});

it('refuses invalid arguments, and accounts that may not use the console', async () => {
  const before = player.owns(eItem.DIAMONDS);
  for (const args of ['100002,-5', '100002', '7,1', '']) await send('添加道具', args);
  // The console still opens on this site, so this call checks that the server itself refuses the
  // command.
  server.isGm = () => false;
  await send('添加道具', '100002,1000');
  expect(player.owns(eItem.DIAMONDS)).toBe(before);
});

// On the release site with the sandbox package, the `isGm` flag decides. The test package opens
// the console on the external test site without the flag, but not on the Korean one.
it.each([
  [eWebsiteType.release, 'sandbox', '', false],
  [eWebsiteType.release, 'sandbox', '1', true],
  [eWebsiteType.external_test, 'sandbox', '', false],
  [eWebsiteType.external_test, settings.gmPackages.test, '', true],
  [eWebsiteType.external_test_kr, settings.gmPackages.test, '', false],
])('site %s, package %s, isGm "%s": console available: %s', async (website, channelPackage, isGm, isOpen) => {
  Object.assign(GameConfig, { websiteType: website, channelPackage });
  Object.assign(GameConfig.gameConfig().channelJsonConfigs!, { isGm });
  expect(hasGm()).toBe(isOpen);
  await player.open('GmView');
  // A refused console destroys itself in `onInitUI`, so no mediator is left to find.
  expect(!!ViewMgr.it.getMediator('GmView')).toBe(isOpen);
});

// `FontTest` logs texts for which this check returns false. Accented letters, digits and
// punctuation pass, while Chinese characters don't.
it.each([
  ['Xin chào, Chưởng quỹ! 100%', true],
  ['掌柜', false],
])('%s is Vietnamese: %s', (text, isVietnamese) => {
  expect(UnicodeUtil.isVnLang(text)).toBe(isVietnamese);
});
