/** Returns the ids of the steps in a stage of the story, in the order in which the player walks. */
export const stepIdsOf = ({ stepIds }: { stepIds: string }) => (stepIds ? stepIds.split('#').map(Number) : []);
