/** Kinds of nodes that `ItemPoolUtils` keeps for reuse. */
export enum ItemPoolSign {
  itemBoxAddBg = 'itemBoxAddBg',
  mainCityIconShowItem = 'mainCityIconShowItem',
  mainCityIconTimeItem = 'mainCityIconTimeItem',
}
