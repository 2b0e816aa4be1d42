/*
 * Lets the player put together the car for the opening race: body, paint and wheels. The choice
 * lives in S.abertura; a click merges into it, rebuilds the car and saves, then the dialog and the
 * scene behind it are redrawn from that state. The dialog reopens when it is closed, so the way on
 * is irProRachaAbertura, which moves the phase from "monte" to "racha" and plays the scene before
 * the race.
 */
import { DE_LADO, fotoNaLoja, previewCarroEmPartes } from "../../art";
import { CARS, PAINT_NAMES } from "../../catalogue";
import { $, el, fill } from "../../platform";
import { ganchos, S, MAN } from "../../core";
import { buildOf, salvar, tuneOf } from "../../save";
import { guardaFoco, modal, modalAberto, poeModo, renderUI, UI } from "../../shell";
import { peakPower } from "../../sim";
import { cenaAtual, cenaNova, poeCenaAtual } from "../stage/current-scene";
import { fila, tocarFila } from "../../characters";
import { primeiroRacha } from "./key-race";
import { carroAbertura, montaCarroAbertura } from "./opening-car";
import { type EscolhaAbertura, escolhaDe, PADRAO_ABERTURA } from "./opening-record";

/** Bodies, and what is said of them. */
export const BASES_ABERTURA: readonly (readonly [id: string, dica: string])[] = [
  ["fernao", "O exemplo do dono: um hatch de duas portas, leve e quadrado."],
  ["polux", "Hatch 1.8 de três portas, um pouco mais pesado."],
  ["fernao_sedan", "Sedã de duas portas, mais comprido."],
];

/**
 * The order is that of the buttons. Each name is also a key of PAINT_NAMES and of the paints in
 * MAN, so a new one needs an entry in both.
 */
export const PINTURAS_ABERTURA = [
  "branco",
  "prata",
  "preto",
  "vermelho",
  "azul",
  "amarelo",
  "laranja",
  "roxo",
] as const;

/**
 * Wheel and colour make up a choice together: three of the entries share petala8 and differ only
 * in corRoda, where null means that no colour is set.
 */
interface RodaAbertura {
  nome: string;
  roda: string;
  corRoda: string | null;
}

export const RODAS_ABERTURA: Readonly<Record<string, RodaAbertura>> = {
  dourada: { nome: "Dourada", roda: "petala8", corRoda: "dourado" },
  polida: { nome: "Polida", roda: "estrela5", corRoda: null },
  preta: { nome: "Preta", roda: "petala8", corRoda: null },
  bronze: { nome: "Bronze", roda: "bronze5", corRoda: null },
  branca: { nome: "Branca", roda: "petala8", corRoda: "branco" },
};

/** cv of a car whose power can't be worked out. */
const POTENCIA = 550;

function potencia(id: string): number {
  try {
    // Rounded to the nearest ten: 547 gives 54.7, then 55, and shows as 550.
    return Math.round(peakPower(id, buildOf(id), tuneOf(id)).cv / 10) * 10;
  } catch {
    return POTENCIA;
  }
}

function foto(id: string): HTMLElement {
  const imagem = fotoNaLoja(S.abertura!, DE_LADO, () => previewCarroEmPartes(id, buildOf(id)));
  imagem.alt = CARS[id].nome;
  imagem.draggable = false;
  return el("div", { class: "monte-carro" }, imagem);
}

const linha = (nome: string, botoes: HTMLElement[]): HTMLElement =>
  el("div", { class: "monte-linha", role: "group", "aria-label": nome }, el("b", null, nome), botoes);

/** What the dialog shows for the car as it stands. */
function conteudo(escolhe: (o: Partial<EscolhaAbertura>) => void): HTMLElement[] {
  const { base, paint, roda, corRoda } = escolhaDe(S.abertura!);
  // The button carries just the fields it changes, so choosing a body leaves paint and wheels
  // alone. The pressed state comes from the saved choice, not from the click.
  const ficha = (texto: string, sel: boolean, o: Partial<EscolhaAbertura>, title?: string): HTMLElement =>
    el(
      "button",
      { class: "rq-chip", type: "button", "aria-pressed": String(sel), title, onclick: () => escolhe(o) },
      texto,
    );
  return [
    foto(base),
    el(
      "div",
      null,
      linha(
        "Base",
        BASES_ABERTURA.map(([id, dica]) => ficha(CARS[id].nome, id === base, { base: id }, dica)),
      ),
      linha(
        "Pintura",
        PINTURAS_ABERTURA.map((cor) =>
          el("button", {
            class: "nv-cor",
            type: "button",
            title: PAINT_NAMES[cor],
            "aria-label": PAINT_NAMES[cor],
            "aria-pressed": String(cor === paint),
            style: { "--tinta": MAN!.paints[cor] },
            onclick: () => escolhe({ paint: cor }),
          }),
        ),
      ),
      linha(
        "Rodas",
        Object.values(RODAS_ABERTURA).map((r) =>
          ficha(r.nome, r.roda === roda && r.corRoda === corRoda, { roda: r.roda, corRoda: r.corRoda }),
        ),
      ),
    ),
    el(
      "p",
      null,
      "De arrancada, já montado: frente baixa e traseira alta, rodas de 5 raios, drag radial na frente (é a roda que traciona) e AP turbo de ",
      el("b", { class: "num" }, potencia(base)),
      " cv.",
    ),
  ];
}

/** The petrol station behind the dialog, with the car as it stands and nobody who speaks. */
function poeNoPosto(): void {
  poeCenaAtual({ ...cenaNova([]), cena: "posto", carro: carroAbertura(), esperandoEscolha: true });
  poeModo("cena");
  renderUI();
  // Comes after renderUI because it removes what that has drawn; either element may be absent.
  for (const resto of [".fala", ".pular-cena"]) $(resto, UI)?.remove();
}

function guarda(o: Partial<EscolhaAbertura>): void {
  // The choice goes in first, then the car is rebuilt, and the save comes after both, so that it
  // holds them in step.
  Object.assign(S.abertura!, o);
  montaCarroAbertura();
  salvar();
  ganchos.somUi?.("mover");
}

/** Lets the player build the car. Only the way to the race leads out of it. */
export function abrirMonteSeuCarro(): void {
  const { abertura } = S;
  if (!abertura) return;
  // Saved with the phase before anything is shown, so a reload finds the game at this step.
  abertura.fase = "monte";
  montaCarroAbertura();
  salvar();

  // One element serves the dialog for as long as it is open; choices refill it instead of opening
  // another dialog.
  const corpo = el("div", { class: "monte" });
  const escolhe = (o: Partial<EscolhaAbertura>): void => {
    // A late click, after the dialog has closed or the opening is over, changes nothing.
    if (!S.abertura || !modalAberto()) return;
    guarda(o);
    if (cenaAtual) cenaAtual.carro = carroAbertura();
    // Must be taken before fill replaces the buttons, since the focused one goes with them;
    // afterwards the focus is given back.
    const devolveFoco = guardaFoco(corpo);
    fill(corpo, conteudo(escolhe));
    devolveFoco();
  };
  fill(corpo, conteudo(escolhe));
  poeNoPosto();
  // The last argument opens the dialog again when it is dismissed; setTimeout puts that off until
  // the closing has run to its end.
  modal(
    "Monte seu carro",
    corpo,
    [
      {
        t: "Exemplo do dono",
        // Restores the default choice and opens the dialog anew, which also redraws the car behind
        // it.
        fn: () => {
          guarda(PADRAO_ABERTURA);
          abrirMonteSeuCarro();
        },
      },
      { t: "Pronto: pro racha ▶", pri: true, fn: irProRachaAbertura },
    ],
    () => setTimeout(abrirMonteSeuCarro),
  );
}

export function irProRachaAbertura(): void {
  if (!S.abertura) return;
  // Set and saved before the scene is queued, so leaving during it doesn't lead back to the
  // builder's phase.
  S.abertura.fase = "racha";
  salvar();
  fila.push("ab_racha_antes");
  tocarFila(primeiroRacha);
}
