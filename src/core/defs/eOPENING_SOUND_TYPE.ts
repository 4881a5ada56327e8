/** Whether a sound in the opening scene is repeated. */
export enum eOPENING_SOUND_TYPE {
  NONE = 0,
  LOOP = 1,
}
