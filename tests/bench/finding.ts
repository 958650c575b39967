/** What a benchmark has found. */
export interface Finding {
  value: number;
  /** What the value counts, and whether low or high is good. */
  tells: string;
}
