/** What other rooms ask of `characters`. Optional: without it the caller goes on with its default. */
export interface GanchosCharacters {
  /** Address of the drawn full-body picture or portrait of a character; null when there is none. */
  charImgGerada?(id: string): string | null;
  charRetGerada?(id: string): string | null;
}
