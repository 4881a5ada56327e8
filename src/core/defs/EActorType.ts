/** Kinds of characters in a player's shop. */
export enum EActorType {
  /** Customer, worker or passer-by. */
  Industry = 1,
  /** The player's own character, who stands behind the shop counter. */
  Lead = 2,
}
