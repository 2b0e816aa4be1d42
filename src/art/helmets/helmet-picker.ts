/*
 * Lets the player choose a helmet. `painelCapacete` builds a grid of buttons, and a click goes to
 * `escolheCapacete`, which wears an unlocked helmet, explains how the story one is earned, or
 * opens a sale dialog for a locked one. The choice lives in `S.piloto.capacete` and the bought ids
 * in `S.capacetes`; `refresh` runs after either changes.
 */
import { seOnline, ganchos, S, brl } from "../../core";
import { pagar, salvar } from "../../save";
import { el } from "../../platform";
import { modal, refresh, toast } from "../../shell";
import { CAP_HISTORIA, CAPACETE_DE, CAPACETES, type Capacete } from "./helmet-catalogue";
import { arquivoCapacete, capaceteDoPiloto, capaceteEscolhido, capaceteLiberado, imgCapacete } from "./helmets";

/** Loads the icons ahead of the first look at them. */
export function pedeCapacetes(): void {
  setTimeout(() => {
    for (const { id } of CAPACETES) imgCapacete(id);
  });
}

function veste(id: string | null): void {
  // No choice is stored as an absent field, so `capaceteDoPiloto` falls back to the look's colour.
  if (id) S.piloto.capacete = id;
  else delete S.piloto.capacete;
  salvar();
  ganchos.somUi?.("ok");
}

function compra({ id, nome, preco }: Capacete): void {
  // Payment comes first: if it is refused, nothing is unlocked or worn.
  if (!pagar(preco ?? 0)) return;
  // The id joins the list before `veste` saves, and `capaceteEscolhido` ignores a priced helmet
  // that isn't listed.
  S.capacetes = [...(S.capacetes ?? []), id];
  veste(id);
  toast(`Capacete ${nome} comprado`, "ok");
  refresh();
}

function oferece(c: Capacete): void {
  const preco = brl(c.preco ?? 0);
  modal(
    "Capacete " + c.nome,
    `Comprar o capacete ${c.nome} por ${preco}? Ele fica seu para sempre e vale em todos os carros.`,
    [{ t: "Cancelar" }, { t: "Comprar por " + preco, pri: true, fn: () => compra(c) }],
  );
}

/** Puts a helmet on, or offers it for sale; null goes back to the colour of the player's look. */
export function escolheCapacete(id: string | null): void {
  if (!S) return;
  const c = id ? CAPACETE_DE.get(id) : null;
  // An unknown id changes nothing, while null passes on and clears the choice.
  if (id && !c) return;
  if (c && !capaceteLiberado(c.id)) {
    if (c.id === CAP_HISTORIA) {
      toast("Esse é o capacete do Fantasma: ele aparece na história (Ato 30).", "pe");
    } else {
      oferece(c);
    }
    return;
  }
  veste(id);
  refresh();
}

function botao({ id, nome, preco }: Capacete, usado: string | null, escolhido: string | null): HTMLElement {
  const livre = capaceteLiberado(id);
  // Stays "" for an unlocked helmet unless it is worn without a choice: with a blue look, "azul"
  // reads "da cor do visual". A locked "listrado" shows its price, 400.
  let sub = "";
  if (!livre) sub = preco === null ? "Ato 30" : brl(preco);
  else if (id === usado && !escolhido) sub = "da cor do visual";
  return el(
    "button",
    {
      type: "button",
      class: "btn cap-bt",
      "data-capacete": id,
      "aria-pressed": String(id === usado),
      "aria-label": `Capacete ${nome}${sub && ` (${sub})`}`,
      title: nome + (sub && " · " + sub),
      onclick: () => escolheCapacete(id),
    },
    el("img", { src: arquivoCapacete(id), alt: "", class: livre ? "" : "cap-tranca" }),
    el("span", { class: "cap-nome" }, nome),
    sub && el("span", { class: "cap-sub" }, sub),
  );
}

/** The choice of the driver's helmet; null while no game is loaded. */
export function painelCapacete(): HTMLElement | null {
  if (!S?.piloto) return null;
  const escolhido = capaceteEscolhido();
  const usado = capaceteDoPiloto();
  return el(
    "div",
    { class: "caixa cap-ed", id: "capacete-editor" },
    el("h3", {}, "Capacete do piloto"),
    el(
      "p",
      { class: "mut" },
      `Vale para todos os carros: aparece no piloto dentro do carro${seOnline(", na corrida e para quem corre contra você no online", " e na corrida")}.`,
      !escolhido && " Sem escolha, vai o da cor do seu visual.",
    ),
    el(
      "div",
      { class: "cap-grade" },
      CAPACETES.map((c) => botao(c, usado, escolhido)),
    ),
  );
}
