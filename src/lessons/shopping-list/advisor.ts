import { capBomba, part, PARTS, type Peca, pecaDesligada } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { buildOf, liberadaNv, tuneOf } from "../../save";
import { copia, deUmaVez, engineSpec, safeTune, SPRING } from "../../sim";
import { missaoPrincipal } from "../../story";
import type { ObjetivoMissao } from "../../story_content";
import { aplicaPeca, bloqueioInstalar, compativel, naComb } from "../../workshop";
import { minuscula } from "../tutor/display-texts";
import { bicosQueServem, capBicosCv } from "../tutor/fuel-hardware";
import { chaveDoDia, lembraEmPartes, simAula } from "../tutor/pull-summary";
import { jaOuDepois, mostraResposta, retratoDoJogador } from "../tutor/soon";
import { type ItemDaLista, itensListaZe } from "./list-items";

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
  meta: ObjetivoMissao<"dyno">;
  alvo: number;
  itens: ItemDaLista[];
}

/** Fuel hardware with less to spare than this is at its limit. */
const FOLGA = 0.85;
const RODADAS = 3;
const VOLTAS = [1, 2, 3];
/** cv that a part must bring to be worth its money. */
const GANHO = 1;

/** The pull that the main mission still waits for. */
function pedido(): Pedido | null {
  const m = missaoPrincipal();
  const feitos = m && S.mis[m.id]?.obj;
  const meta = feitos && m.obj.find((o, i) => o.tipo === "dyno" && !!o.cv && !feitos[i]);
  if (meta?.tipo !== "dyno" || buildOf(S.cur).falta?.includes("motor")) return null;
  return { meta, alvo: meta.cv!, itens: itensListaZe().filter(({ estado }) => estado !== "instalado") };
}

/** What a build can give when no pump and no injector holds it back, cv. */
function amplo(car: string, b: Build, t: Tune, parafuso: number): number {
  const nb: Build = { ...b, bomba: PARTS.bomba[PARTS.bomba.length - 1].id };
  if (engineSpec(car, b).injecao) nb.bicos = bicosQueServem(car, b).at(-1)?.id ?? b.bicos;
  return simAula(car, nb, safeTune(car, nb, { ...copia(t), parafuso })).cv;
}

/** Parts that could bring more power, in the order in which ties are decided. */
function candidatas(car: string, b: Build): { cat: string; p: Peca }[] {
  const e = engineSpec(car, b);
  const rotor = part("turbo", b.turbo)?.rotor ?? 0;
  const molas = e.turbo && !e.turbo.mec ? Object.keys(SPRING).filter((id) => SPRING[id] > e.spring) : [];
  const turbos = PARTS.turbo.filter((p) => p.id !== "none" && (!e.turbo || (p.rotor ?? 0) > rotor));
  const ids: [cat: string, id: string][] = [
    ...molas.map((id): [string, string] => ["wg", id]),
    ...turbos.map(({ id }): [string, string] => ["turbo", id]),
    ...(e.turbo && !e.ic ? [["ic", "front"] as [string, string]] : []),
    ...(b.comb === "gas" ? [["comb", "etanol"] as [string, string]] : []),
  ];
  return ids.flatMap(([cat, id]) => {
    const p = part(cat, id);
    const serve =
      p &&
      p.preco > 0 &&
      !p.oculto &&
      !pecaDesligada(cat, id) &&
      liberadaNv(cat, p) &&
      !bloqueioInstalar(car, cat, p, b);
    return serve ? [{ cat, p }] : [];
  });
}

const ELE = ["comb", "ic"];

/** The cheapest part that reaches the goal; failing that, the one that brings most for its money. */
function* melhora(
  car: string,
  b: Build,
  t: Tune,
  { alvo, F, parafuso }: { alvo: number; F: number; parafuso: number },
): Generator<void, { b: Build; F: number; sug: Sugestao } | null> {
  const provas: { cat: string; p: Peca; nb: Build; cv: number }[] = [];
  for (const { cat, p } of candidatas(car, b)) {
    const nb = { ...b };
    aplicaPeca(car, nb, copia(t), cat, p.id, { simula: true });
    provas.push({ cat, p, nb, cv: amplo(car, nb, t, parafuso) });
    yield;
  }
  const chegam = provas.filter(({ cv }) => cv >= alvo);
  const rende = ({ cv, p }: (typeof provas)[number]): number => (cv - F) / p.preco;
  const melhor = chegam.length
    ? chegam.reduce((m, c) => (c.p.preco < m.p.preco ? c : m))
    : provas
        .filter(({ cv }) => cv > F + GANHO)
        .reduce<(typeof provas)[number] | null>((m, c) => (m && rende(m) >= rende(c) ? m : c), null);
  if (!melhor) return null;
  const { cat, p, nb, cv } = melhor;
  const com = ELE.includes(cat) ? "ele" : "ela";
  return {
    b: nb,
    F: cv,
    sug: { cat, id: p.id, forca: true, porque: `≈ ${Math.round(cv)} cv com ${com}, ${Math.round(F)} sem` },
  };
}

/** The pump that such power needs. */
function bombaPara(car: string, b: Build, cv: number): Sugestao | null {
  const e = engineSpec(car, b);
  const pede = cv * e.fuel.mult * (e.turbo ? 1.1 : 1);
  if (pede <= FOLGA * e.bombaCap) return null;
  const p = PARTS.bomba
    .filter((q) => FOLGA * capBomba(q, e.cil) >= pede && !q.oculto && !pecaDesligada("bomba", q.id))
    .filter((q) => liberadaNv("bomba", q) && !compativel(car, "bomba", q, b))
    .sort((x, y) => capBomba(x, e.cil) - capBomba(y, e.cil))[0];
  if (!p || p.id === b.bomba) return null;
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
  const p = bicosQueServem(car, b).find((q) => FOLGA * capBicosCv(e, q) >= cv && liberadaNv("bicos", q));
  if (!p || p.id === b.bicos) return null;
  return { cat: "bicos", id: p.id, porque: `${e.nBicos} bicos de ${e.bicoLbh} lb/h dão ≈ ${cap} cv ${naComb(e)}` };
}

function* conselhoDe(car: string, b0: Build, t0: Tune, { meta, alvo, itens }: Pedido): Generator<void, Conselho> {
  let b: Build = { ...b0 };
  const t = copia(t0);
  for (const { cat, id } of itens) aplicaPeca(car, b, t, cat, id, { simula: true });
  const cv1 = Math.round(simAula(car, b, t).cv);
  yield;

  const sug: Sugestao[] = [];
  const notas: string[] = [];
  const aberto = t.parafuso || 0;
  let parafuso = aberto;
  let F = amplo(car, b, t, parafuso);
  // What the boost can do for nothing comes before every part, and again after it.
  const sobeAPressao = (): void => {
    const { turbo } = engineSpec(car, b);
    if (!turbo || F >= alvo) return;
    const k = VOLTAS.find((v) => v > aberto && amplo(car, b, t, v) >= alvo);
    if (!k) return;
    parafuso = k;
    F = amplo(car, b, t, k);
    const s = k > 1 ? "s" : "";
    notas.push(
      turbo.mec
        ? `Pressão: a polia do compressor ${k} passo${s} menor (de graça, no Cofre) já ajuda a chegar lá.`
        : `Pressão: o parafuso da wastegate em ${k} volta${s} (de graça, no Cofre) já ajuda a chegar lá.`,
    );
  };
  sobeAPressao();
  for (let n = 0; n < RODADAS && F < alvo; n++) {
    const mais = yield* melhora(car, b, t, { alvo, F, parafuso });
    if (!mais) break;
    ({ b, F } = mais);
    sug.push(mais.sug);
    sobeAPressao();
  }
  const quer = Math.max(alvo, Math.round(F));
  for (const para of [bombaPara, bicosPara]) {
    const s = para(car, b, quer);
    if (!s) continue;
    sug.push(s);
    b = { ...b, [s.cat]: s.id };
  }

  const { cv, limpo, E } = simAula(car, b, safeTune(car, b, { ...copia(t), parafuso }));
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

export function* conselhoEmPartes(): Generator<void, Conselho | null> {
  const p = pedido();
  if (!p) return null;
  const car = S.cur;
  const [b, t] = [{ ...buildOf(car) }, copia(tuneOf(car))];
  const abertos = p.itens.map(({ cat, id }) => cat + id).join(",");
  const chave = ["c", chaveDoDia(car, b, t), p.alvo, S.nivel, abertos].join("|");
  const c = yield* lembraEmPartes(chave, () => conselhoDe(car, b, t, p));
  // The same parts may stand elsewhere by now.
  return { ...c, itens: p.itens };
}

/** What to buy so that the main mission's pull can be made; null when it waits for none. */
export const conselhoCompras = (): Conselho | null => deUmaVez(conselhoEmPartes());

/** The same without holding a redraw up: null while it is being worked out, then the screen is drawn again. */
export const conselhoAgora = (): Conselho | null =>
  jaOuDepois(`c|${retratoDoJogador()}`, conselhoEmPartes, mostraResposta) ?? null;
