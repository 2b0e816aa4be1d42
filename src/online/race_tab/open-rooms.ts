/*
 * Holds the choices of the race tab and the list of open rooms, and draws that list. A request
 * stores its answer in `RC` and then refills only the list element, so typing and choices
 * elsewhere in the tab are left alone. Every drawing reads `RC`, whether it comes from the whole
 * tab or from an answer.
 */
import type { Lugar, RespostaDe, Serie } from "../../contract";
import { fmt3, ganchos } from "../../core";
import { $, el, type Filho, fill } from "../../platform";
import { comSentido } from "../../i18n";
import { guardaFoco, semDedo } from "../../shell";
import { chama } from "../account/connection";
import { ESTADO } from "../account/cloud-state";
import { limpaApelido } from "../account/typed-texts";
import { difEt, etValido, meuEt, nomeCarro } from "../window/drivers-times";
import { bt } from "../window/pieces";
import { Insistencia } from "../window/retry";

type Sala = RespostaDe<"salas_abertas">[number];

/** What the player has chosen in the race tab, and the rooms that stand open. Kept while the page is open. */
export const RC = {
  local: "pista" as Lugar,
  publica: true,
  serie: 1 as Serie,
  tipo: "grupo" as "grupo" | "1x1",
  vagas: 16 as 16 | 8,
  codigo: "",
  /** Null until they were read. */
  salas: null as Sala[] | null,
  erro: "",
  insiste: new Insistencia(),
};

const LIMITE = 30;

let _salasEm = 0;

/** Since the last request, ms. */
export const haQuantoPediu = (agora: number): number => agora - _salasEm;

export async function carregarSalas(): Promise<void> {
  // Stamped before the request leaves, so the intervals count from the asking and a slow answer
  // doesn't invite a second request.
  _salasEm = performance.now();
  const conta = ESTADO.usuario?.id;
  if (!conta) return;
  const r = await chama("salas_abertas", { p_limite: LIMITE });
  // The account may have changed during the wait; the answer then belongs to somebody else and is
  // dropped.
  if (ESTADO.usuario?.id !== conta) return;
  RC.erro = r.erro ?? "";
  // An empty list is still data and counts as a success; only a missing answer counts as a
  // failure.
  RC.insiste.anota(!!r.data);
  // What was there stays when a later request fails.
  if (r.data) RC.salas = r.data.filter((s) => s.dono !== conta);
  atualizaSalas();
}

/** 16/16 drivers. */
const cheia = (s: Sala): boolean => s.grupo && s.pilotos >= s.vagas;

function entra(s: Sala): void {
  if (s.grupo) ganchos.SalaOnline?.entrar(s.codigo);
  else ganchos.RachaOnline?.entrar(s.codigo);
}

/**
 * A 1x1 room shows the owner's car, a group its head count. `false` parts are filtered out before
 * joining, so a single run ends at "Pista" with no stray dot.
 */
function linhaDaSala(s: Sala): HTMLElement {
  const et = etValido(s.et);
  const apelido = limpaApelido(s.apelido);
  const sobre = [
    s.grupo ? `${s.pilotos}/${s.vagas} pilotos` : `1x1 · ${nomeCarro(s.carro)}`,
    s.local === "rua" ? "Rua" : "Pista",
    s.serie === 3 && "Melhor de 3",
  ];
  return el(
    "div",
    { class: s.grupo ? "linha onl-sala grupo" : "linha onl-sala" },
    el(
      "div",
      { class: "linha-txt" },
      el("b", s.grupo ? null : { translate: "no" }, s.grupo ? `Sala de ${apelido}` : apelido),
      el("small", null, sobre.filter(Boolean).join(" · ")),
    ),
    el(
      "div",
      { class: "onl-tempo" },
      el("span", null, s.grupo && "dono: ", et === null ? "sem tempo" : `melhor ${fmt3(et)} s`),
      difEt(et, meuEt(s.local)),
    ),
    cheia(s) ? bt("Cheia", null, { off: true }) : bt(comSentido("Entrar (na sala)"), () => entra(s)),
  );
}

/**
 * The error shows only while no list was ever read; after that the older rooms stay on screen.
 */
function conteudo(): Filho {
  if (!RC.salas) return el("p", { class: "mut" }, RC.erro || "Procurando salas…");
  if (!RC.salas.length)
    return el(
      "p",
      { class: "mut" },
      "Nenhuma sala aberta agora. Crie uma ou use o racha rápido: quem chegar entra na sua.",
    );
  return RC.salas.map(linhaDaSala);
}

export const listaSalas = (): HTMLElement => el("div", { id: "onl-salas", class: "lista" }, conteudo());

/** Fills the list where it stands: nothing else of the tab moves. */
const atualizaSalas = (): void =>
  semDedo(() => {
    const lista = $("#onl-salas");
    if (!lista) return;
    // Taken before the refill, because `fill` replaces the buttons and the focused one would be
    // lost.
    const devolveFoco = guardaFoco(lista);
    fill(lista, conteudo());
    devolveFoco();
  });
