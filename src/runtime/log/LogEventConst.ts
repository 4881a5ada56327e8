/** The main city's name, which analytics and the view stack compare with. */
export class LogEventConst {
  static readonly MAIN_CITY_VIEW = 'MainCityView';
}
