/** The questionnaire. */
import { QuestionnaireProxy } from '../../src/model/question/QuestionnaireProxy';

export const QuestionnaireMainView = () => undefined;
export const QuestionRewardDialog = () => [QuestionnaireProxy.re.question?.activityId];
