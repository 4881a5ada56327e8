/**
 * Data tables of the questionnaire (有奖问卷), where players answer questions for a reward: its button on the city screen,
 * and error messages. The questions are in `sandbox/game/features/question.ts`.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { event, stands } from './support/functions';

export const FunctionOpenRef = [
  stands(eFnId.Questionnaire, {
    ...event,
    name: '有奖问卷',
    icon: 'questionnaire',
    order: 55,
    getWayRefId: eGetWay.Questionnaire,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.Questionnaire, name: '有奖问卷', jumpClass: eFnId.Questionnaire, showJump: 1 },
];

export const ResultCodeRef: Result[] = [
  { refId: 2331, tip: '还有问题没有回答' },
  { refId: 2332, tip: '答卷已经提交过了' },
  { refId: 2333, tip: '请先提交答卷' },
];
