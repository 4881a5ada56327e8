/** Returns the ids of a stage's steps, in walking order. */
export const stepIdsOf = ({ stepIds }: { stepIds: string }) => (stepIds ? stepIds.split('#').map(Number) : []);
