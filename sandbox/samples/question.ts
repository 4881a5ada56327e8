/** Sample data with which `npm run shot` opens the questionnaire. */
import { QuestionnaireProxy } from '../../src/model/question/QuestionnaireProxy';

export const QuestionnaireMainView = () => undefined;
export const QuestionRewardDialog = () => [QuestionnaireProxy.re.question?.activityId];
