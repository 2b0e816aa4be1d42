import { ARTE_FAM } from "../engines/family/family-art";
import { caixa3, cil3, type Solido } from "../renderer/solids";
import { curva3 } from "../renderer/curve";
import { ehTransversal } from "../bay/bay-size";
import { ehVArte, fluxoCruzadoArte, ladoEscapeMotor } from "../engines/family/family-rules";
import type { Ponto3 } from "../renderer/vectors";
import { CARS, part } from "../../catalogue";
import type { Build } from "../../core";
import { temNitro } from "../../powertrain";
import { type Limites, limitesDe, meioDe, procuraLugar } from "./engine-extents";
import { entradasDoNitro } from "./engine-nozzles";

export const acima = ([x, y, z]: Ponto3, k: number): Ponto3 => [x, y + k, z];

/** An engine that gets its nitrous parts. */
export interface Encanamento {
  b: Build;
  fam: string;
  kit: string;
  seco: boolean;
  /** The engine as it was before. */
  P: readonly Solido[];
  add(...solidos: Solido[]): void;
  /** The intake side: +1 or −1, 0 on engines that have it in the middle. */
  lado: -1 | 0 | 1;
  admissao: Limites;
  /** Carburettors or throttle bodies, and the manifold under them. */
  inducao: readonly Solido[];
  coletor: Limites;
  bicos: readonly Solido[];
  /** x of a point that lies so far outwards of the manifold. */
  fora(d: number): number;
}

export const NITRO = { cat: "nitro" };

const mangueira = (o: Encanamento, pontos: readonly Ponto3[], r = 0.5): void =>
  o.add(...curva3(pontos, r, "cromo", NITRO, 3));

export const emPe = (o: Encanamento, p: Ponto3, de: number, ate: number, r: number, mat: string): void =>
  o.add(cil3(acima(p, de), acima(p, ate), r, mat, NITRO));

function solenoide(o: Encanamento, p: Ponto3, cor: string): void {
  emPe(o, p, -2, 2, 1.7, cor);
  emPe(o, p, 2, 3, 0.9, "preto");
  o.add(caixa3(acima(p, -2.6), [1.9, 0.7, 1.9], "aluminio", NITRO));
}

/** The purge valve stands on a lug behind the nitrous solenoid. */
function valvulaDePurga(o: Encanamento, n: Ponto3, x: number): void {
  const p: Ponto3 = [x, n[1] - 2.3, n[2] - 3.2];
  const meio = (n[0] + x) / 2;
  o.add(caixa3([meio, p[1] - 0.3, p[2] + 0.6], [Math.abs(x - meio) + 1, 0.35, 1.6], "aluminio", NITRO));
  emPe(o, p, 0, 2.4, 0.75, "azul");
  emPe(o, p, 2.4, 3.1, 0.45, "cromo");
  const sai = acima(n, 0.6);
  mangueira(o, [sai, [(n[0] + x) / 2, n[1] - 0.6, n[2] - 2.4], acima(p, 0.8)], 0.32);
}

/** The line from the bottle comes up behind the engine, beside its gearbox. */
function linhaDaGarrafa(o: Encanamento, car: string, [x, y, z]: Ponto3): void {
  const zR = o.coletor.min[2];
  if (ehTransversal(car) && CARS[car]?.pos !== "traseira") {
    mangueira(
      o,
      [
        [x, y - 2, z],
        [x, y - 6, zR - 2],
        [x, y - 14, zR - 4],
        [x, -34, zR - 4.6],
      ],
      0.55,
    );
    return;
  }
  const zF = Math.min(zR, -(ARTE_FAM[o.fam]?.L ?? 25)) - 4.5;
  const xF = (x < 0 ? -1 : 1) * 16;
  mangueira(
    o,
    [
      [x, y - 2, z],
      [x, y - 3.4, zR - 2],
      [(x + xF) / 2, y - 5, zF],
      [xF, y - 16, zF - 0.6],
      [xF, -36, zF],
    ],
    0.55,
  );
}

function ligaAsEntradas(o: Encanamento, n: Ponto3, c: Ponto3 | null): void {
  for (const e of entradasDoNitro(o)) {
    const no = (de: Ponto3, alto: number, dz: number): Ponto3 => [
      (de[0] + e[0]) / 2,
      Math.max(de[1], e[1]) + alto,
      (de[2] + e[2]) / 2 + dz,
    ];
    const deN = acima(n, 1.6);
    mangueira(o, [deN, no(deN, 2.2, 0), e]);
    if (!c) continue;
    const deC = acima(c, 1.6);
    mangueira(o, [deC, no(deC, 1.6, 0.6), [e[0], e[1] - 0.4, e[2] + 0.6]], 0.36);
  }
}

function prepara(b: Build, fam: string, P: Solido[]): Encanamento | null {
  const inducao = P.filter((p) => p.cat === "alim");
  const doColetor = P.filter((p) => p.cat === "coletor");
  const admissao = limitesDe([...inducao, ...doColetor]);
  const kit = part("nitro", b.nitro);
  if (!admissao || !kit) return null;
  const coletor = limitesDe(doColetor) ?? admissao;
  const noMeio = ehVArte(fam) || fam === "boxer";
  const lado = noMeio ? 0 : ladoEscapeMotor(fam, b) * (fluxoCruzadoArte(fam, b) ? -1 : 1) > 0 ? 1 : -1;
  const borda = lado === 0 ? meioDe(admissao, 0) : lado > 0 ? coletor.max[0] : coletor.min[0];
  return {
    b,
    fam,
    kit: kit.id,
    seco: !!kit.seco,
    P: [...P],
    add: (...solidos) => void P.push(...solidos),
    lado,
    admissao,
    inducao,
    coletor,
    bicos: P.filter((p) => p.bico),
    fora: (d) => borda + (lado || 1) * d,
  };
}

/** Both solenoids stand at the manifold's rear end, as near to it as they find room. */
function lugarDosSolenoides(o: Encanamento): Ponto3[] {
  const v = ehVArte(o.fam);
  const z0 = o.coletor.min[2] + 3.4;
  const par = (x: number, z: number): [number, number][] =>
    v
      ? [
          [-2.8, z],
          [2.8, z],
        ]
      : [
          [x, z],
          [x, z + 4.2],
        ];
  // Those of the flat engine on the tin over its cylinders.
  const xs = v ? [0] : o.fam === "boxer" ? [-16, -19, 16, 19] : [-2, -4, 1, -7].map(o.fora);
  const lugares = Array.from({ length: 14 }, (_, i) => z0 + 1.5 * i).flatMap((z) => xs.map((x) => par(x, z)));
  const y = o.coletor.max[1] + 2.4;
  return procuraLugar(o.P, lugares) ?? par(o.fora(-2), z0).map(([x, z]): Ponto3 => [x, y, z]);
}

/** Adds solenoids, purge valve, lines and nozzles of the nitrous kit to an engine. */
export function nitroNoMotor(car: string, b: Build, fam: string, P: Solido[]): void {
  const o = temNitro(b) ? prepara(b, fam, P) : null;
  if (!o) return;
  const [n, c] = lugarDosSolenoides(o);
  solenoide(o, n, "azul");
  if (!o.seco) solenoide(o, c, "vermelho");
  valvulaDePurga(o, n, ehVArte(fam) ? 0 : n[0] + 0.4 * (o.lado || 1));
  linhaDaGarrafa(o, car, n);
  ligaAsEntradas(o, n, o.seco ? null : c);
}
