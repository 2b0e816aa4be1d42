export {};

/** What other rooms ask of `bay3d`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {}
}
