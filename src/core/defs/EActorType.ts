/** Kinds of characters in a player's shop. */
export enum EActorType {
  /** Customer, worker or passer-by. */
  Industry = 1,
  /** The player, behind the counter. */
  Lead = 2,
}
