/*
 * Builds one car's manifest entry from its finished body. The top edge of each column in the art
 * gives the stack places on the lid, while wheels, ground and tailpipe come from the body as they
 * stand. The design's own record is spread in last, so it overrides any measured field of the same
 * name.
 */
import { inicioDoCapo, linhaDoCapo } from "../../../src/art/measure/bonnet";
import { topoDasColunas } from "../../../src/art/measure/pixels";
import { CORNERS } from "../corner/designs";
import type { Body } from "./body";
import { BASE } from "./gloss";

type Place = { x: number; y: number; ang: number; cano: [number, number][]; inc?: number };

/** A place on the bonnet or engine lid for a stack that stands straight up. */
function stack(top: Int16Array, x: number): Place {
  const at = Math.round(x);
  // Rows count downwards, so a lid that falls 3 pixels over these 12 columns has slope 0.25 and
  // inc 0.245. Both neighbours must lie inside the array, or inc becomes NaN.
  const slope = (top[at + 6] - top[at - 6]) / 12;
  return {
    x: at,
    y: top[at],
    ang: -Math.PI / 2,
    cano: [
      [at, top[at]],
      [at, top[at] - 12],
    ],
    inc: Math.round(Math.atan(slope) * 1000) / 1000,
  };
}

function stacks(body: Body): Record<string, Place> {
  const top = topoDasColunas(body.art);
  if (body.model.kind === "rear-engined") return { tampa: stack(top, body.wheels[0].cx * 0.42) };
  const start = inicioDoCapo(top, ...body.wheels) ?? Math.round(body.wheels[1].cx - 1.2 * body.wheels[1].r);
  // The cap holds the foremost stack to at most about 89 columns past the start: 8 + 110 * 0.74.
  const length = Math.min(110, linhaDoCapo(top, start).length);
  return {
    tras: stack(top, start + 8),
    meio: stack(top, start + 8 + length * 0.38),
    frente: stack(top, start + 8 + length * 0.74),
  };
}

/** What the manifest says about a car: read off the finished picture, so that numbers and pixels always agree. */
export function recordOf(body: Body): Record<string, unknown> {
  const { art, model, wheels, tailpipe } = body;
  const [x, y] = tailpipe;
  return {
    w: art.w,
    h: art.h,
    chao: body.ground,
    rodas: wheels.map(({ cx, cy, r }) => ({ cx, cy, r })),
    base: [BASE, BASE, BASE],
    esc: {
      traseira: {
        x,
        y,
        ang: Math.PI,
        cano: [
          [x + 14, y],
          [x, y],
        ],
      },
      capo: stacks(body),
    },
    v34: Object.hasOwn(CORNERS, model.id),
    ...(model.kind === "funny-car" ? { tampaPneu: true } : {}),
    ...(body.design.sticker ? { adesivoCat: body.design.sticker } : {}),
    ...body.design.record,
  };
}
