/** Lets a test player play the story to its end, to check which items players can earn there. */
import type { ClothingRef } from '../../src/core/config/ClothingRefMgr';
import { Second } from '../../src/core/defs/Constants';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdOptEnum } from '../../src/runtime/net/protocol/enums';
import { checkLook, clashesOf, lookOf } from '../game/features/dress';
import { clothingStageRef, judgeOutfit } from '../game/judge';
import { staffOf } from '../game/talents';
import { table } from '../tables';
import type { Earner } from './Earner';
import type { Earnings } from './Earnings';

const stages = table<{ stageRefId: number; clothingStageRefId: number }>('StageRef');
const clothes = table<ClothingRef>('ClothingRef');

const contestOf = (stageRefId?: number) => stages.find((row) => row.stageRefId === stageRefId)?.clothingStageRefId;

type Walker = Pick<Earner, 'server' | 'player' | 'ask'>;

/** Plays the story until the stage `level` is passed, or until the player can't go on. */
export async function walkStory(her: Walker, level: number) {
  const { server, player } = her;
  while (!server.sum(player, 'story', level)) {
    const stageRefId = (await her.ask(CmdCode.MainGetCurrentStage))?.stageId;
    const goesOn =
      (await her.ask(CmdCode.MainForward)) ??
      (await her.ask(CmdCode.MainOptSelect, { select: CmdOptEnum.A })) ??
      (await her.ask(CmdCode.MainTalentSelect, { talentRefId: [staffOf(server, player).talents[0].talentRefId] })) ??
      (await her.ask(CmdCode.MainDialogStage, { stageRefId })) ??
      (await her.ask(CmdCode.MainBossBattle))?.result?.isVictory ??
      (await her.ask(CmdCode.MainClothingBattle, { clothingRefId: bestLook(her, contestOf(stageRefId)) }))?.info?.star;
    if (!goesOn) return;
    server.ahead(3 * Second);
  }
}

/**
 * Returns the clothes with the best score for an outfit contest. Starts with what the player wears, and tries each
 * piece that they own.
 */
export function bestLook({ server, player }: Walker, contestRefId = 0) {
  const contest = clothingStageRef(contestRefId);
  let look = lookOf(server, player);
  if (!contest) return look;
  const scoreOf = (one: number[]) =>
    (judgeOutfit(one, contest).scoreInfo ?? []).reduce((sum, { score }) => sum + Number(score), 0);
  const typeOf = (refId: number) => clothes.find((row) => row.refId === refId)?.typeRefId;
  for (const { refId, typeRefId } of clothes.filter(({ refId }) => player.items[refId])) {
    const off = [typeRefId, ...clashesOf(typeRefId)];
    const other = [...look.filter((worn) => !off.includes(typeOf(worn) ?? 0)), refId];
    try {
      checkLook(player, other);
      if (scoreOf(other) > scoreOf(look)) look = other;
    } catch {
      // This piece can't be worn with the others.
    }
  }
  return look;
}

export const earnings: Earnings = {
  async [eGetWay.MAINLINE](her) {
    await walkStory(her, Math.max(...stages.map(({ stageRefId }) => stageRefId)));
    await her.ask(CmdCode.MainTakePassRewardOneKey);
  },
};
