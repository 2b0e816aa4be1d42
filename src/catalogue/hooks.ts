export {};

/** What the rooms below ask of `catalogue`. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Colours of the paints that are younger than the art. */
    PINTURAS_V13?: Readonly<Record<string, string>>;
    /** Whether a wheel design is drawn. */
    rodaDesenhada?(roda: string): boolean;
    /** Look of the model's factory tyre, where it is not the plain street tyre. */
    pneuDeSerie?(car: string): string | undefined;
  }
}
