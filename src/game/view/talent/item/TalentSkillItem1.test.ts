/*
 * Plays one skill through its states with a single upgrade item: affordable, capped by stars, then
 * too expensive after a star is gained. Each step depends on the state that the previous one left
 * behind.
 */
import { expect, it } from 'vitest';
import { runCallback } from '../../../../engine';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../../model/talent/TalentUtil';
import { game } from '../../../../testing/game';
import { TalentSkillItem1 } from './TalentSkillItem1';

const FIRST = 900001;

it("upgrades a skill up to the limit that the talent's stars allow, and says what the next level requires", async () => {
  const { player } = await game({ player: { items: { 200069: 1 } } });
  const item = new TalentSkillItem1();
  // Calls `setData` again on each read, because the entry doesn't refresh itself. A hidden label
  // yields `false` instead of its text.
  const show = () => {
    const talent = TalentProxy.re.getTalentInfoVO(FIRST);
    item.setData(TalentUtil.getTalentSkill(FIRST)[0], FIRST, talent?.star ?? 0);
    return [item.uiSkill.lbLevel.text, item.boxCost.visible && item.lbCost.text, item.lbTip.visible && item.lbTip.text];
  };
  const tap = async () => {
    runCallback(item.btnLvUp.clickHandler, { target: item.btnLvUp });
    await player.wait(1000);
  };
  expect(show()).toEqual(['LV.1', '1/1', false]);
  await tap();
  expect(show()).toEqual(['LV.2', false, '1星可升级']);
  await tap();
  expect(player.tip()).toBe('门客升至1星可升级练技');
  // The new star lifts the cap, so the cost returns: 2 items needed, and the only one is already
  // spent.
  await TalentProxy.re.sendTalentStarUp(FIRST);
  expect(show()).toEqual(['LV.2', '0/2', false]);
  await tap();
  expect(player.tip()).toContain('不足');
});
