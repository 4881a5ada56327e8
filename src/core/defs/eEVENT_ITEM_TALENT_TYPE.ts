/** What an item view of a random event is shown for. */
export enum eEVENT_ITEM_TALENT_TYPE {
  talent = 0,
  building = 1,
}
