/** Animations of a character in the shopping street or in a player's shop. */
export enum EActorState {
  Idle = 'idle',
  Walk = 'walk',
}
