import type { Contexto } from "../../platform";
import { poligono, pxR, pxRets, type Ret } from "../art";
import { LUZ_DA_PORTA, naNoite } from "./colours";
import type { Area, PortaDoClube } from "./plan";

/** The rolled-up shutter. */
const ROLO = 7;

/** From under the lamp down to where the words stand: hard steps, no gradient. */
const PASSOS = [0.62, 0.5, 0.39, 0.3, 0.22, 0.16, 0.12] as const;

/** A lit room behind its rolled-up shutter. */
export function sala(g: Contexto, qual: PortaDoClube, { x, y, w, h }: Area): void {
  const luz = LUZ_DA_PORTA[qual];
  moldura(g, { x, y, w, h }, luz);
  const alto = h - ROLO;
  const topo = y + ROLO;
  g.save();
  g.beginPath();
  g.rect(x, topo, w, alto);
  g.clip();
  for (const [i, k] of PASSOS.entries()) {
    const de = Math.round((alto * i) / PASSOS.length);
    pxR(g, x, topo + de, w, alto - de, naNoite(luz, k));
  }
  fundoDaSala(g, qual, { x, y: topo, w, h: alto }, luz);
  profundidade(g, { x, y: topo, w, h: alto }, luz);
  g.restore();
}

/** Side walls and floor lead into the room. */
function profundidade(g: Contexto, { x, y, w, h }: Area, luz: string): void {
  const d = 7;
  const base = y + h;
  for (const [borda, dentro, cor] of [
    [x, x + d, naNoite(luz, 0.2)],
    [x + w, x + w - d, naNoite(luz, 0.28)],
  ] as const)
    poligono(g, cor, [
      [borda, y],
      [dentro, y + 5],
      [dentro, base - 9],
      [borda, base],
    ]);
  poligono(g, naNoite(luz, 0.2), [
    [x, base],
    [x + d, base - 9],
    [x + w - d, base - 9],
    [x + w, base],
  ]);
  // The lamp over the opening.
  pxR(g, x + d, y + 2, w - 2 * d, 1.5, "#ffffff");
  pxR(g, x + d, y + 3.5, w - 2 * d, 1, luz);
}

function moldura(g: Contexto, { x, y, w, h }: Area, luz: string): void {
  // What leaks out onto the steel around the opening.
  for (const [d, a] of [
    [5, "16"],
    [3, "26"],
  ] as const)
    pxR(g, x - d, y - d + 2, w + 2 * d, h + d, luz + a);
  pxRets(g, [
    [x - 2, y - 1, w + 4, h + 1, "#080b16"],
    [x - 1.5, y - 0.5, 1, h + 0.5, naNoite(luz, 0.75)],
    [x + w + 0.5, y - 0.5, 1, h + 0.5, naNoite(luz, 0.75)],
    [x - 1.5, y - 0.5, w + 3, 0.5, naNoite(luz, 0.5)],
  ]);
  for (let i = 0; i < ROLO; i += 1.5) {
    pxR(g, x, y + i, w, 1, naNoite("#7f8fb8", 0.34 - 0.03 * i));
    pxR(g, x, y + i, w, 0.5, naNoite("#9fb0dc", 0.5 - 0.05 * i));
  }
}

/** A shutter that is down: the club has no line to the world. */
export function portaFechada(g: Contexto, { x, y, w, h }: Area): void {
  pxR(g, x - 2, y - 1, w + 4, h + 1, "#080b16");
  for (let yy = y; yy < y + h; yy += 4) {
    pxR(g, x, yy, w, 4, "#202b47");
    pxR(g, x, yy, w, 0.5, "#3a4c7a");
    pxR(g, x, yy + 3, w, 1, "#131a2e");
  }
  pxRets(g, [
    [x, y + h - 5, w, 5, "#2a3758"],
    [x, y + h - 5, w, 0.5, "#4c6298"],
    [x + w / 2 - 6, y + h - 3.5, 12, 1.5, "#0b0f1c"],
  ]);
}

/** What stands against each room's back wall, from its middle and the lamp down. */
const NO_FUNDO: Readonly<Record<PortaDoClube, readonly Ret[]>> = {
  // A street that runs away between its lamps.
  racha: [
    [-30, 40, 60, 1, "L"],
    [-24, 18, 1.5, 22, "E"],
    [-24, 18, 7, 1, "E"],
    [-17.5, 18.5, 3, 1.5, "B"],
    [23, 18, 1.5, 22, "E"],
    [17, 18, 7, 1, "E"],
    [15, 18.5, 3, 1.5, "B"],
  ],
  // Times in their frames.
  ranking: [-27, -14, 9, 22].flatMap((x, i): Ret[] => [
    [x - 4, 15 + 3 * (i % 2), 11, 8, "E"],
    [x - 3, 16 + 3 * (i % 2), 9, 6, "L"],
    [x - 2, 18 + 3 * (i % 2), 6, 1, "E"],
    [x - 4, 29 - 3 * (i % 2), 11, 8, "E"],
    [x - 3, 30 - 3 * (i % 2), 9, 6, "L"],
    [x - 2, 32 - 3 * (i % 2), 6, 1, "E"],
  ]),
  // Shelves of cups.
  camp: [
    ...[25, 40].map((y): Ret => [-32, y, 64, 1.5, "E"]),
    ...[-28, -20, 17, 25].flatMap((x): Ret[] => [
      [x, 18, 5, 4, "L"],
      [x + 2, 22, 1, 2, "L"],
      [x + 1, 24, 3, 1, "L"],
      [x, 33, 5, 4, "L"],
      [x + 2, 37, 1, 2, "L"],
      [x + 1, 39, 3, 1, "L"],
    ]),
  ],
  // Pennants of the teams.
  equipe: [
    [-34, 11, 68, 0.5, "B"],
    ...[-30, -21, 14, 23].flatMap((x, i): Ret[] => [
      [x, 11, 8, 14, i % 2 ? "L" : "E"],
      [x + 1, 25, 6, 2, i % 2 ? "L" : "E"],
      [x + 3, 27, 2, 2, i % 2 ? "L" : "E"],
      [x + 2, 15, 4, 4, i % 2 ? "E" : "L"],
    ]),
  ],
  // A bar with its bottles, and lamps low over it.
  chat: [
    [-32, 30, 64, 1.5, "E"],
    ...[-29, -25, -21, -17, 15, 19, 23, 27].flatMap((x, i): Ret[] => [
      [x, 24 - (i % 2), 2, 6 + (i % 2), i % 3 ? "L" : "B"],
      [x + 0.5, 22 - (i % 2), 1, 2, "L"],
    ]),
    [-32, 42, 64, 12, "E"],
    [-32, 42, 64, 1, "L"],
  ],
  // Helmets in their lockers.
  conta: [-31, -19, 10, 22].flatMap((x): Ret[] => [
    [x, 12, 10, 28, "E"],
    [x + 0.5, 12.5, 9, 12, "L"],
    [x + 2, 17, 6, 5, "E"],
    [x + 4, 18.5, 4, 2, "B"],
    [x + 0.5, 25.5, 9, 14, "L"],
    [x + 7.5, 31, 1, 3, "B"],
  ]),
};

/** Rooms are drawn for the narrowest door; in a wider one their things stand further apart. */
const ESTREITA = 70;

function fundoDaSala(g: Contexto, qual: PortaDoClube, { x, y, w }: Area, luz: string): void {
  const tons: Record<string, string> = { E: naNoite(luz, 0.2), L: naNoite(luz, 0.46), B: naNoite(luz, 0.95) };
  const abre = Math.round(Math.max(0, w - ESTREITA) * 0.4);
  const afasta = ([rx, ry, rw, rh, tom]: Ret): Ret => {
    const atravessa = rx < 0 && rx + rw > 0;
    return [rx + (rx < 0 ? -abre : abre), ry, rw + (atravessa ? 2 * abre : 0), rh, tons[tom]];
  };
  pxRets(g, NO_FUNDO[qual].map(afasta), Math.round(x + w / 2), y);
}
