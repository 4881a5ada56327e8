/** How far an investment project is. */
export enum eState {
  /** On offer. */
  notAccepted = 1,
  /** Takes money now. */
  capitalInjection = 2,
  projectCompletion = 3,
  /** A product that looks for a partner. */
  endOfProject = 4,
  /** Listed together with another one: its reward waits. */
  listing = 5,
}
