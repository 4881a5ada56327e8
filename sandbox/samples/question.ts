/** Sample data for `npm run shot`, which draws the screens of the questionnaire. */
import { QuestionnaireProxy } from '../../src/model/question/QuestionnaireProxy';

export const QuestionnaireMainView = () => undefined;
export const QuestionRewardDialog = () => [QuestionnaireProxy.re.question?.activityId];
