/*
 * Builds the rows of the driver list, with name, state and time and, for everybody but the player,
 * the buttons to challenge, silence, hand the room to or remove a driver. linhaDoPiloto puts a row
 * together from the small builders above it and reads everything anew from the room state, so the
 * row elements hold no state of their own. Which driver is unfolded is kept in the module variable
 * aberto, which is why it outlives a redraw. Whether challenges are open at all comes in as a flag
 * that possoDesafiar works out.
 */
import { fmt3, ganchos } from "../../core";
import { bt, difEt, nomeCarro } from "../../online";
import { el, type Filho } from "../../platform";
import { modal } from "../../shell";
import { desafiar, temPedido } from "../group/challenges";
import { livre, nome } from "../group/drivers";
import { expulsar, passar } from "../group/owner";
import { silenciar } from "../group/phrases";
import type { EstadoSala, Piloto } from "../group/state";
import { correndo, redesenha } from "../group/world";

/**
 * Text and colour class of the chip, looked up by p.sit without a fallback, so a new state needs
 * its entry here.
 */
const SIT = {
  sala: ["na sala", "ok"],
  correndo: ["correndo", "pe"],
  assistindo: ["assistindo", "al"],
  ausente: ["conectando…", "al"],
} as const;

/** The driver whose further actions are unfolded. */
let aberto = "";

function sobre(p: Piloto): string {
  // A part that doesn't apply is false, null or 0 and is filtered out before joining: an owner
  // without a car at level 7 reads "dono · nível 7".
  const partes = [p.eu && "você", p.dono && "dono", p.carro && nomeCarro(p.carro), p.nivel && `nível ${p.nivel}`];
  return partes.filter(Boolean).join(" · ");
}

function tira(st: EstadoSala, id: string): void {
  const quem = nome(st, id);
  modal(`Tirar ${quem} da sala?`, `${quem} sai agora e não consegue entrar de novo nesta sala.`, [
    { t: "Cancelar" },
    { t: "Tirar da sala", pri: true, fn: () => void expulsar(st, id) },
  ]);
}

function desafio(st: EstadoSala, p: Piloto, posso: boolean): HTMLElement {
  // The note takes the place of the button, so this row offers no challenge to a driver marked
  // velho.
  if (p.velho) return el("small", { class: "mut sg-velho" }, "versão antiga");
  const title = st.serieDesafio === 3 ? "Racha 1x1, melhor de 3" : "Racha 1x1, uma passada";
  // Two separate conditions: posso is about the player and the same for the whole list, livre(p)
  // is about this driver.
  return bt("Desafiar", () => desafiar(st, p.id), { title, off: !posso || !livre(p), cls: "sg-desafia" });
}

function mais(st: EstadoSala, p: Piloto): HTMLElement {
  const cala = bt(st.mudos.has(p.id) ? "Mostrar frases" : "Silenciar", () => silenciar(st, p.id), {
    title: "Esconde as frases deste piloto nesta sala",
  });
  cala.setAttribute("aria-pressed", String(st.mudos.has(p.id)));
  return el(
    "div",
    { class: "sg-mais" },
    cala,
    st.dono === st.eu && [
      bt("Passar a sala", () => void passar(st, p.id)),
      bt("Tirar", () => tira(st, p.id), { cls: "pe" }),
    ],
  );
}

function dobra(st: EstadoSala, p: Piloto): HTMLElement {
  const b = bt(
    "▼",
    () => {
      // One id is kept, so unfolding a driver folds the one before, and a second press clears it.
      // The redraw has to follow, since the extra buttons are added while the row is built.
      aberto = aberto === p.id ? "" : p.id;
      redesenha(st);
    },
    { cls: "icone", title: `Mais sobre ${p.apelido}` },
  );
  b.setAttribute("aria-expanded", String(aberto === p.id));
  return b;
}

/** One driver of the room: who, how quick, and what can be done. */
export function linhaDoPiloto(st: EstadoSala, p: Piloto, meu: number | null, posso: boolean): HTMLElement {
  const [rotulo, tom] = SIT[p.sit];
  const classe = [
    "linha sg-piloto",
    p.eu && "sel",
    p.dono && "dono",
    p.sit === "correndo" && "ocupado",
    !livre(p) && "longe",
  ];
  const estrela: Filho = p.dono && el("span", { class: "al-txt", title: "Dono da sala" }, " ★");
  return el(
    "div",
    { class: classe.filter(Boolean).join(" ") },
    el(
      "div",
      { class: "linha-txt" },
      el(
        "span",
        { class: "sg-nome" },
        ganchos.Equipes?.tagDe(p.id),
        el("b", { class: "sg-apelido", translate: "no" }, p.apelido),
        el("b", { translate: "no" }, `\u00a0#${p.numero}`),
        estrela,
        el("span", { class: `chip ${tom}` }, rotulo),
      ),
      el("small", null, sobre(p)),
    ),
    el(
      "div",
      { class: "onl-tempo" },
      p.et === null ? el("span", { class: "mut" }, "sem tempo") : el("b", { class: "num" }, `${fmt3(p.et)} s`),
      !p.eu && difEt(p.et, meu),
    ),
    !p.eu && [desafio(st, p, posso), dobra(st, p)],
    !p.eu && aberto === p.id && mais(st, p),
  );
}

/** The player may ask somebody to a race. */
export const possoDesafiar = (st: EstadoSala, motivo: string | null): boolean =>
  !correndo(st) && !temPedido(st) && !motivo;
