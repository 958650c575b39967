/** The names by which the server keeps its ranks. */
export enum eRankType {
  stars = 'stars',
  merge2 = 'merge2',
  match3 = 'match3',
  link3 = 'link4',
  ad_count = 'ad_count',
}
