/** Types of conditions in data tables, for example of tasks and developed products. */
export enum TASK_TYPE {
  listingInvestment = 'listingInvestment',
  listingTargetInvestment = 'listingTargetInvestment',
  identityLevel = 'identityLevel',
  unlockBuilding = 'unlockBuilding',
  finishMainTask = 'finishMainTask',
  guildTargetLevel = 'guildTargetLevel',
}
