/** What other rooms ask of `exhaust_wheels`. Optional: without it the caller goes on with its default. */
export interface GanchosExhaustWheels {
  /** Whether a rim takes a beadlock ring. */
  temBeadlock?(roda: string): boolean;
  /** Whether a wheel design is drawn. */
  rodaDesenhada?(roda: string): boolean;
  /** Look of the model's factory tyre, where it is not the plain street tyre. */
  pneuDeSerie?(car: string): string | undefined;
}
