/** The part of its picture story that a project has reached. */
export enum eComicTag {
  First = 1,
  Second = 2,
  Third = 3,
  Four = 4,
  /** Past the last picture. */
  Out = 999,
}
