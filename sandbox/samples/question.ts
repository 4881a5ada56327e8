/**
 * Sample data with which `npm run shot` draws the screens of the questionnaire, where players answer questions for a
 * reward.
 */
import { QuestionnaireProxy } from '../../src/model/question/QuestionnaireProxy';

export const QuestionnaireMainView = () => undefined;
export const QuestionRewardDialog = () => [QuestionnaireProxy.re.question?.activityId];
