/** Tests how long new players need until they own three shops, if they spend all their coins on shops. */
import { expect, it } from 'vitest';
import { table } from '../../../../sandbox/tables';
import { eBUILDING_INDUSTRY_STATE } from '../../../core/defs/eBUILDING_INDUSTRY_STATE';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import { IndustryLevelRefMgr } from '../../../model/building/config/IndustryLevelRefMgr';
import type { IndustryInfoVO } from '../../../model/building/IndustryInfoVO';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { MainTaskRef } from '../../../model/task/MainTaskRefMgr';
import { game } from '../../../testing/game';

/** Interval in seconds at which this test spends the player's coins on shops. */
const STEP = 5;
/**
 * The test doesn't play main tasks (quests) that have nothing to do with shops. It assumes that each takes this many
 * seconds.
 */
const ELSEWHERE = 30;

/**
 * Each item of the cost must be covered. An empty list counts as payable, because `every` is true
 * for it.
 */
const canPay = (costs: readonly { itemRefId: number; count: number }[]) =>
  costs.every(({ itemRefId, count }) => ItemUtils.getResItemNum(itemRefId) >= count);
const listOf = (cost = '') => ItemUtils.design2itemList(cost);
/**
 * A function rather than a constant, so each call sees the shops as they are after the latest
 * purchase.
 */
const shops = () => BuildingProxy.re.industryInfoVOs;
const own = () => shops().filter(({ isUnlock }) => isUnlock);
const hired = () => own().reduce((sum, { workerNum }) => sum + workerNum, 0);

/**
 * Spends in a fixed order: one level for each owned shop that can pay for it, then the next shop,
 * then workers.
 */
async function spend() {
  const { re } = BuildingProxy;
  for (const { refId, level } of own()) {
    if (canPay(listOf(IndustryLevelRefMgr.it.getIndustryLevelRefById(level)?.cost)))
      await re.sendBuildingLevelUp(refId);
  }
  const forSale = shops().find(({ state }) => state === eBUILDING_INDUSTRY_STATE.canUnlock);
  if (forSale) {
    if (canPay(listOf(forSale.buildBaseInfoVO.ref?.cost))) await re.sendUnlockIndustry(forSale.refId);
    // Returns even if the shop was too expensive, so the coins are saved for it and not spent on
    // workers.
    return;
  }
  const priceOf = ({ industryRefId, workerNum }: IndustryInfoVO) =>
    BuildingUtil.getRecruitNumCost(industryRefId, workerNum, 1);
  // Asks for the price again before each hire, because it depends on the number of workers. The
  // loop relies on the awaited call having updated coins and workers.
  for (const shop of own()) while (canPay(priceOf(shop))) await re.sendIndustryRecruitment(shop.refId, 1);
}

it('lets a new player extend the first shop', async () => {
  const { player } = await game({ open: 'IndustryMain', args: [1] });
  // Read before the tap, which leads to another screen.
  const isGrey = player.find('btnExtend').gray;
  await player.tap('btnExtend');
  expect([isGrey, player.screen]).toEqual([false, 'BuildingExtensionDialog']);
});

it('lets a new player buy the third shop within ten minutes', async () => {
  const { player, server } = await game({ open: 'MainCityView' });
  const her = player.record;
  // Copied first, since `sort` and the later `shift` change the array in place and would otherwise
  // alter the table.
  const tasks = [...table<MainTaskRef>('MainTaskRef')].sort((a, b) => a.id - b.id);
  let since = 0;
  // A task unrelated to shops takes its time from the end of the previous one: if that ended at
  // second 40, this one is done at second 70.
  const isDone = ({ finishCondition: { type, condition, target } }: MainTaskRef, now: number) => {
    if (type === 'shopLevel') return shops().some(({ refId, level }) => refId === condition && level >= target);
    return type === 'hire' ? hired() > 30 : now - since >= ELSEWHERE;
  };
  let seconds = 0;
  for (; own().length < 3 && seconds < 600; seconds += STEP) {
    await player.wait(STEP * 1000);
    await spend();
    if (!isDone(tasks[0], seconds)) continue;
    // Removes the finished task, so `tasks[0]` is the next one. The reward comes after `spend` and
    // is first used in the next round.
    server.give(her, tasks.shift()?.reward ?? '');
    since = seconds;
  }
  expect(own()).toHaveLength(3);
});
