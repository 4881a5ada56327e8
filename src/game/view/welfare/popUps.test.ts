/** Tests the pop-ups that invite the player to subscribe to the game's messages, or to follow its social media page. */
import { expect, it, vi } from 'vitest';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { host } from '../../../framework/host';
import { OffLineUtils } from '../../../model/offLine/OffLineUtils';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

function hear(name: string) {
  const heard: unknown[] = [];
  EventCenter.ED.on(name, heard, (...args: unknown[]) => heard.push(...args, name));
  return heard;
}

it('shows the next pop-up after the player has closed the subscription pop-up or tapped its button', async () => {
  const { player } = await game({ open: 'WelfareWeiXinPushDialog', player: { level: 5 } });
  const closed = hear(NotifyName.WEI_XIN_CLOSE);
  await player.close();
  expect(closed.length).toBe(1);
  await player.open('WelfareWeiXinPushDialog');
  await player.tap('btnGo');
  expect([closed.length, player.screen]).toEqual([2, 'WelfareDialog']);
});

it('opens the social media page, or shows a tip if the web address is missing or unsafe', async () => {
  const { player } = await game({ open: 'WelfareWeiBoPushDialog' });
  const opened: unknown[] = [];
  // The second address would run a script inside the game's web page.
  for (const weiBoUrl of ['', 'javascript:void(0)']) {
    GameConfig.gameConfig().channelJsonConfigs = { weiBoUrl };
    await player.tap('btnGo');
    expect([player.tip(), player.screen]).toEqual(['请配置跳转链接', 'WelfareWeiBoPushDialog']);
    await player.wait(3000);
  }
  host.nativeRuntime = { setExternalLinkEx: (...args: unknown[]) => opened.push(args.slice(0, 3)) } as never;
  GameConfig.gameConfig().channelJsonConfigs = { weiBoUrl: 'https://example.com/us' };
  await player.tap('btnGo');
  host.nativeRuntime = null;
  // When the client runs as a mini-game inside a host app, it can't open web pages. It copies the address instead.
  host.isMiniGame = true;
  const copied = vi.spyOn(SdkPlatform.instance, 'copy');
  await player.tap('btnGo');
  host.isMiniGame = false;
  expect(copied).toHaveBeenCalledWith('https://example.com/us');
  expect(opened).toEqual([['https://example.com/us', 0, 0]]);
  const closed = hear(NotifyName.DIALOG_CLOSE);
  await player.close();
  expect(closed).toContain('WelfareWeiBoPushDialog');
});

it.each([
  ['', true, true],
  [`3601#${eFnId.WeiXinPush}`, true, false],
  // Without a host app, there are no messages to subscribe to.
  ['', false, false],
])(
  'shows the subscription pop-up on the second visit to the city if players can subscribe (hidden features: "%s", host app has messages: %s)',
  async (fnBlackList, hostCan, isInvited) => {
    vi.spyOn(SdkPlatform, 'hostCan').mockReturnValue(hostCan);
    const { player, server } = await game({ player: { level: 9 }, open: 'MainCityView' });
    OffLineUtils.init();
    GameConfig.gameConfig().channelJsonConfigs = { fnBlackList };
    await player.open('MainlineChapterView');
    server.give(player.record, [[eItem.RENOWN, 700]]);
    const before = await player.closeUntil('MainlineChapterView');
    await player.close();
    // The first visit to the city shows pop-ups about the player's new level. The subscription pop-up waits for the
    // next visit.
    const reached = await player.closeUntil('MainCityView');
    await player.open('PetBag');
    await player.close();
    const invited = await player.closeUntil('MainCityView');
    const isOffered = (seen: string[]) => seen.includes('WelfareWeiXinPushDialog');
    expect([before, reached, invited].map(isOffered)).toEqual([false, false, isInvited]);
  },
);
