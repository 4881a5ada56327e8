/** Layers of the stage, from back to front. Each screen is shown in one of them. */
export enum ELayerType {
  Scene = 0,
  MainUI = 1,
  UI = 2,
  Top = 3,
  Guide = 4,
  Tips = 5,
  Logo = 6,
}
