/**
 * Star charts of the observatory (观星), an activity where players pass seven stages to win a suit of clothes. Each theme
 * has its own chart: the locations of the seven stages on the screen, as "x#y" in layout pixels.
 */
export const starCharts: Readonly<Record<number, readonly string[]>> = {
  1: ['338#1122', '598#1237', '600#912', '424#772', '274#553', '170#371', '441#346'],
  2: ['282#1101', '100#947', '90#703', '314#711', '455#554', '561#770', '668#565'],
  3: ['518#947', '287#937', '77#898', '139#527', '367#357', '534#601', '670#756'],
  4: ['511#924', '249#974', '92#822', '153#619', '419#691', '330#486', '500#351'],
  5: ['667#756', '519#684', '368#715', '224#765', '71#862', '174#565', '192#351'],
  6: ['330#1160', '565#1011', '375#824', '634#667', '391#532', '138#619', '90#363'],
  7: ['302#1104', '593#960', '326#828', '575#632', '137#619', '366#477', '87#360'],
  8: ['440#1190', '650#1020', '470#900', '295#750', '205#515', '420#450', '655#345'],
};

/** Theme whose star chart is also used for themes without their own. */
const COMMON = 4;

export const chartOf = (theme: number) => starCharts[theme] ?? starCharts[COMMON];
