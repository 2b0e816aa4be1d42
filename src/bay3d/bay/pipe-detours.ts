import { clamp } from "../../core";
import {
  lerp3,
  movePrim,
  type Passos,
  type Ponto3,
  type Solido,
  tamanho3,
  type Tubo3,
  vD,
  vM,
  vN,
  vS,
} from "../renderer";
import { Distancias3 } from "./distance-map";
import { canosDe3, Metal3 } from "./pipe-clashes";

/** Ways in which a pipe may bow out. */
const PARA_ONDE: readonly Ponto3[] = [-1, 0, 1].flatMap((x) =>
  [-1, 0, 1].flatMap((y) => [-1, 0, 1].filter((z) => x || y || z).map((z) => vN([x, y, z]))),
);
/** How far, and over which length to either side. */
const DESVIOS = [1.2, 2.4, 4, 6, 9, 13, 18, 24];
const VAOS = [9, 16, 28, 45];
/** Room between two surfaces. */
const FOLGA = 0.4;
const VOLTAS = 10;
/** A longer way must be worth it. */
const CUSTO = 0.4;

const suave = (k: number): number => (k <= 0 ? 0 : k >= 1 ? 1 : k * k * (3 - 2 * k));

/** How far along its axis each point of a pipe lies. */
function distanciasDe(nos: readonly Ponto3[]): number[] {
  const s = [0];
  for (let i = 1; i < nos.length; i++) s.push(s[i - 1] + tamanho3(vS(nos[i], nos[i - 1])));
  return s;
}

/** How much each point follows a bow around the place `em`: the ends keep their place and direction. */
function pesosDe(s: readonly number[], em: number, vao: number): number[] {
  const fim = s[s.length - 1];
  return s.map((aqui) => {
    const longe = Math.abs(aqui - em) / vao;
    const ponta = Math.min(aqui, fim - aqui) / Math.min(8, fim / 3);
    return longe >= 1 ? 0 : (0.5 + 0.5 * Math.cos(Math.PI * longe)) * suave(ponta);
  });
}

const curvado = (nos: Ponto3[], pesos: readonly number[], d: Ponto3): Ponto3[] =>
  nos.map((p, i) => (pesos[i] ? [p[0] + d[0] * pesos[i], p[1] + d[1] * pesos[i], p[2] + d[2] * pesos[i]] : p));

/** Length of the pieces in which a pipe is looked at. */
const PASSO = 1.6;

interface Aperto {
  soma: number;
  /** Where along the stretch it is worst. */
  em: number;
}

/** How badly a stretch of pipe touches what is near it; stops counting at `teto`. */
function aperto(nos: readonly Ponto3[], r: number, livre: Distancias3, de: number, ate: number, teto = 1e9): Aperto {
  let [soma, pior, em, s] = [0, 0, 0, 0];
  for (let i = de; i <= ate && soma < teto; i++) {
    const [a, b] = [nos[i - 1], nos[i]];
    const [dx, dy, dz] = [b[0] - a[0], b[1] - a[1], b[2] - a[2]];
    const l = Math.sqrt(dx * dx + dy * dy + dz * dz);
    const n = Math.max(1, Math.ceil(l / PASSO));
    for (let k = 0; k < n; k++) {
      const t = (k + 0.5) / n;
      const falta = r + FOLGA - livre.em(a[0] + dx * t, a[1] + dy * t, a[2] + dz * t);
      soma += ((falta * falta) / r) * (l / n);
      if (falta > pior) [pior, em] = [falta, s + t * l];
    }
    s += l;
  }
  return { soma, em };
}

/** The pipe with the one bow that helps it most; the same points when none does. */
function* umaCurva(nos: Ponto3[], r: number, livre: Distancias3): Passos<Ponto3[]> {
  const s = distanciasDe(nos);
  const { em } = aperto(nos, r, livre, 1, nos.length - 1);
  let melhor = { ganho: 0, nos };
  for (const vao of VAOS) {
    const de = Math.max(
      1,
      s.findIndex((aqui) => aqui > em - vao),
    );
    const depois = s.findIndex((aqui) => aqui >= em + vao);
    const ate = depois < 0 ? nos.length - 1 : depois;
    const antes = aperto(nos, r, livre, de, ate).soma;
    const pesos = pesosDe(s, em, vao);
    for (const tanto of DESVIOS) {
      const resta = antes - CUSTO * tanto;
      if (resta <= melhor.ganho) break;
      for (const para of PARA_ONDE) {
        const novo = curvado(nos, pesos, vM(para, tanto));
        const ganho = resta - aperto(novo, r, livre, de, ate, resta - melhor.ganho).soma;
        if (ganho > melhor.ganho) melhor = { ganho, nos: novo };
      }
      yield;
    }
  }
  return melhor.nos;
}

/** Bows a pipe around what it runs into, as little as it takes. */
function* desvia(tubos: readonly Tubo3[], metal: Metal3): Passos<readonly Tubo3[]> {
  const { r } = tubos[0];
  const estranhos = metal.estranhos(tubos, DESVIOS[DESVIOS.length - 1]);
  yield;
  const livre = new Distancias3(estranhos, r + FOLGA);
  let [novos, nos]: [readonly Tubo3[], Ponto3[]] = [tubos, [tubos[0].a, ...tubos.map((t) => t.b)]];
  for (let volta = 0; volta < VOLTAS && metal.batidas(novos, estranhos).length; volta++) {
    const curva = yield* umaCurva(nos, r, livre);
    if (curva === nos) break;
    nos = curva;
    novos = tubos.map((t, k): Tubo3 => ({ ...t, a: curva[k], b: curva[k + 1], base: undefined }));
  }
  return novos;
}

/** Blow-off valves and the tear of a burst hose: what sits on a pipe moves with it. */
const MONTADO = new Set(["bov", "rasgo"]);

/** How far a pipe has moved at the place where something sits on it; null when it sits elsewhere. */
function andou(p: Solido, velhos: readonly Tubo3[], novos: readonly Tubo3[]): Ponto3 | null {
  const q = p.t === "sph" || p.t === "box" ? p.c : p.a;
  let [perto, d]: [number, Ponto3 | null] = [velhos[0].r + 1.5, null];
  velhos.forEach((t, k) => {
    const eixo = vS(t.b, t.a);
    const onde = clamp(vD(vS(q, t.a), eixo) / (vD(eixo, eixo) || 1), 0, 1);
    const aqui = lerp3(t.a, t.b, onde);
    const longe = tamanho3(vS(q, aqui));
    if (longe < perto) [perto, d] = [longe, vS(lerp3(novos[k].a, novos[k].b, onde), aqui)];
  });
  return d;
}

function levaJunto(P: Solido[], velhos: readonly Tubo3[], novos: readonly Tubo3[]): void {
  let d: Ponto3 | null = null;
  P.forEach((p, i) => {
    if (!MONTADO.has(p.grupo ?? "")) return;
    // A valve is several solids on top of each other: they follow the lowest.
    if (P[i - 1]?.grupo !== p.grupo) d = andou(p, velhos, novos);
    if (d) P[i] = movePrim(p, ...d);
  });
}

/** Pipes and hoses of an engine that run into metal bow around it. `vao`: what stands around the engine. */
export function* desviaCanos3(P: Solido[], vao: readonly Solido[]): Passos<void> {
  const metal = new Metal3([...P, ...vao]);
  let mexeu = true;
  for (let vez = 0; vez < 2 && mexeu; vez++) {
    mexeu = false;
    // The later ones give way first: hoses to pipes, pipes to what they are bolted to.
    for (const { de, tubos } of canosDe3(P).reverse()) {
      yield;
      if (!metal.batidas(tubos).length) continue;
      mexeu = true;
      const novos = yield* desvia(tubos, metal);
      novos.forEach((novo, k) => {
        P[de + k] = novo;
        metal.troca(tubos[k], novo);
      });
      levaJunto(P, tubos, novos);
    }
  }
}
