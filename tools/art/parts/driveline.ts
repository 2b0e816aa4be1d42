/*
 * Models a clutch, gears, a differential, driven axles and a flywheel as pairs of material and
 * body, combining turned shapes with details repeated round an axis. The gears on the gearbox
 * shaft share a helper that derives tooth width from radius and count: 3.3 r / teeth is a little
 * over half the pitch of 2 pi r / teeth, so teeth and gaps stay nearly equal. Radius 0.95 with 16
 * teeth gives 0.196 out of 0.373. A tooth spans r - 0.05 to r + 0.15, so its foot sinks into the
 * wheel and leaves no gap.
 */
import * as m from "./materials";
import { around, at, ball, block, type Body, both, cut, join, rod, spin } from "./solids";
import type { Drawing } from "./studio";

/** A toothed wheel around x. */
const gear = (r: number, teeth: number, wide: number): Body =>
  join(rod(r, wide, "x"), around(teeth, "x", at(0, r + 0.05, 0, block(wide, 0.2, (r * 3.3) / teeth, 0.02))));

/**
 * In embreagem the twelve slots run from radius 0.17 to 0.83 in a plate with a hole of 0.3 and an
 * edge of 0.88, so they open into the hole but leave a rim of 0.05 that holds the fingers
 * together; longer slots would break it apart. The pinion of dif is turned about x, then y, and
 * moved last, because turning after the move would swing it round the origin. In tracao the long
 * shaft measures 2.4, twice the axle distance of 1.2, so it ends on both axle centres and must
 * change with them.
 */
export const driveline: Record<string, Drawing> = {
  // A clutch: the fingers of its diaphragm in a red cover, the disc behind.
  embreagem: {
    from: [-30, 14],
    pieces: [
      [
        m.redAnodised,
        at(
          0,
          0,
          0.15,
          cut(
            join(rod(1.1, 0.4, "z", 0.08), around(3, "z", at(1.12, 0, -0.1, block(0.4, 0.6, 0.2, 0.06)))),
            rod(0.86, 2, "z"),
          ),
        ),
      ],
      [
        m.steel,
        at(
          0,
          0,
          0.22,
          cut(rod(0.88, 0.1, "z"), rod(0.3, 1, "z"), around(12, "z", at(0.5, 0, 0, block(0.66, 0.07, 1)))),
        ),
      ],
      [m.dark, at(0, 0, 0.08, rod(0.88, 0.1, "z"))],
      [m.copper, at(0, 0, -0.4, cut(rod(1.16, 0.22, "z"), around(8, "z", at(1.1, 0, 0, block(0.5, 0.1, 1)))))],
      [m.chrome, at(0, 0, 0.2, rod(0.14, 0.3, "z", 0.03))],
    ],
  },
  // The gears of a box on their shaft.
  cambio: {
    from: [-34, 20],
    tilt: 22,
    pieces: [
      [
        m.steel,
        join(
          at(-0.95, 0, 0, gear(0.95, 16, 0.36)),
          at(-0.25, 0, 0, gear(0.72, 13, 0.34)),
          at(0.95, 0, 0, gear(0.5, 10, 0.36)),
        ),
      ],
      [m.brass, join(at(0.16, 0, 0, rod(0.6, 0.18, "x")), at(0.56, 0, 0, rod(0.56, 0.16, "x")))],
      [m.aluminium, join(rod(0.2, 3.4, "x"), at(-1.45, 0, 0, rod(0.3, 0.5, "x")))],
      [m.castIron, at(0.36, 0, 0, rod(0.7, 0.16, "x"))],
    ],
  },
  // Crown wheel and pinion.
  dif: {
    from: [-24, 38],
    pieces: [
      [
        m.steel,
        cut(
          join(
            rod(1.35, 0.3, "y", 0.03),
            at(0, 0.2, 0, rod(1.35, 0.3, "y", 0, 1.1)),
            at(0, 0.26, 0, around(22, "y", at(1.14, 0, 0, spin("z", -32, spin("y", 20, block(0.5, 0.16, 0.17)))))),
          ),
          rod(0.72, 3),
        ),
      ],
      [m.castIron, at(0, -0.05, 0, cut(rod(0.82, 0.3), rod(0.5, 1)))],
      [m.brass, at(0, 0.13, 0, around(6, "y", at(0.64, 0, 0, rod(0.09, 0.14))))],
      [
        m.aluminium,
        at(
          0.25,
          0.62,
          1.1,
          spin(
            "y",
            -12,
            spin(
              "x",
              12,
              join(
                around(9, "z", at(0.34, 0, 0, block(0.2, 0.15, 0.55))),
                rod(0.36, 0.6, "z", 0, 0.3),
                at(0, 0, 0.7, rod(0.2, 1, "z")),
              ),
            ),
          ),
        ),
      ],
    ],
  },
  // Four driven wheels: two axles, the transfer case and the shafts between them.
  tracao: {
    from: [-38, 40],
    pieces: [
      [m.rubber, both("z", at(0, 0, 1.2, both("x", at(0.98, 0, 0, rod(0.66, 0.5, "x", 0.12)))))],
      [m.chrome, both("z", at(0, 0, 1.2, both("x", at(1.2, 0, 0, rod(0.36, 0.12, "x")))))],
      [m.steel, join(both("z", at(0, 0, 1.2, rod(0.14, 1.7, "x"))), rod(0.15, 2.4, "z"))],
      [m.orange, join(both("z", at(0, 0, 1.2, ball(0.38))), block(0.76, 0.66, 0.76, 0.12))],
    ],
  },
  // A flywheel: ring gear, ground face, bolts.
  volante: {
    from: [-32, 16],
    pieces: [
      [m.castIron, join(rod(1.22, 0.3, "z", 0.03), around(26, "z", at(1.27, 0, 0, block(0.14, 0.16, 0.26))))],
      [m.aluminium, at(0, 0, 0.14, cut(rod(1.02, 0.14, "z"), rod(0.62, 1, "z")))],
      [m.steel, at(0, 0, 0.12, cut(rod(0.62, 0.12, "z"), rod(0.2, 1, "z")))],
      [
        m.dark,
        join(at(0, 0, 0.16, around(6, "z", at(0.4, 0, 0, rod(0.09, 0.08, "z")))), at(0, 0, 0.05, rod(0.22, 0.2, "z"))),
      ],
      [m.brass, at(0, 0, 0.2, spin("z", 30, around(3, "z", at(1.1, 0, 0, rod(0.08, 0.1, "z")))))],
    ],
  },
};
