import { el } from "../../platform";
import { ganchos, rng, S, brl } from "../../core";
import { objetosDoLugar, viajar } from "../../city";
import { salvar } from "../../save";
import { local, type Lugar, modal, toast } from "../../shell";
import { ganharXp } from "../driver/level";
import { ganharDiamantes } from "../wallet/diamonds";

declare module "../../core/records" {
  interface Save {
    /** The challenges of one day: their ids, how far each is, and those that are done. */
    diario?: { dia: number; ids: string[]; prog: Record<string, number>; feito: Record<string, true> };
  }
}

type Diario = NonNullable<typeof S.diario>;

/** What a run tells the challenges. */
export interface PassadaDoDia {
  rt: number | null;
  foul: boolean;
  trocasPerf: number;
  venceu: boolean;
  local: string;
  recorde: boolean;
  limpa: boolean;
  venceuFantasma: boolean;
}

type Feito = { passada: PassadaDoDia; dyno: object };

interface Desafio {
  txt: string;
  meta: number;
  premio: number;
  /** Before that act of the story nobody can do it. */
  minAto?: number;
  /** What its words don't tell. */
  nota?: string;
  /** Where it is done, and what to press there; on the strip without it. */
  onde?: readonly [Lugar, obj: string];
  /** What a run adds; a puxada on the dyno counts for those without. */
  passada?: (d: PassadaDoDia) => number | boolean;
}

const largou = ({ rt, foul }: PassadaDoDia, abaixo: number): boolean => rt !== null && rt < abaixo && !foul;

// Drawn by index: the order decides what a day asks for.
export const DESAFIOS: Readonly<Record<string, Desafio>> = {
  reacao15: {
    txt: "Largue com reação abaixo de 0,150 s",
    meta: 1,
    premio: 600,
    passada: (d) => largou(d, 0.15),
  },
  reacao08: {
    txt: "Reação de elite: abaixo de 0,080 s",
    meta: 1,
    premio: 1200,
    passada: (d) => largou(d, 0.08),
  },
  trocas3: {
    txt: "Faça 3 trocas perfeitas no shift light",
    meta: 3,
    premio: 800,
    passada: (d) => d.trocasPerf,
  },
  vitorias2: {
    txt: "Ganhe 2 corridas (racha ou pista)",
    meta: 2,
    premio: 1500,
    // The first championship.
    minAto: 2,
    nota: "As duas no mesmo dia: baterias de campeonato e de eliminatória. Corrida avulsa já passa o dia.",
    onde: ["autodromo", "sec"],
    passada: (d) => d.venceu,
  },
  racha1: {
    txt: "Ganhe um racha na Avenida Industrial",
    meta: 1,
    premio: 1000,
    nota: "Vale qualquer corrida de rua, também as do Posto Brasil.",
    onde: ["rua", "galera"],
    passada: (d) => d.venceu && d.local === "rua",
  },
  recorde: { txt: "Bata o recorde de um dos seus carros", meta: 1, premio: 1200, passada: (d) => d.recorde },
  limpa: {
    txt: "Faça uma saída limpa (sem patinar)",
    meta: 1,
    premio: 700,
    nota: "Acerto no box, aba Largada e câmbio: baixe a Rotação de largada para 1.800 rpm. Depois, volte à de antes: ela anda mais. Carro forte larga limpo com o pé em 70%.",
    passada: (d) => d.limpa && !d.foul,
  },
  dino: { txt: "Faça 2 puxadas no dinamômetro", meta: 2, premio: 500, onde: ["oficina", "tela"] },
  passadas4: {
    txt: "Faça 4 passadas no autódromo",
    meta: 4,
    premio: 600,
    passada: (d) => d.local === "pista",
  },
  fantasma: {
    txt: "Vença o fantasma do seu recorde no treino",
    meta: 1,
    premio: 900,
    passada: (d) => d.venceuFantasma,
  },
};

const POR_DIA = 3;
const PREMIO_TODOS = 2000;
const DIA_TODOS = 3;
/** What all three together pay, besides the other half of it. */
export const EM_DIAMANTES = "Os três juntos pagam mais 3 💎.";
export const emDinheiro = (): string => `Em dinheiro, mais ${brl(PREMIO_TODOS)}.`;
const XP = 150;
const XP_TODOS = 300;

/** Their sounds come one after the other, ms. */
const ANTES_DO_TOAST = 600;
const ANTES_DO_TODOS = 2200;

const desafioDe = (id: string): Desafio | null => (Object.hasOwn(DESAFIOS, id) ? DESAFIOS[id] : null);

function sorteia(dia: number): string[] {
  const r = rng(dia * 4111 + 17);
  const restam = Object.keys(DESAFIOS);
  const ids: string[] = [];
  while (ids.length < POR_DIA) {
    const [id] = restam.splice(Math.floor(r() * restam.length), 1);
    if (S.ato >= (DESAFIOS[id].minAto ?? 0)) ids.push(id);
  }
  return ids;
}

/** The challenges of a game day; the next save keeps them. */
export function desafiosDoDia(dia = S.dia): Diario {
  if (S.diario?.dia !== dia) S.diario = { dia, ids: sorteia(dia), prog: {}, feito: {} };
  return S.diario;
}

/** The day asks for it, and the player hasn't done it yet. */
export function faltaNoDia(id: string, dia?: number): boolean {
  const { ids, feito } = desafiosDoDia(dia);
  return ids.includes(id) && !feito[id];
}

const quantosFeitos = ({ ids, feito }: Diario): number => ids.filter((id) => feito[id]).length;

function paga(D: Diario, id: string, { txt, premio }: Desafio): void {
  // Marked first: the diamonds save the game.
  D.feito[id] = true;
  S.money += premio;
  ganharXp(XP, "desafio");
  ganharDiamantes(1, "", true);
  setTimeout(() => {
    ganchos.somUi?.("vitoria");
    toast(`Desafio do dia completo: ${txt} · + ${brl(premio)} + 1 💎`, "ok");
  }, ANTES_DO_TOAST);
  if (quantosFeitos(D) < POR_DIA) return;
  S.money += PREMIO_TODOS;
  ganharXp(XP_TODOS, "desafio");
  ganharDiamantes(DIA_TODOS, "", true);
  setTimeout(
    () => toast(`Os 3 desafios do dia! Bônus de + ${brl(PREMIO_TODOS)} + ${DIA_TODOS} 💎`, "ok"),
    ANTES_DO_TODOS,
  );
}

/** Scores what the player did against the challenges of the day that it belongs to. */
export function diarioEvento<T extends keyof Feito>(tipo: T, feito: Feito[T], dia?: number): void {
  if (!S) return;
  const D = desafiosDoDia(dia);
  let mudou = false;
  for (const id of D.ids) {
    const desafio = desafioDe(id);
    if (!desafio || D.feito[id] || (tipo === "dyno") !== !desafio.passada) continue;
    const mais = desafio.passada ? Number(desafio.passada(feito as PassadaDoDia)) : 1;
    if (!mais) continue;
    mudou = true;
    D.prog[id] = Math.min(desafio.meta, (D.prog[id] ?? 0) + mais);
    if (D.prog[id] >= desafio.meta) paga(D, id, desafio);
  }
  if (mudou) salvar();
}

function linha(D: Diario, id: string): HTMLElement | null {
  const desafio = desafioDe(id);
  if (!desafio) return null;
  const { txt, meta, premio, nota } = desafio;
  return el(
    "div",
    { class: D.feito[id] ? "aviso ok desafio" : "aviso desafio" },
    D.feito[id]
      ? el("span", { class: "chip ok" }, "Feito")
      : el("span", { class: "chip" }, `${D.prog[id] ?? 0}/${meta}`),
    el(
      "div",
      null,
      el("b", null, txt),
      nota && el("small", null, nota),
      el("small", { class: "mut" }, `Prêmio ${brl(premio)} + 1 💎 + experiência`),
    ),
  );
}

const NA_PISTA = ["autodromo", "treino"] as const;

/** Off to the first challenge that the day still has. */
function vaiAoDesafio({ onde: [lugar, obj] = NA_PISTA }: Desafio): void {
  if (lugar !== local) viajar(lugar);
  objetosDoLugar()
    .find(({ id }) => id === obj)
    ?.fn();
}

export function modalDesafios(): void {
  const D = desafiosDoDia();
  const falta = D.ids.filter((id) => !D.feito[id]).map(desafioDe)[0];
  const corpo = el(
    "div",
    { class: "pilha" },
    D.ids.map((id) => linha(D, id)),
    el(
      "p",
      { class: "mut" },
      `Fechar os três dá mais ${brl(PREMIO_TODOS)}. Novos desafios todo dia.`,
      " ",
      EM_DIAMANTES,
    ),
  );
  modal(`Desafios do dia ${D.dia}`, corpo, [
    ...(falta ? [{ t: "Agora não" }] : []),
    { t: "Bora", pri: true, fn: () => falta && vaiAoDesafio(falta) },
  ]);
}

/** The hub's button. */
export function botaoDesafios(): HTMLElement {
  const n = quantosFeitos(desafiosDoDia());
  return el(
    "button",
    { id: "btn-desafios", class: "btn conta", type: "button", onclick: modalDesafios },
    el("small", null, "Desafios do dia"),
    el("b", { class: "num" }, `${n}/${POR_DIA}`),
    n < POR_DIA && el("i", { class: "pulso" }),
  );
}
