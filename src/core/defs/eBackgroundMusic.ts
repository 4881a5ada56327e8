/** Background music for the parts of the game. Each value is the id of a track. */
export enum eBackgroundMusic {
  Building = 1,
  Home = 2,
  Mainline = 3,
  MainlineMap = 4,
  Soulmate = 5,
  dress = 6,
  Fight = 7,
  WishTree = 8,
  Guild = 9,
  vehicle = 10,
  Arena = 11,
}
