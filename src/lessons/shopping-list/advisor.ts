import { capBomba, part, PARTS, type Peca, pecaDesligada } from "../../catalogue";
import { type Build, deUmaVez, S, type Tune } from "../../core";
import { buildOf, liberadaNv, tuneOf, chaveDoDia, lembraEmPartes, simAula } from "../../save";
import { copia, engineSpec, safeTune } from "../../sim";
import { missaoPrincipal } from "../../story";
import type { Missao, ObjetivoMissao } from "../../rules";
import { aplicaPeca, bloqueioInstalar, naComb, pecasDe } from "../../workshop";
import {
  minuscula,
  bicosQueServem,
  bombasQueServem,
  capBicosCv,
  jaOuDepois,
  mostraResposta,
  retratoDoJogador,
} from "../../dyno";
import { noDegrau, pressaoEmBar, pressaoSobe } from "../next-step/more-boost";
import { type ItemDaLista, itensListaZe } from "./list-items";
import { caminhoEmPartes, type Reforco } from "./stronger-engine";

export interface Sugestao {
  cat: string;
  id: string;
  /** It brings the power; the others feed it. */
  forca?: true;
  porque: string;
}

export interface Conselho {
  meta: ObjetivoMissao<"dyno">;
  /** What is still to be fitted of the list, and the power with it, cv. */
  itens: ItemDaLista[];
  cv1: number;
  sug: Sugestao[];
  /** The same with everything suggested. */
  cv2: number;
  limpo2: boolean;
  notas: string[];
}

interface Pedido {
  missao: Missao;
  meta: ObjetivoMissao<"dyno">;
  alvo: number;
  itens: ItemDaLista[];
}

/** Fuel hardware with less to spare than this is at its limit. */
const FOLGA = 0.85;

/** The pull that the main mission still waits for. */
function pedido(): Pedido | null {
  const m = missaoPrincipal();
  const feitos = m && S.mis[m.id]?.obj;
  const meta = feitos && m.obj.find((o, i) => o.tipo === "dyno" && !!o.cv && !feitos[i]);
  if (meta?.tipo !== "dyno" || buildOf(S.cur).falta?.includes("motor")) return null;
  return { missao: m!, meta, alvo: meta.cv!, itens: itensListaZe().filter(({ estado }) => estado !== "instalado") };
}

const COM_QUEM: Record<string, string> = { wg: "com ela", turbo: "com ela", ic: "com ele", comb: "com ele" };

/** A part for the goal, after those that it can't be fitted without. */
function doReforco({ pecas: [{ cat, id }], compras, antes, cv }: Reforco): Sugestao[] {
  const nome = part(cat, id)!.nome;
  return [
    ...compras
      .filter((p) => p.cat !== cat || p.id !== id)
      .map((p) => ({ cat: p.cat, id: p.id, porque: `para instalar ${nome}` })),
    {
      ...{ cat, id, forca: true },
      porque: `≈ ${Math.round(cv)} cv ${COM_QUEM[cat] ?? "com a peça"}, ${Math.round(antes)} sem`,
    },
  ];
}

/** The smallest that has enough to spare, or else the largest; null when it is fitted. */
const basta = <P extends Peca>(cat: string, b: Build, pecas: readonly P[], cabe: (p: P) => number, quer: number) => {
  const ha = pecas.filter((p) => liberadaNv(cat, p));
  const p = ha.find((q) => FOLGA * cabe(q) >= quer) ?? ha.at(-1);
  const atual = pecas.find(({ id }) => id === pecasDe(b)[cat]);
  return p && (!atual || cabe(p) > cabe(atual)) ? p : null;
};

/** The pump that such power needs. */
function bombaPara(car: string, b: Build, cv: number): Sugestao | null {
  const e = engineSpec(car, b);
  const pede = cv * e.fuel.mult * (e.turbo ? 1.1 : 1);
  if (pede <= FOLGA * e.bombaCap) return null;
  const p = basta("bomba", b, bombasQueServem(car, b), (q) => capBomba(q, e.cil), pede);
  if (!p) return null;
  const atual = minuscula(part("bomba", b.bomba)?.nome ?? "bomba de série");
  const da = Math.round(e.bombaCap / e.fuel.mult);
  return {
    cat: "bomba",
    id: p.id,
    porque: `a ${atual} dá ≈ ${da} cv ${naComb(e)}, e ${cv} cv${e.turbo ? " com turbo" : ""} deixam ela no limite`,
  };
}

/** The injectors that such power needs. */
function bicosPara(car: string, b: Build, cv: number): Sugestao | null {
  const e = engineSpec(car, b);
  const cap = capBicosCv(e);
  if (!e.injecao || cv <= FOLGA * cap) return null;
  const p = basta("bicos", b, bicosQueServem(car, b), (q) => capBicosCv(e, q), cv);
  return p && { cat: "bicos", id: p.id, porque: `${e.nBicos} bicos de ${e.bicoLbh} lb/h dão ≈ ${cap} cv ${naComb(e)}` };
}

/** Pistons and rods that hold such a torque, N m. */
function internosPara(car: string, b: Build, T: number): Sugestao | null {
  const { forca } = engineSpec(car, b);
  if (T <= forca) return null;
  const segura = ({ id }: Peca): number => engineSpec(car, { ...b, internos: id }).forca;
  const servem = PARTS.internos
    .filter((p) => !p.oculto && !pecaDesligada("internos", p.id) && !bloqueioInstalar(car, "internos", p, b))
    .sort((x, y) => segura(x) - segura(y));
  const p = basta("internos", b, servem, (q) => segura(q) / FOLGA, T);
  const nm = (v: number): string => `${Math.round(v)} Nm`;
  return p && { cat: "internos", id: p.id, porque: `os de hoje seguram ≈ ${nm(forca)}, e o motor vai a ≈ ${nm(T)}` };
}

function* conselhoDe(
  car: string,
  b0: Build,
  t0: Tune,
  { missao, meta, alvo, itens }: Pedido,
): Generator<void, Conselho> {
  let b: Build = { ...b0 };
  const t = copia(t0);
  for (const { cat, id } of itens) aplicaPeca(car, b, t, cat, id, { simula: true });
  const cv1 = Math.round(simAula(car, b, t).cv);
  yield;

  const so = Object.fromEntries(missao.obj.flatMap((o) => (o.tipo === "peca" ? [[o.cat, o.ids]] : [])));
  const { fila, parafuso, ...com } = yield* caminhoEmPartes({ car, t, alvo, so }, b);
  b = com.b;
  // A better one of a kind takes the place of one that was needed on the way.
  const sug = [...new Map(fila.flatMap(doReforco).map((s) => [s.cat, s])).values()];
  for (const s of sug) {
    const menor = itens.find(({ cat }) => cat === s.cat);
    if (menor) s.porque += ` (no lugar de ${menor.nome})`;
  }
  const notas: string[] = [];
  const { turbo } = engineSpec(car, b);
  const subida = noDegrau(car, b, t, parafuso);
  if (turbo && pressaoSobe(car, b, t, subida)) {
    const s = parafuso > 1 ? "s" : "";
    notas.push(
      subida.parafuso === t.parafuso
        ? `Pressão: ${pressaoEmBar(subida)} bar em todas as marchas, no módulo (de graça), já ajudam a chegar lá.`
        : turbo.mec
          ? `Pressão: a polia do compressor ${parafuso} passo${s} menor (de graça, no Cofre) já ajuda a chegar lá.`
          : `Pressão: o parafuso da wastegate em ${parafuso} volta${s} (de graça, no Cofre) já ajuda a chegar lá.`,
    );
  }
  const junto = (s: Sugestao | null): void => {
    if (!s) return;
    sug.push(s);
    b = { ...b, [s.cat]: s.id };
  };
  const quer = com.chega ? Math.max(alvo, Math.round(com.cv)) : Math.round(com.cv);
  junto(bombaPara(car, b, quer));
  junto(bicosPara(car, b, quer));
  const acertado = () => simAula(car, b, safeTune(car, b, noDegrau(car, b, t, parafuso)));
  junto(internosPara(car, b, Math.max(...acertado().pts.map(({ T }) => T))));

  const { cv, limpo, E } = acertado();
  const cv2 = Math.round(cv);
  if (cv2 < alvo)
    notas.push(`Mesmo assim fica em ≈ ${cv2} cv: a meta pede peças que ainda não liberaram, ou outro carro.`);
  if (!E.injecao && E.turbo)
    notas.push(
      "Gicleur e ponto: na instalação o mecânico engrossa o gicleur e atrasa o ponto. Confira a lambda no dinamômetro antes de abusar.",
    );
  if (E.injecao && itens.some(({ cat }) => cat === "alim"))
    notas.push("Injeção sai com mapa base (rico e atrasado): refine no Módulo e confira no dinamômetro.");
  return { meta, itens, cv1, sug, cv2, limpo2: limpo, notas };
}

/** All that such power takes: what brings it, and what feeds and holds it. */
export function* motorPara(car: string, b0: Build, t: Tune, alvo: number): Generator<void, { b: Build; t: Tune }> {
  const { b, cv, parafuso } = yield* caminhoEmPartes({ car, t, alvo, so: {} }, b0);
  const com = { ...b };
  const junto = (s: Sugestao | null): void => void (s && Object.assign(com, { [s.cat]: s.id }));
  const quer = Math.round(Math.max(alvo, cv));
  junto(bombaPara(car, com, quer));
  junto(bicosPara(car, com, quer));
  const acertado = (): Tune => safeTune(car, com, noDegrau(car, com, t, parafuso));
  junto(internosPara(car, com, Math.max(...simAula(car, com, acertado()).pts.map(({ T }) => T))));
  return { b: com, t: acertado() };
}

export function* conselhoEmPartes(): Generator<void, Conselho | null> {
  const p = pedido();
  if (!p) return null;
  const car = S.cur;
  const [b, t] = [{ ...buildOf(car) }, copia(tuneOf(car))];
  const abertos = p.itens.map(({ cat, id }) => cat + id).join(",");
  const chave = ["c", chaveDoDia(car, b, t), p.missao.id, p.alvo, S.nivel, abertos].join("|");
  const c = yield* lembraEmPartes(chave, () => conselhoDe(car, b, t, p));
  // The same parts may stand elsewhere by now.
  return { ...c, itens: p.itens };
}

/** What to buy so that the main mission's pull can be made; null when it waits for none. */
export const conselhoCompras = (): Conselho | null => deUmaVez(conselhoEmPartes());

/** The same without holding a redraw up: null while it is being worked out, then the screen is drawn again. */
export const conselhoAgora = (): Conselho | null =>
  jaOuDepois(`c|${retratoDoJogador()}`, conselhoEmPartes, mostraResposta) ?? null;
