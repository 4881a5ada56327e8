/** Tests the night tour (夜游), on which guild members show their outfits in a street for two hours each evening. */
import { expect, it } from 'vitest';
import { Hour, Minute } from '../../../core/defs/Constants';
import { RPMgr } from '../../../framework/RPMgr';
import { DressProxy } from '../../../model/dress/DressProxy';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { GuildConst } from '../../../model/guild/GuildConst';
import { GuildNoctivagantProxy } from '../../../model/guild/GuildNoctivagantProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { game } from '../../../testing/game';

// Plays one evening in a simulated game and records what the player sees at each stage, then
// compares all stages in one assertion. The waits carry the clock from noon into the open hours,
// past the end at 22:00 and finally past midnight, so their order and lengths matter.
it('starts the night tour in the evening, shows the members who join, and sends rewards by mail', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 8 } });
  const { re } = GuildNoctivagantProxy;
  const badge = () => RPMgr.isShow(GuildConst.NOCTIVAGANT_RED_POINT_PATH);
  await GuildProxy.re.sendGuildApplyReqMsg(2);
  await player.wait(500);
  await player.tap('imgNoctivagant');
  await player.wait(50);
  // `slice(0, -3)` cuts off the seconds, so 07:59:59 becomes 07:59 and the check doesn't depend on
  // the exact second.
  const noon = [player.sees('imgLock'), player.text('lbOpenLeftTime').slice(0, -3), badge()];
  // An outfit sent before the opening must be refused. The same call succeeds further down, once
  // the tour is open.
  await expect(re.sendGuildNoctivagantClothingBattle(DressProxy.re.getDressClothes())).rejects.toThrow();
  // Noon plus 8.5 hours is 20:30, which is half an hour into the tour.
  await player.wait(8 * Hour + 30 * Minute);
  const lit = [player.sees('boxOpenLeftTime'), badge(), re.getJoinCount() > 0, re.isJoinActivity()];
  await re.sendGuildNoctivagantClothingBattle(DressProxy.re.getDressClothes());
  await player.wait(500);
  const joined = [player.screen, re.isJoinActivity(), badge()];
  await player.wait(2 * Hour);
  const letter = EmailProxy.re.getEmailList().at(-1)?.vo;
  // Closes whatever lies above the main view, so that the next tap reaches `btnDress` there.
  while (player.screen !== 'GuildNoctivagantMainView') await player.close();
  await player.wait(2000);
  await player.tap('btnDress');
  const over = [player.screen, player.tip()];
  // It is now after midnight, and the count of joined members must be back at 0.
  await player.wait(2 * Hour);
  expect([noon, lit, joined, over, letter?.title, re.getJoinCount()]).toEqual([
    [true, '开启倒计时:07:59', false],
    [false, true, true, false],
    ['GuildNoctivagantDressResultView', true, false],
    ['GuildNoctivagantMainView', '每天20:00-22:00开启'],
    '夜游归来',
    0,
  ]);
});
