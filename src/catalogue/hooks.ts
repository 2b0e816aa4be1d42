export {};

/** What the rooms below ask of `catalogue`. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Colours of the paints that are younger than the art. */
    PINTURAS_V13?: Readonly<Record<string, string>>;
  }
}
