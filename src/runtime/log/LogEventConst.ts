/** Name of the main city's screen, for code that opens this screen or compares screen names. */
export class LogEventConst {
  static readonly MAIN_CITY_VIEW = 'MainCityView';
}
