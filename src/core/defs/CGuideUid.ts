/** The controls that the new-player guide may point at; each value is the number in its name. */
const COUNT = 217;

export const CGuideUid = Object.fromEntries(
  Array.from({ length: COUNT }, (_, index) => [`uid${index + 1}`, index + 1]),
) as Readonly<Record<`uid${number}`, number>>;
