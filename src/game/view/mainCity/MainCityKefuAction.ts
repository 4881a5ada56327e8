/** What the city's community entry does. */
import { ViewMgr } from '../../../mg/view/common/ViewMgr';

export class MainCityKefuAction {
  static pushKefuMediator() {
    ViewMgr.it.pushByName('KefuMediator');
  }
}
