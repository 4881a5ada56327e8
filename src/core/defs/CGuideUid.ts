/** Ids of the controls at which the new-player guide can point: `uid1` is 1, `uid2` is 2, and so on. */
const COUNT = 217;

export const CGuideUid = Object.fromEntries(
  Array.from({ length: COUNT }, (_, index) => [`uid${index + 1}`, index + 1]),
) as Readonly<Record<`uid${number}`, number>>;
