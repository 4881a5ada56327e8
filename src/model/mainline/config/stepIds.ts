/** The ids of a level's steps, in walking order. */
export const stepIdsOf = ({ stepIds }: { stepIds: string }) => (stepIds ? stepIds.split('#').map(Number) : []);
