/*
 * Checks that ladoALado gives any two different people in the cast unlike arms, in either order,
 * and leaves a lone id, a mood and the player unchanged.
 */
import { beforeAll, expect, it } from "vitest";
import { ELENCO, instalaElenco } from "./cast";
import { bracosDe, ladoALado } from "./side-by-side";

// ELENCO is empty until this runs, so the ids are gathered inside the test.
beforeAll(instalaElenco);

it("gives neighbours other arms, and leaves the player and moods as they are", () => {
  const ids = [...Object.keys(ELENCO).filter((id) => id !== "jogador"), "voce"];
  const iguais = ids.flatMap((a) =>
    ids.filter((b) => {
      const [x, y] = ladoALado([a, b]);
      return a !== b && bracosDe(x) === bracosDe(y);
    }),
  );
  expect(iguais).toEqual([]);
  expect(ladoALado(["juninho"])).toEqual(["juninho"]);
  expect(ladoALado(["black:serio", "voce"])).toEqual(["black:serio", "voce"]);
});
