/** Ways to raise the intimacy with a soulmate, by their id in the data table `SoulmateObtainRef`. */
export enum eObtainType {
  gift = 1,
}
