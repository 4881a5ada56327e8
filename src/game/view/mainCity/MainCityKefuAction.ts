/** Opens customer service from its button on the city screen. */
import { ViewMgr } from '../../../mg/view/common/ViewMgr';

export class MainCityKefuAction {
  static pushKefuMediator() {
    ViewMgr.it.pushByName('KefuMediator');
  }
}
