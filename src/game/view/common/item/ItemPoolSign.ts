/** The kinds of widgets that are kept for the next parent that needs one. */
export enum ItemPoolSign {
  itemBoxAddBg = 'itemBoxAddBg',
  mainCityIconShowItem = 'mainCityIconShowItem',
  mainCityIconTimeItem = 'mainCityIconTimeItem',
}
