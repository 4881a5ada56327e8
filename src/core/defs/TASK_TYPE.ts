/** Types of conditions in data tables, such as conditions that unlock a type of product. */
export enum TASK_TYPE {
  listingInvestment = 'listingInvestment',
  listingTargetInvestment = 'listingTargetInvestment',
  identityLevel = 'identityLevel',
  unlockBuilding = 'unlockBuilding',
  finishMainTask = 'finishMainTask',
  guildTargetLevel = 'guildTargetLevel',
}
