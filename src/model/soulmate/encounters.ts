/**
 * Shows chance meetings with soulmates (知己): a single one as a story scene, several only as messages about the rewards.
 */
import { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { Lang } from '../../core/text/Lang';
import { timer } from '../../engine';
import { copyMessage } from '../../framework/copyMessage';
import { Vector } from '../../framework/Vector';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdSoulmateRandomDialogRspMsg, CmdSoulmateRandomDialogVO } from '../../gen/proto/soulmate_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { GuildFeastRefMgr } from '../guild/config/GuildFeastRefMgr';
import { showGainTips } from '../item/showGains';
import { PlotUtil } from '../plot/PlotUtil';
import { SoulmateRefMgr } from './config/SoulmateRefMgr';

/** Milliseconds between messages. If the player meets several soulmates at once, each meeting has its own message. */
const STEP = 1000;
/** Owner of the timers for delayed messages, so that they can be cancelled together. */
const owner = {};

/** Returns the IDs of items that players collect for the guild feast. */
const feastItems = () => GuildFeastRefMgr.it.getGuildFeastTaskRefItemRefIds();

/**
 * Finds the skill points (心悦值) among the rewards of a chance meeting. All other rewards are items for the guild feast.
 */
export function getDelightedItem(rewards: readonly CmdItemVO[]) {
  const tasks = feastItems();
  return rewards.find(({ itemRefId }) => !tasks.includes(itemRefId));
}

/** Adds those `rewards` to `found` that are items for the guild feast. */
export function getGuildFeastTaskRefItems(rewards: readonly CmdItemVO[], found: Vector<CmdItemVO>) {
  const tasks = feastItems();
  for (const reward of rewards) {
    if (!tasks.includes(reward.itemRefId)) continue;
    const known = found.get(reward.itemRefId);
    found.set(reward.itemRefId, { ...copyMessage(reward), count: reward.count + (known?.count ?? 0n) });
  }
}

/** Shows how many skill points (心悦值) a soulmate has just given to the player. */
export function tellDelight({ soulmateRefId, reward }: CmdSoulmateRandomDialogVO) {
  const delight = getDelightedItem(reward);
  const name = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)?.name;
  if (delight) UIHelper.showTips(`${name}${Lang.Lang.lb69}${delight.count}`);
}

export const tellFeastItems = (found: Vector<CmdItemVO>) => showGainTips(found.values);

export function showEncounters({ oneClick, randomDialog, operationId }: CmdSoulmateRandomDialogRspMsg) {
  if (oneClick) tellDelights(randomDialog);
  else if (randomDialog.length) playScene(randomDialog[0], operationId);
}

export const clearEncounters = () => timer.clearAll(owner);

function tellDelights(encounters: readonly CmdSoulmateRandomDialogVO[]) {
  const found = Vector.create<CmdItemVO>();
  for (const [index, encounter] of encounters.entries()) {
    getGuildFeastTaskRefItems(encounter.reward, found);
    if (index) timer.once(index * STEP, owner, () => tellDelight(encounter));
    else tellDelight(encounter);
  }
  if (found.values.length) timer.once(encounters.length * STEP, owner, () => tellFeastItems(found));
}

function playScene(encounter: CmdSoulmateRandomDialogVO, operationId: string) {
  const bind = (name: string) => operationId && BeMgr.it.bindView(name, BeTransVO.createById(operationId));
  const onEnd = () => {
    bind('SoulmateRandomDialog');
    ViewMgr.it.pushByName('SoulmateRandomDialog', encounter);
  };
  bind('NewPlotDialog');
  PlotUtil.openPlotDialogView(encounter.dialogGroupId, eBackgroundMusic.Home, onEnd);
}
