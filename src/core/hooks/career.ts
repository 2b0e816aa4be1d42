/** What other rooms ask of `career`. Optional: without it the caller goes on with its default. */
export interface GanchosCareer {
  /** Adds the exclusive paints to the manifest. */
  aplicarExclusivos?(): void;
}
