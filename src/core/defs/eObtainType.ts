/** The ways to obtain intimacy that code names. */
export enum eObtainType {
  gift = 1,
}
