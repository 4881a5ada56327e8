/** The story's screens. */
export const MainlineChapterView = () => [];
export const MainlineChapterEffect = () => [2];
export const MainlineMapView = () => undefined;
