/** Types of products that players can develop. */
export enum eInvestmentType {
  Soap = 1,
  Glass = 2,
  Perfume = 3,
  Alcohol = 4,
  Amber = 5,
}
