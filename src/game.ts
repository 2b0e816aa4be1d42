import { monta } from "./montagem";
import { comeca } from "./start";

export function joga(): void {
  monta();

  // The condition is a constant of the build, so the shipped game carries none of it.
  if (import.meta.env.MODE !== "production") void import("./rq").then((m) => m.exponeRq());

  void comeca();
}
