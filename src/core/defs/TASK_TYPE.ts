/** The conditions of tasks that code names. */
export enum TASK_TYPE {
  listingInvestment = 'listingInvestment',
  listingTargetInvestment = 'listingTargetInvestment',
  identityLevel = 'identityLevel',
  unlockBuilding = 'unlockBuilding',
  finishMainTask = 'finishMainTask',
  guildTargetLevel = 'guildTargetLevel',
}
