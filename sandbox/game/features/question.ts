/** Server side of the questionnaire (有奖问卷): players answer questions for a reward. */
import { Day } from '../../../src/core/defs/Constants';
import type { CmdQuestionAnswer } from '../../../src/gen/proto/question_pb';
import {
  type QuestionSelectRef,
  type QuestionTitleRef,
  QuestionType,
} from '../../../src/model/question/questionTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { checkRound, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import { BAD_REQUEST, CLAIMED } from '../refusals';

const { Question } = CmdEnumActivityType;
const OVER = 2101;
// Error codes. The data table `ResultCodeRef` has their texts.
const [MISSING, COMMITTED, NOT_COMMITTED] = [2331, 2332, 2333];
/** Longest text that players can type into the client's text fields. */
const LONGEST = 300;

/**
 * Progress of one player in one round. `commit` has to become true before `reward` can, and the
 * answers are frozen from then on.
 */
interface Sheet {
  /** True once the player has submitted the complete questionnaire. */
  commit: boolean;
  /** True once the player has claimed the reward. */
  reward: boolean;
  /**
   * One entry per answered question: `refId` is the question, `selectId` lists ids of chosen
   * options, and `input` is the typed text.
   */
  answers: { refId: number; input: string; selectId: number[] }[];
}

type Answers = readonly Init<CmdQuestionAnswer>[];

const questionTitleRef: QuestionTitleRef[] = [
  { refId: 1, title: '您平日里最爱做的是什么？', type: QuestionType.Single },
  { refId: 2, title: '哪一类衣裳最合您的心意？', type: QuestionType.Single },
  { refId: 3, title: '您希望集市上多些什么？（可多选）', type: QuestionType.Several },
  { refId: 4, title: '对我们的铺子，您还有什么想说的？', type: QuestionType.Text },
];

/**
 * Builds the option rows of one question. Ids are the question's id times 10 plus the position
 * from 1, so the fourth option of question 3 gets 34. A question can have at most 9 options,
 * because an eleventh one of question 1 would get 21, which belongs to question 2. An object
 * instead of a string overrides the defaults, for example to add `secondaryTitleId`.
 */
const options = (titleId: number, ...texts: (string | Partial<QuestionSelectRef>)[]): QuestionSelectRef[] =>
  texts.map((text, index) => ({
    refId: titleId * 10 + index + 1,
    titleId,
    text: '',
    ...(typeof text === 'string' ? { text } : text),
  }));

/**
 * Option 12 leads to question 2, which is skipped without it. Option 34 has `other` set, so
 * choosing it also requires a typed text. New options belong at the end of their question, because
 * inserting one shifts the ids that stored answers refer to.
 */
const questionSelectRef: QuestionSelectRef[] = [
  ...options(1, '经营铺子', { text: '换装搭配', secondaryTitleId: 2 }, '看剧情', '和街坊们聊天'),
  ...options(2, '清雅素净', '华贵明艳', '俏皮可爱'),
  ...options(3, '灯会与烟火', '异国来的商队', '新的门客', { text: '其他', other: 1 }),
];

const thanks = '1_100002_100,1_200118_1,1_200181_1';

export const activities: Feature['activities'] = {
  question: {
    type: Question,
    shown: { activityName: '有奖问卷', description: '掌柜的几句话，能让集市越办越好。答完还有谢礼。' },
    played: 14 * Day,
    pause: 14 * Day,
    // Yields the reward only for a submitted sheet whose reward wasn't claimed. A saved draft
    // yields nothing.
    unclaimed(server, player, round) {
      const { commit, reward } = sheetOf({ server, player }, round);
      return commit && !reward ? thanks : undefined;
    },
    tables: {
      questionTitleRef,
      questionSelectRef,
      questionRewardRef: [{ refId: 1, reward: thanks }],
    },
  },
};

/**
 * Asks only for `server` and `player`, so that `unclaimed`, which has no `Call`, can use it as
 * well as the handlers.
 */
const sheetOf = ({ server, player }: Pick<Call, 'server' | 'player'>, round: Round) =>
  stateIn<Sheet>(server, player, round, () => ({ commit: false, reward: false, answers: [] }));

export const handlers: Handlers = {
  [CmdCode.QuestionInfo](_, call) {
    const [round] = roundsOf(call.server, Question);
    if (!round) throw error(OVER);
    const { commit, reward } = sheetOf(call, round);
    return { activityId: round.activityId, commit, reward };
  },

  [CmdCode.QuestionCommit]({ activityId, answer = [] }, call) {
    const sheet = sheetOf(call, checkRound(call.server, Question, activityId));
    if (sheet.commit) throw error(COMMITTED);
    // Both checks throw before the sheet is touched, so a refused submission leaves an earlier
    // draft as it was.
    const answers = read(answer);
    checkWhole(answers);
    Object.assign(sheet, { answers, commit: true });
    return {};
  },

  /** Saves the answers when the player leaves before the end. Submitted answers don't change any more. */
  [CmdCode.QuestionExit]({ activityId, answer = [] }, call) {
    const sheet = sheetOf(call, checkRound(call.server, Question, activityId));
    // A draft may be incomplete, so `checkWhole` isn't called, but `read` still refuses unknown
    // ids. After submission, the request succeeds and its answers are ignored.
    if (!sheet.commit) sheet.answers = read(answer);
    return {};
  },

  [CmdCode.QuestionTakeReward]({ activityId }, call) {
    const round = checkRound(call.server, Question, activityId);
    const sheet = sheetOf(call, round);
    if (!sheet.commit) throw error(NOT_COMMITTED);
    if (sheet.reward) throw error(CLAIMED);
    // Set before the reward is given, so that a repeated request ends at the check above with
    // `CLAIMED`.
    sheet.reward = true;
    return { reward: call.give(thanks) };
  },
};

/** Refuses answers that name an unknown question or option, and texts that are too long. */
function read(answers: Answers): Sheet['answers'] {
  return answers.map(({ refId = 0, input = '', selectId = [] }) => {
    const isKnown = questionTitleRef.some((row) => row.refId === refId);
    const own = questionSelectRef.filter(({ titleId }) => titleId === refId);
    // An empty `selectId` passes, since `every` is true for an empty list. Whether an answer is
    // required is decided in `checkWhole`.
    const fits = selectId.every((id) => own.some((row) => row.refId === id)) && input.length <= LONGEST;
    if (!isKnown || !fits) throw error(BAD_REQUEST);
    return { refId, input, selectId: [...selectId] };
  });
}

/** Refuses the request if an answer is missing. Some questions are only asked after a certain answer. */
function checkWhole(answers: Sheet['answers']) {
  // Option ids are unique across all questions, so one set can hold the choices of the whole
  // sheet.
  const chosen = new Set(answers.flatMap(({ selectId }) => selectId));
  const leadsTo = (refId: number) => questionSelectRef.filter(({ secondaryTitleId }) => secondaryTitleId === refId);
  for (const { refId, type } of questionTitleRef) {
    const ways = leadsTo(refId);
    // A question that no option leads to is always asked. Question 2 is reached only through
    // option 12, so a player who chose 11 may leave it out.
    if (ways.length && !ways.some((way) => chosen.has(way.refId))) continue;
    const answer = answers.find((answer) => answer.refId === refId);
    const needsText =
      type === QuestionType.Text ||
      questionSelectRef.some((row) => row.titleId === refId && row.other && chosen.has(row.refId));
    // For a text question, this only requires that an entry exists. Blank text is caught by the
    // `trim` below, because `needsText` is true for that type.
    const isGiven = answer && (type === QuestionType.Text || answer.selectId.length > 0);
    if (!isGiven || (needsText && !answer.input.trim())) throw error(MISSING);
  }
}
