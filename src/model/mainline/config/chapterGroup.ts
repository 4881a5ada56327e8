/**
 * Returns the number of the file with a chapter's steps and story scenes. Each file has ten chapters: 1 to 10 are in
 * file 1.
 */
export const chapterGroup = (chapterId: number) => Math.ceil(chapterId / 10);
