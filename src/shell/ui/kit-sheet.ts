/*
 * Builds sample buttons, choices, fields, notices, lists and a table, and puts them into the
 * page's `#ui` inside a window frame. `mostraKit` picks one of two sets, `controles` or
 * `conteudo`, and in one mode opens a dialog and toasts over it. The small builders at the top
 * make the markup that both sets repeat. Names, prices and states are fixed samples, so nothing
 * here reads or changes a player's game. The one value that changes is a tyre pressure, which
 * lives as long as the controls built around it.
 */
import { $, el, type Filho, fill } from "../../platform/canvas/elements";
import { brl, fmt1 } from "../../core";
import { modal } from "./dialog";
import { segmentado } from "./segmented";
import { stepper } from "./stepper";
import { toast } from "./toasts";

// Every control of the interface on one sheet, to be looked at while styling it. Only development builds carry it.

const bt = (texto: string, cls = "btn", mais = {}): HTMLElement =>
  el("button", { class: cls, type: "button", ...mais }, texto);

/**
 * The children go on as one nested list, so a section takes single controls and whole rows from
 * `fila` alike.
 */
const secao = (titulo: string, ...filhos: Filho[]): HTMLElement =>
  el("section", { class: "caixa" }, el("h3", null, titulo), el("div", { class: "pilha" }, filhos));

const fila = (...filhos: Filho[]): HTMLElement => el("div", { class: "fila" }, filhos);

/**
 * Unlike `barraCond`, the tone comes from the caller and not from the value, so a bar without a
 * tone can be shown too: 40 would be "al" there, but is drawn here with "". The value goes into
 * the width as it is, so keep it within 0 to 100.
 */
const barra = (tipo: string, v: number): HTMLElement =>
  el("div", { class: "barra " + tipo, style: { width: "4.5rem" } }, el("i", { style: { width: v + "%" } }));

/**
 * `efeito` may be a list that mixes text with elements, as the row with a condition bar does. An
 * empty `ganho` makes no second line under the value. The button comes ready-made, so the caller
 * decides whether it is accented, plain or disabled.
 */
const linha = (
  nome: string,
  efeito: Filho,
  valor: string,
  ganho: string,
  acao: HTMLElement,
  sel = false,
): HTMLElement =>
  el(
    "div",
    { class: sel ? "linha sel" : "linha" },
    el("div", { class: "linha-ic" }, "⚑"),
    el("div", { class: "linha-txt" }, el("b", null, nome), el("small", null, efeito)),
    el("div", { class: "linha-num" }, valor, ganho && el("small", { class: "ok-txt" }, ganho)),
    acao,
  );

/**
 * Each call builds new elements. Every kind of control appears in more than one state where it has
 * them, such as pressed, checked or disabled, so that a change of style can be compared side by
 * side. The segmented choices get empty callbacks: picking one stores nothing. The two radio
 * buttons share the name "r", which makes the browser let go of one when the other is chosen.
 */
function controles(): HTMLElement[] {
  // Held by the closures of the first stepper, which reads and writes it through the two functions
  // below. It starts at 28, inside the range 6 to 36, and is back at 28 whenever the sheet is
  // built again.
  let psi = 28;
  return [
    secao(
      "Botões",
      fila(
        bt("Comprar", "btn pri"),
        bt("Retirar"),
        bt("Vender o carro", "btn pe"),
        bt("✕", "btn icone", { "aria-label": "Fechar" }),
      ),
      fila(
        bt("Comprar", "btn pri", { disabled: true }),
        bt("Retirar", "btn", { disabled: true }),
        bt("Ligado", "btn", { "aria-pressed": "true" }),
        el("button", { class: "btn", type: "button" }, "Missões", el("span", { class: "selo" }, "2")),
      ),
    ),
    secao(
      "Escolhas",
      segmentado(
        [
          ["kmh", "km/h"],
          ["mph", "mph"],
        ],
        "kmh",
        () => {},
      ),
      segmentado(
        [
          ["p", "Pequeno"],
          ["m", "Médio"],
          ["g", "Grande"],
        ],
        "m",
        () => {},
      ),
      fila(bt("Nada", "rq-chip", { "aria-pressed": "false" }), bt("Fernão 1.6", "rq-chip", { "aria-pressed": "true" })),
      fila(
        el(
          "label",
          { class: "marca" },
          el("input", { type: "checkbox", checked: true }),
          el("span", null, "Só o que serve"),
        ),
        el("label", { class: "marca" }, el("input", { type: "checkbox" }), el("span", null, "Fumaça")),
        el(
          "label",
          { class: "marca" },
          el("input", { type: "radio", name: "r", checked: true }),
          el("span", null, "Rua"),
        ),
        el("label", { class: "marca" }, el("input", { type: "radio", name: "r" }), el("span", null, "Pista")),
        el("label", { class: "marca" }, el("input", { type: "checkbox", disabled: true }), el("span", null, "Fora")),
      ),
    ),
    secao(
      "Números",
      stepper(
        "Calibragem",
        "Menos ar gruda mais na largada.",
        () => psi,
        (v) => {
          // Without this the reading function would go on returning 28 after a press. The second
          // stepper is like that on purpose of its arguments: it reads a fixed 22.5 and its setter
          // drops the new value.
          psi = v;
        },
        { min: 6, max: 36, step: 1, fmt: (v) => v + " psi" },
      ),
      stepper(
        "Avanço",
        null,
        () => 22.5,
        () => {},
        { min: 0, max: 40, step: 0.5, casas: 1, fmt: (v) => fmt1(v) + "°" },
      ),
      el("input", { type: "range", value: "60", style: { "--pos": "60%" }, "aria-label": "Volume" }),
      el("input", { type: "range", value: "30", style: { "--pos": "30%" }, disabled: true, "aria-label": "Volume" }),
    ),
    secao(
      "Campos",
      el("label", { class: "campo" }, "Apelido", el("input", { type: "text", value: "Zé do Comando" })),
      el("label", { class: "campo" }, "Número", el("input", { type: "text", placeholder: "de 1 a 999" })),
      el(
        "label",
        { class: "campo" },
        "Rádio",
        el("select", null, el("option", null, "Automática"), el("option", null, "Desligada")),
      ),
      el("input", { type: "text", value: "Não dá para mudar", disabled: true, "aria-label": "Trancado" }),
    ),
    secao(
      "Avisos e sinais",
      el("div", { class: "aviso" }, "Para essa configuração eu iria de principal 185 e corretor 150."),
      el("div", { class: "aviso al" }, "A bomba não dá conta acima de 6.200 rpm."),
      el("div", { class: "aviso pe" }, "Motor quebrado: o carro não larga."),
      fila(
        el("span", { class: "chip" }, "Usado"),
        el("span", { class: "chip ok" }, "Serve"),
        el("span", { class: "chip al" }, "Gasto"),
        el("span", { class: "chip pe" }, "Proibido"),
        barra("ok", 82),
        barra("al", 52),
        barra("pe", 18),
        barra("", 40),
      ),
    ),
  ];
}

/**
 * The lists as the side window shows them: tabs, part rows, a table, cards and folding sections.
 * The tabs get no handler here, so the first stays the selected one.
 */
function conteudo(): HTMLElement[] {
  // Indexes choose the marks in the mapped parts. Tab 0 is selected; table row 1, "Você", gets
  // "sel"; cells 2 and 3 get "num", which matches the two headers that carry it. Add or move a
  // column and both the headers and the `j > 1` test have to follow.
  return [
    el(
      "div",
      { class: "abas", role: "tablist" },
      ["Motor", "Alimentação", "Câmbio", "Pneus"].map((t, i) =>
        bt(t, "", { role: "tab", "aria-selected": String(i === 0) }),
      ),
      bt("Nitro", "", { role: "tab", disabled: true }),
    ),
    el(
      "div",
      { class: "lista" },
      linha(
        "Comando 270°",
        "Enche em cima, embola um pouco na lenta.",
        brl(850),
        "+ 6 cv",
        bt("Comprar", "btn pri"),
        true,
      ),
      linha("Comando 290°", "Pede carburador maior e mais giro.", brl(1400), "+ 11 cv", bt("Comprar")),
      linha("Comando original", ["Instalado · estado ", barra("ok", 72)], "72 %", "", bt("Retirar")),
      linha("Comando 320°", "Só com cabeçote trabalhado.", brl(12500), "", bt("Comprar", "btn", { disabled: true })),
    ),
    el(
      "table",
      { class: "tabela" },
      el(
        "tr",
        null,
        el("th", null, "Piloto"),
        el("th", null, "Carro"),
        el("th", { class: "num" }, "60 pés"),
        el("th", { class: "num" }, "201 m"),
      ),
      [
        ["Bia Lambda", "Fernão 1.6", "1,982", "8,104"],
        ["Você", "Fernão 1.6", "2,051", "8,237"],
        ["Tedim", "Imperial Rural", "2,310", "10,482"],
      ].map((l, i) =>
        el(
          "tr",
          { class: i === 1 && "sel" },
          l.map((c, j) => el("td", { class: j > 1 && "num" }, c)),
        ),
      ),
    ),
    el(
      "div",
      { class: "grade" },
      el(
        "div",
        { class: "cartao sel" },
        el("h3", null, "Arrancada de rua"),
        el("p", { class: "mut" }, "Hoje, 22 h"),
        el("b", { class: "num" }, brl(300)),
      ),
      el("div", { class: "cartao" }, el("h3", null, "Sprintol Cup"), el("p", { class: "mut" }, "Domingo, classe DT-C")),
      el(
        "div",
        { class: "cartao claro" },
        el("h3", null, "Configurações"),
        fila(bt("Voltar", "btn pri"), bt("Som")),
        el("p", { class: "mut" }, "Papel claro."),
      ),
    ),
    el(
      "details",
      { class: "dobra", open: true },
      el("summary", null, "v2.0.0 · Novidades"),
      el("p", null, "Câmbio automático com conversor."),
    ),
    el("details", { class: "dobra" }, el("summary", null, "v1.9.0")),
  ];
}

/** Shows the sheet over the game; "janela" puts the lists into a side window, as the workshop does. */
export function mostraKit(qual: "controles" | "janela" | "dialogo" = "controles"): void {
  // Only "controles" gets the grid of sections; "janela" and "dialogo" both get the lists. The
  // frame's class below makes the same distinction, so a new mode has to be considered in both
  // places.
  const corpo = el(
    "div",
    { class: "jan-corpo" },
    qual === "controles"
      ? el("div", { class: "grade", style: { "--coluna": "24rem" } }, controles())
      : el("div", { class: "pilha" }, conteudo()),
  );
  // `#ui` has to be in the page already, since its absence is not handled.
  fill(
    $("#ui")!,
    el(
      "div",
      { class: qual === "controles" ? "janela" : "janela lado", role: "dialog" },
      el(
        "div",
        { class: "jan-topo" },
        el("h2", null, "Oficina · peças e acerto"),
        el("small", null, "Fernão 1.6 · 61 cv"),
        bt("✕", "btn icone", { "aria-label": "Fechar" }),
      ),
      corpo,
    ),
  );
  // The other two modes end with the sheet alone.
  if (qual !== "dialogo") return;
  // Comes after the sheet is in place, because `modal` notes which control of `#ui` has the
  // keyboard when it opens. Neither button has an `fn`, so both just close the dialog. "Vender
  // por" is the `pri` one and is focused first, although it stands second.
  modal("Vender o Fernão 1.6?", "O comprador leva o carro com as peças que estão nele. O dinheiro cai hoje.", [
    { t: "Agora não" },
    { t: "Vender por " + brl(12500), pri: true },
  ]);
  // One toast of each tone, a short text and a long one, raised while the dialog is open so that
  // all three can be looked at together.
  toast("Dinheiro na conta: + " + brl(2000), "ok");
  toast("O navegador não deixou entrar em tela cheia", "pe");
}
