/** Stars for the result of an outfit contest. Three are the best result. */
export enum eStars {
  three = 3,
}
