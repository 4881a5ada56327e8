/**
 * Opens the questionnaire (有奖问卷), which players answer for a reward. Players tap a button on the city screen, or a link
 * on another screen. The button is hidden once the reward is claimed.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open } from '../jump/ways';
import { QuestionnaireProxy } from './QuestionnaireProxy';

export const questionEntry = new ActivityEntry({
  kind: Kind.Question,
  functions: [eFnId.Questionnaire],
  isShown: () => QuestionnaireProxy.re.checkQuestionOpen(),
  face: 'first',
  ways: { [eGetWay.Questionnaire]: open('QuestionnaireMainView') },
});
