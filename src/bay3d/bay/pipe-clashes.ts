import { lerp3, limites3, type Ponto3, type Solido, tamanho3, type Tubo3, vD, vM, vN, vS } from "../renderer";
import { type Bola3, dist3, ehPiso3 } from "./clearance";

/** A bent pipe or hose: capsules that follow each other in the list of solids. */
export interface Cano3 {
  /** Place of its first capsule. */
  de: number;
  tubos: Tubo3[];
}

/** Thinner ones are lines and wires, which lie on things. */
const GROSSO = 1.4;

const mesmoPonto = (a: Ponto3, b: Ponto3): boolean => a === b || tamanho3(vS(a, b)) < 0.01;

export function canosDe3(P: readonly Solido[]): Cano3[] {
  const canos: Cano3[] = [];
  let atual: Cano3 | undefined;
  P.forEach((p, i) => {
    if (p.t !== "cap" || p.r < GROSSO) {
      atual = undefined;
      return;
    }
    const antes = atual?.tubos[atual.tubos.length - 1];
    if (antes && antes.r === p.r && antes.cat === p.cat && antes.grupo === p.grupo && mesmoPonto(antes.b, p.a)) {
      atual?.tubos.push(p);
    } else canos.push((atual = { de: i, tubos: [p] }));
  });
  return canos.filter((c) => c.tubos.length > 1);
}

/** A place where the axis of a pipe runs through a solid on which the pipe doesn't end. */
export interface Batida3 {
  cano: Tubo3;
  solido: Solido;
  q: Ponto3;
  /** How far inside it. */
  fundo: number;
}

const LUVAS = new Set(["luva", "abrac", "bov"]);

/** Things that belong on a pipe by what they are: valves that stand on it, pipes of the same manifold. */
function doCano(t: Tubo3, p: Solido): boolean {
  if (p.grupo && p.grupo === t.grupo && (p.grupo === "esc" || p.grupo === "col")) return true;
  return (t.cat === "coletorEsc" && p.cat === "wg") || (t.cat === "ic" && LUVAS.has(p.grupo ?? ""));
}

/** A sleeve, a clamp or another pipe that continues this one: it shares its axis. */
function emVoltaDe(tubos: readonly Tubo3[], p: Solido): boolean {
  const { r } = tubos[0];
  if ((p.t !== "cyl" && p.t !== "cap") || p.r < 0.9 * r || p.r > 2.2 * r) return false;
  const v = vN(vS(p.b, p.a));
  const meio = lerp3(p.a, p.b, 0.5);
  return tubos.some((t) => {
    const l = tamanho3(vS(t.b, t.a));
    if (!junto(meio, t.a, l + 3 * r)) return false;
    const u = vN(vS(t.b, t.a));
    const d = vS(meio, t.a);
    const k = vD(d, u);
    if (k < -2 * r || k > l + 2 * r || Math.abs(vD(u, v)) <= 0.8) return false;
    return tamanho3(vS(d, vM(u, k))) < 0.6 * r;
  });
}

/** One casting of one unit; a chrome band belongs to the whole unit that it holds together. */
const corpo = (p: Solido): string => p.grupo + "|" + p.mat;
const cinta = (p: Solido): boolean => p.t === "cyl" && p.mat === "cromo";

function junto(a: Ponto3, b: Ponto3, d: number): boolean {
  const x = a[0] - b[0];
  const y = a[1] - b[1];
  const z = a[2] - b[2];
  return x * x + y * y + z * z < d * d;
}

/** A sphere around a whole pipe. */
function emVolta(tubos: readonly Tubo3[]): { c: Ponto3; r: number } {
  const c = tubos[tubos.length >> 1].a;
  return { c, r: tubos.reduce((r, t) => Math.max(r, tamanho3(vS(t.a, c)), tamanho3(vS(t.b, c))), 0) };
}

/** The deepest point of a piece of pipe in a solid; nothing near the ends of the whole pipe counts. */
function maisFundo(t: Tubo3, p: Solido, pontas: readonly Ponto3[]): Pick<Batida3, "q" | "fundo"> | null {
  const l = tamanho3(vS(t.b, t.a));
  if (dist3(lerp3(t.a, t.b, 0.5), p) > l / 2) return null;
  const n = Math.max(2, Math.ceil(l / 0.5));
  let [fundo, em]: [number, Ponto3 | null] = [0.1, null];
  for (let k = 0; k <= n; k++) {
    const q = lerp3(t.a, t.b, k / n);
    const aqui = -dist3(q, p);
    if (aqui > fundo && !pontas.some((ponta) => junto(q, ponta, t.r))) [fundo, em] = [aqui, q];
  }
  return em && { q: em, fundo };
}

/** Everything that a pipe can run into. */
export class Metal3 {
  private readonly bolas: Bola3[];

  constructor(P: readonly Solido[]) {
    this.bolas = P.flatMap((p) => (ehPiso3(p) || (p.t === "cap" && p.r < GROSSO) ? [] : [{ ...limites3(p), p }]));
  }

  troca(velho: Solido, novo: Solido): void {
    const i = this.bolas.findIndex((b) => b.p === velho);
    if (i >= 0) this.bolas[i] = { ...limites3(novo), p: novo };
  }

  /** Whether a solid has nothing to do with a pipe: neither part of it, nor fitted on it, nor what it ends on. */
  private alheio(tubos: readonly Tubo3[]): (p: Solido) => boolean {
    const dele = new Set<Solido>(tubos);
    const corpos = new Set<string>();
    for (const q of pontasDe(tubos)) {
      for (const { c, r, p } of this.bolas) {
        if (dele.has(p) || !junto(c, q, r + 0.5) || dist3(q, p) >= 0.5) continue;
        dele.add(p);
        if (p.grupo) corpos.add(corpo(p)).add(p.grupo);
      }
    }
    const noFim = (p: Solido): boolean => corpos.has(corpo(p)) || (cinta(p) && corpos.has(p.grupo ?? ""));
    return (p) => !dele.has(p) && !noFim(p) && !doCano(tubos[0], p) && !emVoltaDe(tubos, p);
  }

  /** All that a pipe has to keep clear of, up to so far away. */
  estranhos(tubos: readonly Tubo3[], alcance: number): Bola3[] {
    const alheio = this.alheio(tubos);
    const tudo = emVolta(tubos);
    return this.bolas.filter(({ c, r, p }) => junto(c, tudo.c, r + tudo.r + alcance) && alheio(p));
  }

  /** What a pipe runs through; `dentre`: when it is known what it has to keep clear of. */
  batidas(tubos: readonly Tubo3[], dentre?: readonly Bola3[]): Batida3[] {
    const pontas = pontasDe(tubos);
    let alheio: ((p: Solido) => boolean) | undefined = dentre && (() => true);
    const batidas = new Map<Solido, Batida3>();
    const tudo = emVolta(tubos);
    const perto = (dentre ?? this.bolas).filter(({ c, r }) => junto(c, tudo.c, r + tudo.r));
    for (const t of tubos) {
      const l = tamanho3(vS(t.b, t.a));
      const meio = lerp3(t.a, t.b, 0.5);
      for (const { c, r, p } of perto) {
        if (!junto(c, meio, r + l / 2) || p === t) continue;
        const fundo = maisFundo(t, p, pontas);
        if (!fundo || fundo.fundo < (batidas.get(p)?.fundo ?? 0)) continue;
        alheio ??= this.alheio(tubos);
        if (alheio(p)) batidas.set(p, { cano: t, solido: p, ...fundo });
      }
    }
    return [...batidas.values()];
  }
}

const pontasDe = (tubos: readonly Tubo3[]): [Ponto3, Ponto3] => [tubos[0].a, tubos[tubos.length - 1].b];

/** Every place in a bay where a pipe runs through metal. */
export function batidas3(P: readonly Solido[]): Batida3[] {
  const metal = new Metal3(P);
  return canosDe3(P).flatMap(({ tubos }) => metal.batidas(tubos));
}
