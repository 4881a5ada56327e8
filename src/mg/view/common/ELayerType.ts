/** The stage's layers, from the back to the front. */
export enum ELayerType {
  Scene = 0,
  MainUI = 1,
  UI = 2,
  Top = 3,
  Guide = 4,
  Tips = 5,
  Logo = 6,
}
