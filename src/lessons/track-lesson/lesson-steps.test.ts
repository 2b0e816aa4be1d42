import { expect, test } from "vitest";
import type { Race } from "../../core";
import { AULA } from "./lesson-steps";

test("nobody is told to brake before the line", () => {
  const noPasso = (x: number, gear: number): string | undefined =>
    AULA.find(({ feito }) => !feito({ fase: "run", dist: 201.17, s: { x, gear } } as Race))?.id;
  expect([noPasso(20, 0), noPasso(150, 2), noPasso(202, 3)]).toEqual(["troca", "troca", "freia"]);
});
