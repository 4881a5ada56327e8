/** Server side of the story (故事): players walk through stages, make decisions, enter contests and fight bosses. */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { MainlineEventType as Event } from '../../../src/core/defs/MainlineEventType';
import { MainlineLevelType as Kind } from '../../../src/core/defs/MainlineLevelType';
import type { ChapterRef } from '../../../src/model/mainline/config/ChapterRefMgr';
import type { Outcome, StageEventRef } from '../../../src/model/mainline/config/StageEventRefMgr';
import type { StageRef } from '../../../src/model/mainline/config/StageRefMgr';
import type { StepRow } from '../../../src/model/mainline/config/StepRefMgr';
import { stepIdsOf } from '../../../src/model/mainline/config/stepIds';
import { powerBounds, prices, stepPrice } from '../../../src/model/mainline/config/stepPrice';
import { dispatchOdds } from '../../../src/model/mainline/dispatchOdds';
import type { TalentRef } from '../../../src/model/talent/config/TalentRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdOptEnum } from '../../../src/runtime/net/protocol/enums';
import { constantText, table } from '../../tables';
import { stack } from '../../tables/support/stacks';
import { enemySide, fight, fightersOf, sideOf } from '../battle';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Goods } from '../goods';
import { clothingStageRef, judgeOutfit } from '../judge';
import type { Player } from '../Player';
import { checkLook } from './dress';
import { isOpen } from './funcOpen';
import { holdsCard, saveUp, stepDiscount } from './monthCard';

declare global {
  interface Deeds {
    /** Counts the stages of the story that the player has passed, in total and by stage id. */
    story: true;
  }
  interface Figures {
    /** Stage of the story that the player has reached: 100 × chapter + number of the stage. */
    stage: true;
  }
}

// Error codes. The data table `ResultCodeRef` has their texts.
const NOT_HERE = 1301;
const EVENT_WAITS = 1302;
const NO_EVENT = 1303;
const AT_THE_END = 1304;
const LEVEL_TOO_LOW = 1305;
const NO_BOX = 1306;
const NO_TALENT = 1307;
const NOBODY = 1308;
const CLOSED = 1309;

const FIRST = 101;
/**
 * Monthly cards (bought with real money) with which the character walks through the story without the player's taps.
 */
const autoCards = constantText('MAIN_AUTO_FORWARD_MCID').split(',').map(Number);

interface Story {
  stage: number;
  /** How many steps of the current stage the player has walked. */
  step: number;
  /** Story event that the player must finish before the next step. Never a chest, because chests open immediately. */
  event: { type: Event; id: number } | null;
  dialogue: number;
  /** Passed stages whose chest the player hasn't opened yet. */
  boxes: number[];
  autoForward: boolean;
}

const stages = new Map(table<StageRef>('StageRef').map((row) => [row.stageRefId, row]));
const chapters = new Map(table<ChapterRef>('ChapterRef').map((row) => [row.refId, row]));
const events = new Map(table<StageEventRef>('StageEventRef').map((row) => [row.refId, row]));
const talents = new Map(table<TalentRef>('TalentRef').map((row) => [row.talentId, row]));
const stepRows = [...table<StepRow>('StepRef_1'), ...table<StepRow>('StepRef_2')];
const steps = new Map(stepRows.map((row) => [row.stageRefId, row]));
const scripts = new Set([...stages.values()].flatMap((row) => [row.enterScriptId, row.passScriptId]));
const npcs = new Set(table<{ refId: number }>('StepProcessRef').map((row) => row.refId));

/** Reward for beating a boss. The client shows it together with the victory. */
const SPOILS = stack(eItem.GOLD, 100);

const storyOf = (server: GameServer, player: Player) =>
  server.stateOf<Story>(player, 'story', () => ({
    stage: FIRST,
    step: 0,
    event: null,
    dialogue: 0,
    boxes: [],
    autoForward: false,
  }));

const own = ({ server, player }: Call) => storyOf(server, player);
const stageOf = ({ stage }: Story) => stages.get(stage) as StageRef;

export const record: Feature['record'] = (player, server) => ({ autoForward: storyOf(server, player).autoForward });

const canAutoForward = (server: GameServer, player: Player) =>
  isOpen(server, player, eFnId.mainlineAutoForward) || autoCards.some((card) => holdsCard(server, player, card));

/** At midnight, switches automatic walking off if the monthly card that allowed it has ended. */
export const daily: Feature['daily'] = (server, player) => {
  const story = storyOf(server, player);
  if (story.autoForward && !canAutoForward(server, player)) story.autoForward = false;
};

export const handlers: Handlers = {
  [CmdCode.MainGetCurrentStage](_, call) {
    const { stage, step, event, dialogue, boxes } = own(call);
    const points = Array.from({ length: stepIdsOf(stageOf(own(call))).length + 1 }, (_, index) => stage * 10 + index);
    return {
      stageId: stage,
      chapterId: stageOf(own(call)).chapterRefId,
      step,
      dialogGroupRefId: dialogue,
      eventType: event?.type ?? 0,
      eventId: event?.id ?? 0,
      unRewardStages: boxes,
      npcList: points.map((id) => (npcs.has(id) ? id : 0)),
    };
  },

  [CmdCode.MainChangeAutoForward]({ status = false }, call) {
    if (status && !canAutoForward(call.server, call.player)) throw error(CLOSED);
    own(call).autoForward = status;
    return { status };
  },

  [CmdCode.MainDialogCompleted]({ dialogGroupRefId = 0 }, call) {
    if (!scripts.has(dialogGroupRefId)) throw error(NOT_HERE);
    own(call).dialogue = dialogGroupRefId;
    return { dialogGroupRefId };
  },

  [CmdCode.MainBeginStage]({ stageRefId = 0 }, call) {
    if (stageRefId !== own(call).stage) throw error(NOT_HERE);
    checkLevel(call);
    return {};
  },

  // ---- walking, decisions and missions

  [CmdCode.MainForward](_, call) {
    const story = own(call);
    const stage = present(call, Kind.Normal);
    if (story.event) throw error(EVENT_WAITS);
    const id = stepIdsOf(stage)[story.step];
    const row = steps.get(id);
    if (!row) throw error(AT_THE_END);
    const bands = { powerList: powerBounds(row.powerRequire), costList: prices(row.forwardCost) };
    const discount = stepDiscount(call.server, call.player);
    call.take([[eItem.DOLLAR, stepPrice(call.server.sum(call.player, 'power'), bands, discount)]]);
    story.step++;
    const { lastEventType: eventType } = row;
    const reply = { eventType, eventRefId: id, step: story.step };
    if (eventType === Event.BOX) return { ...reply, reward: gain(call, goodsOf(events.get(id)?.optAResult)) };
    story.event = { type: eventType, id };
    return reply;
  },

  [CmdCode.MainOptSelect]({ select = CmdOptEnum.A }, call) {
    const row = waiting(call, Event.DECISION);
    const outcomes = select === CmdOptEnum.A ? row.optAResult : row.optBResult;
    const index = Math.floor(Math.random() * outcomes.length);
    gain(call, goodsOf([outcomes[index]]));
    own(call).event = null;
    return { select, result: [index] };
  },

  /** Sends a talent (staff member) on a mission. The story event is over even if the mission fails. */
  [CmdCode.MainTalentSelect]({ talentRefId: [talentRefId] = [] }, call) {
    const row = waiting(call, Event.DISPATCH);
    const fighter = fightersOf(call.server, call.player).find((other) => other.talentRefId === talentRefId);
    if (!fighter) throw error(NO_TALENT);
    const { rate } = dispatchOdds(talents.get(talentRefId), fighter.power, row.buff, stageOf(own(call)).powerRequire);
    const result = Math.random() * 100 < rate;
    own(call).event = null;
    return { result, itemList: result ? gain(call, goodsOf(row.optAResult)) : [] };
  },

  // ---- ends of stages: battles, outfit contests and dialogues

  [CmdCode.MainBossBattle](_, call) {
    waiting(call, Event.BOSS);
    const self = sideOf(call.server, call.player);
    if (!self.fighters.length) throw error(NOBODY);
    const story = own(call);
    const result = fight(self, enemySide(steps.get(story.event?.id ?? 0)?.enemy ?? ''));
    if (!result.isVictory) return { result };
    pass(call);
    return { result, reward: gain(call, SPOILS) };
  },

  [CmdCode.MainClothingBattle]({ clothingRefId: look = [] }, call) {
    const stage = present(call, Kind.Clothes);
    const contest = clothingStageRef(stage.clothingStageRefId);
    if (!contest) throw error(NOT_HERE);
    checkLook(call.player, look);
    call.server.count(call.player, 'contest', 1);
    const info = judgeOutfit(look, contest);
    if (info.star) pass(call);
    return { info };
  },

  [CmdCode.MainDialogStage]({ stageRefId = 0 }, call) {
    if (present(call, Kind.Dialog).stageRefId !== stageRefId) throw error(NOT_HERE);
    pass(call);
    return {};
  },

  // ---- chests of passed stages

  [CmdCode.MainTakePassReward]({ stageRefId = 0 }, call) {
    const { boxes } = own(call);
    if (!boxes.includes(stageRefId)) throw error(NO_BOX);
    boxes.splice(boxes.indexOf(stageRefId), 1);
    return { stageRefId, reward: gain(call, stages.get(stageRefId)?.boxReward ?? '') };
  },

  [CmdCode.MainTakePassRewardOneKey](_, call) {
    const stageRefIds = own(call).boxes.splice(0);
    const goods = stageRefIds.map((id) => stages.get(id)?.boxReward).filter(Boolean);
    return { stageRefIds, reward: goods.length ? gain(call, goods.join(',')) : [] };
  },
};

const goodsOf = (outcomes: readonly Outcome[] = []) =>
  outcomes.map(([refId, count]): [number, number] => [refId, count]);

function checkLevel(call: Call) {
  const { chapterRefId } = stageOf(own(call));
  if (call.player.level < (chapters.get(chapterRefId)?.identityId ?? 0)) throw error(LEVEL_TOO_LOW);
}

/** Returns the player's current stage. Refuses the request if the stage is of another kind or not open yet. */
function present(call: Call, kind: Kind) {
  const stage = stageOf(own(call));
  if (stage.type !== kind) throw error(NOT_HERE);
  checkLevel(call);
  return stage;
}

/** Returns the data row of the current story event. Refuses the request if the event is of another type. */
function waiting(call: Call, type: Event) {
  const { event } = own(call);
  if (event?.type !== type) throw error(NO_EVENT);
  return events.get(event.id) as StageEventRef;
}

/**
 * Gives the player a reward of the story. If it contains silver, some monthly cards add extra silver, which `saveUp`
 * keeps until the player claims it.
 */
function gain(call: Call, goods: Goods) {
  const reward = call.give(goods);
  saveUp(call.server, call.player, reward);
  return reward;
}

/**
 * Gives the reward of the current stage, and moves the player to the next stage. If there is none, the player stays in
 * this one.
 */
function pass(call: Call) {
  const { server, player } = call;
  const story = own(call);
  const stage = stageOf(story);
  const { stageRefId, nextStageRefId } = stage;
  gain(call, stage.passReward);
  story.event = null;
  if (!story.boxes.includes(stageRefId)) story.boxes.push(stageRefId);
  if (nextStageRefId) {
    story.stage = nextStageRefId;
    story.step = 0;
  }
  server.count(player, 'story', 1, stageRefId);
  server.figure(player, 'stage', nextStageRefId || stageRefId + 1);
  server.tell(player, CmdCode.MainStageCompleteBc, { stageRefId });
}
