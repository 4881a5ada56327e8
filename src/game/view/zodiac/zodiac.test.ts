/**
 * Tests the zodiac (生肖守护): players upgrade points one after another to strengthen one country's talents (staff
 * members).
 */
import { expect, it } from 'vitest';
import { eItem } from '../../../core/defs/eItem';
import { tap } from '../../../engine/testing/pointer';
import { RPMgr } from '../../../framework/RPMgr';
import { FightUtil } from '../../../model/talent/FightUtil';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { ZodiacMgr } from '../../../model/zodiac/ZodiacMgr';
import { game } from '../../../testing/game';

const [JADE, CORE] = [200125, 200126];
const [TANG, LIANG] = [900001, 900017];

it("upgrades the points of a zodiac board in order, and strengthens only the talents of the board's country", async () => {
  const { player, server } = await game({ open: 'ZodiacMainMediator', player: { level: 14 } });
  const merchant = player.record;
  const power = (id: number) => FightUtil.getTalentPower(id);
  const before = [power(TANG), power(LIANG)];
  expect(player.text('lbPoint')).toBe('启 (Lv.0)');
  // Each upgrade selects the next point. A quick second tap upgrades that one, too, because it costs the same item.
  await player.tapTwice('btnUp');
  expect([player.text('lbPoint'), player.owns(JADE)]).toEqual(['转 (Lv.0)', 8]);
  expect([power(TANG) > before[0], power(LIANG)]).toEqual([true, before[1]]);
  expect(power(TANG)).toBe(TalentProxy.re.getTalentPower(TANG));

  // The selected point stays selected when the player gets an item that isn't used for upgrades.
  tap(player.find('boxPoints').children[0]);
  server.give(merchant, [[eItem.DOLLAR, 1]]);
  await player.wait(100);
  expect(player.text('lbPoint')).toBe('启 (Lv.1)');

  const badge = RPTalentPath.zodiacCountryPath(1, 1);
  expect(RPMgr.isShow(badge)).toBe(true);
  server.take(merchant, [[JADE, 8]]);
  await player.wait(100);
  expect(RPMgr.isShow(badge)).toBe(false);
  await player.tap('btnUp');
  expect([player.screen, player.tip()]).toEqual(['ItemInfoDialog', '材料不足']);
  await player.close();

  server.give(merchant, [
    [JADE, 2000],
    [CORE, 2000],
  ]);
  await player.wait(100);
  expect(RPMgr.isShow(badge)).toBe(true);
  for (let taps = 0; taps < 6 * 5; taps++) {
    if (player.sees('btnUp')) await player.tap('btnUp');
  }
  expect([ZodiacMgr.it.getZodiacCompleteCount(1), ZodiacMgr.it.getZodiacUnLockTips(2)]).toEqual([
    1,
    '再点满1个国家的子鼠·守仓解锁丑牛·负重',
  ]);
});

it('pays no rarer item with the second half of a double tap', async () => {
  const items = { [JADE]: 20, [CORE]: 20 };
  const { player } = await game({ open: 'ZodiacMainMediator', player: { level: 14, items } });
  while (player.text('lbPoint') !== '圆 (Lv.2)') {
    await player.tap('btnUp');
    await player.wait(500);
  }
  // Level 3 costs jade, level 4 the rarer star cores.
  await player.tapTwice('btnUp');
  expect([player.text('lbPoint'), player.owns(CORE)]).toEqual(['圆 (Lv.3)', 20]);
});
