/** Ten chapters share a file of steps and one of dialogues: 1 to 10 are in the first. */
export const chapterGroup = (chapterId: number) => Math.ceil(chapterId / 10);
