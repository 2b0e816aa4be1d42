/*
 * Places a water-cooled core on a charge pipe and an ice tank in a corner of the bay, then joins
 * them with two hoses. Each suitable pipe offers at most one core; of all pairs of core and corner
 * the nearest wins, unless even that one is too far apart. If a step finds nothing, the result is
 * empty, so a core never appears without its tank. The work is a generator that pauses between the
 * searches, and icAgua3 runs it in one go.
 */
import { CARS } from "../../catalogue";
import { type Build, deUmaVez } from "../../core";
import { junta3 } from "../engines/engine-build";
import { sobre3 } from "../engines/family/family-rules";
import { type Passos, type Ponto3, segue3, type Solido, tamanho3, type Tubo3, vD, vM, vN, vA, vS } from "../renderer";
import { vaoCofre } from "./bay-size";
import { ehPiso3, Folga3 } from "./clearance";
import { chassiTubular3, mangueira3 } from "./cooling";
import { nucleoAgua3, TANQUE, tanqueGelo3 } from "./water-intercooler-parts";

/** A finned barrel over a charge pipe: centre, the pipe's direction, the way to its water necks, half length, radius. */
export interface NucleoAgua3 {
  c: Ponto3;
  /**
   * Both directions have length 1, so distances along them are in the bay's own units.
   */
  u: Ponto3;
  n: Ponto3;
  hb: number;
  rb: number;
}

/**
 * Twice the smallest half length of a core, 2.2, plus 0.15 of bare pipe at each end.
 */
const CANO_MIN = 4.7;
/**
 * Limit for the weighted distance between core and tank, in which height counts half.
 */
const LONGE = 46;

/**
 * Takes from the upward direction its part along `u`, which must have length 1. For a pipe within
 * about 20 degrees of upright too little is left to give a steady direction, so z takes its place.
 */
const perpendicular = (u: Ponto3): Ponto3 => {
  const sem = (v: Ponto3): Ponto3 => segue3(v, u, -vD(v, u));
  const cima = sem([0, 1, 0]);
  return vN(tamanho3(cima) < 0.35 ? sem([0, 0, 1]) : cima);
};

/** The longest core that fits over a pipe. */
function nucleoNoCano(cano: Tubo3, tudo: Folga3, todosSemIc: Folga3): NucleoAgua3 | null {
  const L = tamanho3(vS(cano.b, cano.a));
  const u = vN(vS(cano.b, cano.a));
  const c0 = vM(vA(cano.a, cano.b), 0.5);
  const n = perpendicular(u);
  const alcance = L / 2 + 3 * cano.r + 4;
  // The barrel may overlap other "ic" solids, since it wraps the pipe and its neighbours may be
  // bends of the same run. The necks are tested against everything but the pipe itself.
  const semIc = todosSemIc.arredor(c0, alcance);
  const semCano = tudo.arredor(c0, alcance, cano);
  const cabe = ({ c, hb, rb }: NucleoAgua3): boolean => {
    // Probes along the axis, from 0.4 before one end to about 0.4 past the other.
    for (let t = -hb - 0.4; t <= hb + 0.4; t += 0.7) if (semIc.perto(segue3(c, u, t), rb + 0.4)) return false;
    return !semCano.perto(segue3(c, n, rb + 1.8), 0.9);
  };
  // The first fit wins, and thickness comes before length: a short thick core is taken before a
  // long thin one.
  for (const k of [1.8, 1.55]) {
    for (const metade of [4.4, 3.3, 2.5]) {
      const hb = Math.min(metade, L / 2 - 0.15);
      if (hb < 2.2) continue;
      // Length left for sliding the core. A pipe 8 long takes hb = 3.85 with nothing to spare;
      // with hb = 2.5 there is 1.35, so the core is also tried that far to each side.
      const sobra = L / 2 - hb - 0.15;
      for (const desvio of sobra > 0.8 ? [0, sobra, -sobra] : [0]) {
        const nucleo = { c: segue3(c0, u, desvio), u, n, hb, rb: k * cano.r };
        if (cabe(nucleo)) return nucleo;
      }
    }
  }
  return null;
}

/** Corners of the bay with room for the ice tank, its lid and its pump. */
function cantosLivres(id: string, b: Build, folga: Folga3): Ponto3[] {
  const { X, Zt, Zf } = vaoCofre(id, b);
  const livres: Ponto3[] = [];
  for (const lado of [1, -1]) {
    for (let z = Zf - 21; z >= Zt + 10; z -= 5.5) {
      const t: Ponto3 = [lado * (X - 16.5), -3.4, z];
      // Must hold every probe below; the farthest lies about 11 from the centre, and this reaches
      // about 13.6.
      const emVolta = folga.arredor(t, 1.5 * tamanho3(TANQUE) + 1);
      // The grid goes past the tank on two sides only: to 1.45 towards the middle for the pump,
      // and to 1.35 upwards for the lid and necks.
      const ocupado = [-1, -0.5, 0, 0.5, 1, 1.45].some((dx) =>
        [-1, -0.6, -0.2, 0.2, 0.6, 1, 1.35].some((dy) =>
          [-1, -0.5, 0, 0.5, 1].some((dz) =>
            emVolta.perto([t[0] - lado * dx * TANQUE[0], t[1] + dy * TANQUE[1], z + dz * TANQUE[2]], 0.55),
          ),
        ),
      );
      if (!ocupado) livres.push(t);
    }
  }
  return livres;
}

interface IcAgua3 {
  vao: Solido[];
  motor: Solido[];
}

/** The water-to-air intercooler: its tank stays with the bay, core and hoses move with the engine. */
export function* icAguaAosPoucos(
  id: string,
  b: Build,
  vao: readonly Solido[],
  motor: readonly Solido[],
): Passos<IcAgua3> {
  const nada = { vao: [], motor: [] };
  if (b.ic !== "aragua" || !sobre3(b) || CARS[id]?.pos === "traseira" || b.falta?.includes("motor")) return nada;
  // A frame of tubes has no corner for the tank to stand in.
  if (chassiTubular3(id)) return nada;
  const tudo = [...vao, ...motor].filter((p) => !ehPiso3(p));
  const folga = new Folga3(tudo);
  const semIc = new Folga3(tudo.filter((p) => p.cat !== "ic"));
  const comprimento = (p: Tubo3): number => tamanho3(vS(p.b, p.a));
  // Longest first, which also settles ties, as the search below replaces its best only with a
  // strictly smaller distance.
  const nucleos = motor
    .filter((p): p is Tubo3 => p.t === "cap" && p.cat === "ic" && p.r >= 1.5 && !p.mangueira)
    .filter((p) => comprimento(p) >= CANO_MIN)
    .sort((p, q) => comprimento(q) - comprimento(p))
    .flatMap((cano) => nucleoNoCano(cano, folga, semIc) ?? []);
  if (!nucleos.length) return nada;
  yield;
  const cantos = cantosLivres(id, b, folga);
  yield;
  let melhor: { nucleo: NucleoAgua3; t: Ponto3; d: number } | null = null;
  for (const nucleo of nucleos) {
    for (const t of cantos) {
      const [x, y, z] = vS(nucleo.c, t);
      // For offsets 30, 20 and 30 this gives 43.6, within LONGE, though the straight distance is
      // 46.9.
      const d = Math.hypot(x, y / 2, z);
      if (!melhor || d < melhor.d) melhor = { nucleo, t, d };
    }
  }
  // `melhor` is still null when no corner was free.
  if (!melhor || melhor.d > LONGE) return nada;
  const { pecas: noMotor, bocais: doNucleo } = nucleoAgua3(melhor.nucleo);
  const { pecas: noVao, bocais: doTanque } = tanqueGelo3(melhor.t);
  // `folga` was made before the core and tank existed, so the hoses aren't tested against these
  // two.
  noMotor.push(...mangueiras(folga, melhor.nucleo.n, doNucleo, doTanque));
  return { vao: noVao, motor: noMotor };
}

export const icAgua3 = (...o: Parameters<typeof icAguaAosPoucos>): IcAgua3 => deUmaVez(icAguaAosPoucos(...o));

/** Two hoses over the clutter, the second always higher than the first. */
function mangueiras(folga: Folga3, n: Ponto3, doNucleo: readonly Ponto3[], doTanque: readonly Ponto3[]): Solido[] {
  const P: Solido[] = [];
  const ate = (i: number, j: number): number => tamanho3(vS(doNucleo[i], doTanque[j]));
  // Pairs the necks whichever way makes the two straight distances shorter in sum. `1 - j` relies
  // on there being exactly two necks on each part.
  const direto = ate(0, 0) + ate(1, 1) <= ate(0, 1) + ate(1, 0);
  doNucleo.forEach((A, j) => {
    const T = doTanque[direto ? j : 1 - j];
    const a1 = segue3(A, n, 1.3);
    const t1 = vA(T, [0, 1.4, 0]);
    const alto = Math.max(a1[1], t1[1]);
    const meio = (k: number, v: number): Ponto3 => [a1[0] + k * (t1[0] - a1[0]), alto + v, a1[2] + k * (t1[2] - a1[2])];
    const caminho = (v: number): Ponto3[] => [a1, meio(0.33, v), meio(0.67, v), t1];
    const subidas = [0, 1.5, 3, 5, 7, 10, 14, 18].map((v) => v + 1.7 * j);
    // A rise of 0 is a valid answer, so the fallbacks must hang on `??` and not on `||`. If
    // nothing is free, the highest rise is used anyway.
    const livre = (pontos: (v: number) => Ponto3[]) => subidas.find((v) => !folga.barra(pontos(v), 0.85));
    // Where a neck itself is hemmed in, no arch helps it: then only the stretch over the clutter counts.
    const sobe = livre(caminho) ?? livre((v) => caminho(v).slice(1, 3)) ?? subidas[subidas.length - 1];
    const o = { cat: "ic", grupo: "mangIcAgua" };
    mangueira3(junta3(P), [A, ...caminho(sobe), T], 0.75, "sil:#2a6fd6", o, 3);
  });
  return P;
}
