/** What a figure's skeleton plays. */
export enum EActorState {
  Idle = 'idle',
  Walk = 'walk',
}
