/**
 * Sample data with which `npm run shot` draws the screens for soulmates (知己): characters who like the player more with
 * each present.
 */
import { create } from '@bufbuild/protobuf';
import { Minute } from '../../src/core/defs/Constants';
import { eBackgroundMusic } from '../../src/core/defs/eBackgroundMusic';
import { eFnId } from '../../src/core/defs/eFnId';
import { eItem } from '../../src/core/defs/eItem';
import { sleep } from '../../src/core/util/sleep';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { timer } from '../../src/engine';
import type { Dictionary } from '../../src/framework/Dictionary';
import { CmdSoulmateListRspMsgSchema, type CmdSoulmateVO } from '../../src/gen/proto/soulmate_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { DressProxy } from '../../src/model/dress/DressProxy';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { ItemVO } from '../../src/model/item/ItemVO';
import { PlotUtil } from '../../src/model/plot/PlotUtil';
import { intimacyGains } from '../../src/model/soulmate/intimacyGains';
import { SoulmateProxy } from '../../src/model/soulmate/SoulmateProxy';
import { VipProxy } from '../../src/model/vip/VipProxy';
import { TaskState } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // In a locked chapter, the price for unlocking it is shown on top of the reward, so the reward can't be tapped.
  SoulmateMeetCardInfoDialog: { covered: ['imgReward'] },
};

const { Accepted, Achieved, Finished } = TaskState;

/** Sets how many of an item the player has. */
const own = (refId: number, count: number) =>
  (ItemProxy.re as unknown as { items: Dictionary<ItemVO> }).items.set(refId, new ItemVO(refId, count));

/** Sets which soulmates the player knows, and how close the player is to each of them. */
function know(...circle: readonly (readonly [id: number, intimacy: number, level: number])[]) {
  const soulmate = circle.map(([id, intimacy, level]): Init<CmdSoulmateVO> => {
    const clothing = [1, 2, 3, 4].slice(0, Math.ceil(level / 2)).map((index) => 461_000 + 100 * id + index);
    own(100_140 + id, intimacy);
    return {
      soulmateRefId: id,
      card: [0, 1].map((index) => ({ cardRefId: 800_000 + 2 * id - 1 + index })),
      clothingRefId: clothing.at(-1),
      intimacy: { level, oldLevel: level, intimacy: BigInt(intimacy) },
      skill: [1, 2, 3, 4, 5]
        .slice(0, level)
        .map((index) => ({ skillRefId: 10 * id + index, level: 3 * level - index })),
      clothing,
      biography: [Finished, level > 2 ? Achieved : Accepted, Accepted, Accepted].map((state, index) => ({
        soulmateRefId: id,
        refId: 10 * id + index + 1,
        state,
      })),
    };
  });
  SoulmateProxy.re.postSoulmateList(create(CmdSoulmateListRspMsgSchema, { soulmate } as object));
}

export const beginning = () => know([1, 20, 1]);
export const friends = () => know([1, 470, 4], [2, 200, 3], [4, 3_300, 10], [3, 70, 2]);

export const SoulmateDialog = beginning;
export const SoulmateDialog$friends = friends;
export const OtherSoulmateDialog = () => [
  { soulmateRefId: 2, intimacyLevel: 5, intimacy: 700 },
  { soulmateRefId: 4, intimacyLevel: 2, intimacy: 140 },
];
export const SoulmateUnlockDialog = () => [1];
/** Waits until the new soulmate has appeared on the screen. */
export const SoulmateUnlock$presented = async () => {
  ViewMgr.it.pushByName('SoulmateUnlockDialog', [3]);
  await sleep(1800);
};

const page = (id: number) => () => {
  friends();
  return [id];
};
export const SoulmatePlayerMainDialog = page(1);
export const SoulmatePlayerMainDialog$player = page(4);

/** Opens a soulmate's screen on one of its tabs. */
const onTab = (id: number, tab: number, then?: (page: SoulmatePlayerMainDialogScreen) => void) => async () => {
  friends();
  ViewMgr.it.pushByName('SoulmatePlayerMainDialog', [id]);
  const screen = ViewMgr.it.getMediator('SoulmatePlayerMainDialog') as unknown as SoulmatePlayerMainDialogScreen;
  screen.selectTab(tab);
  then?.(screen);
};

interface SoulmatePlayerMainDialogScreen {
  selectTab(index: number): void;
  pages: [unknown, { onTap(index: number, event: { stopPropagation(): void }): void }];
}

export const SoulmatePage$clothes = onTab(1, 0);
export const SoulmatePage$skills = onTab(1, 1, ({ pages }) => pages[1].onTap(1, { stopPropagation() {} }));
export const SoulmatePage$gifts = onTab(2, 2);

export const SoulmateGiftgivingDialog = page(1);
export const SoulmateUseItemDialog = () => [new ItemVO(200401, 5), 1];
export const SoulmateObtainIntimacyDialog = () => [1];
export const SoulmateIntimacyRewardDialog = () => {
  friends();
  return 1;
};
export const SoulmateIntimacyUpDialog = () => ({
  soulmateRefId: 2,
  intimacy: {
    oldLevel: 3,
    level: 4,
    intimacy: 300n,
    reward: [
      { itemRefId: 100002, count: 40n },
      { itemRefId: 200106, count: 1n },
    ],
  },
});
export const SoulmateIntimateGetTipDialog = () => {
  intimacyGains.push([4, 30], [1, 20], [2, 100]);
};
export const SoulmateDressTetryonDialog = () => {
  friends();
  return [2, 461204];
};
export const SoulmateDocumentDialog = () => {
  friends();
  return 1;
};
export const SoulmateDocument$unfolded = async () => {
  friends();
  // The server would refuse this reward, because the intimacy on the server is lower than in this sample.
  Object.assign(SoulmateProxy.re, { sendSoulmateBiographyReward: async () => {} });
  ViewMgr.it.pushByName('SoulmateDocumentDialog', 1);
  const screen = ViewMgr.it.getMediator('SoulmateDocumentDialog') as unknown as {
    entries: unknown[];
    onTap(entry: unknown): void;
  };
  screen.onTap(screen.entries[0]);
};
/**
 * Returns two soulmate cards, on which players read a soulmate's memories. The player has read all of the first card,
 * and half of the second.
 */
const readers = () => {
  friends();
  for (const refId of [800001, 800002]) own(refId, 1);
  const [first, second] = SoulmateProxy.re.getSoulmateInfo(1)?.cardVO ?? [];
  Object.assign(first.data, { unlockedLevel: 3, level: 3, rewardedLevel: [1, 2, 3] });
  Object.assign(second.data, { unlockedLevel: 2, level: 1, rewardedLevel: [] });
  return [first, second];
};
export const SoulmateMeetCardDialog = () => {
  readers();
  return 1;
};
export const SoulmateMeetCardInfoDialog = () => readers()[1];
export const SoulmateMeetCardInfoDialog$read = () => readers()[0];
export const SoulmateLockCardInfoDialog = () => {
  friends();
  return SoulmateProxy.re.getSoulmateInfo(4)?.cardVO[0];
};
export const SoulmateMeetRewardDialog = () => {
  const [, card] = readers();
  return [card, card.levelRef(3)];
};
export const SoulmateCardPreViewDialog = () => readers()[1];
export const SoulmateMeetCardProInfoDialog = () => readers()[1];

export const SoulmateRandomDialog = () => ({
  soulmateRefId: 3,
  dialogGroupId: 50302,
  reward: [{ itemRefId: 100133, count: 12n }],
});
/** Shows the story scene that plays when the player meets a soulmate in the city. */
export const SoulmateWalk$scene = async () => {
  PlotUtil.openPlotDialogView(50102, eBackgroundMusic.Home);
  await sleep(4000);
};

/** Loads the stages of a soulmate chapter from the server, and returns the stage with this id. */
const stageOf = async (stageRefId: number) => {
  await SoulmateProxy.re.sendSoulmateInfoStageList(1, Math.floor(stageRefId / 10));
  return SoulmateProxy.re.getSoulmateInfoStageList(stageRefId);
};
export const SoulmateHoneyClubDialog = () => 1;
/** Shows the screen for a player who has no stamina left. A countdown tells when they get more. */
export const SoulmateHoneyClubDialog$tired = () => {
  const until = TimerUtils.serverTime + 9 * Minute;
  VipProxy.re.getModuleLeftRestoreTime = (itemRefId) => (itemRefId === eItem.PHYSICAL ? until : 0);
  return 1;
};
export const SoulmateFlowerDialog = () => stageOf(112);
export const SoulmateRankingDialog = () => [1, 112];
export const SoulmateRewardPreviewDialog = () => [11];
export const SoulmateClearanceRewardDialog = async () => [1, await stageOf(112)];
export const SoulmateHoneyFastPass = async () => {
  await stageOf(112);
  return 112;
};

export const SoulmateShareDialog = () => [4, 461401, DressProxy.re.getDressClothes(true)];
export const CommonUse1Dialog = () => [eItem.ENERGY_DAN, eFnId.chooseByGod];

/** Shows the animation that plays after the player has given a present to the soulmate. */
export const SoulmateGift$given = async () => {
  friends();
  ViewMgr.it.pushByName('SoulmatePlayerMainDialog', [1]);
  const screen = ViewMgr.it.getMediator('SoulmatePlayerMainDialog') as unknown as { playGift(): void };
  await sleep(1500);
  // Repeats the animation. Otherwise, it would be over before the picture is taken.
  for (let times = 1; times < 12; times++) timer.once(times * 400, screen, screen.playGift, [], false);
};
