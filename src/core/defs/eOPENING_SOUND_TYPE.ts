/** Whether a sound of the opening repeats. */
export enum eOPENING_SOUND_TYPE {
  NONE = 0,
  LOOP = 1,
}
