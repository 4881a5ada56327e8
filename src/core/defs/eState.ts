/** State of a product in product development. */
export enum eState {
  /** The player can begin to develop the product. */
  notAccepted = 1,
  /** The player pays for the development, step by step. */
  capitalInjection = 2,
  projectCompletion = 3,
  /** The product is finished. The player can look for a partner to sell it with. */
  endOfProject = 4,
  /** A partner has joined the sale of the product. The player can claim the reward. */
  listing = 5,
}
