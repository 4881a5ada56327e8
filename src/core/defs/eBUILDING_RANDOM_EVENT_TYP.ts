/** The kinds of random building event that wait in the queue. */
export enum eBUILDING_RANDOM_EVENT_TYP {
  choice = 1,
  talent = 2,
  thank = 3,
}
