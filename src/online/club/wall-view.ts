/*
 * Draws the wall of fame in the club hall, from the rows held in CLUBE. muralDaFama builds the
 * case once and refills it through its inner refaz, which the open and close buttons and the
 * period switch all call. Nothing here fetches: when new rows arrive, somebody else has to have
 * the wall drawn again. Whether the case is open and which period is chosen are kept outside the
 * element, so both outlive a rebuild.
 */
import { previewCarroEmPartes, revelaFoto } from "../../art";
import { CARS } from "../../catalogue";
import { plantaDoClube, portasDoClube } from "../../city";
import { fmt3, modeloDe } from "../../core";
import { chipCategoria } from "../../events";
import { el, type Filho, fill } from "../../platform";
import { segmentado, VW, quandoAparecer } from "../../shell";
import { limpaApelido } from "../account/typed-texts";
import { acessoClube } from "./access";
import { caixaNaTela } from "./frame";
import { buildNoMural, CLUBE, muralPorCategoria, type NoMural, temCampeoes } from "./wall-of-fame";

/** A phone's case has room for one car: it opens over the hall. */
let aberto = false;

/**
 * Being a generator, it does nothing until it is stepped; the yields around buildNoMural let the
 * work pause before and after the car is worked out.
 */
function* foto(l: NoMural): Generator<void, string> {
  yield;
  const b = buildNoMural(l);
  yield;
  return yield* previewCarroEmPartes(modeloDe(l.carro), b);
}

/**
 * The place shown is the row's index in the sorted list, not its posicao: index 0 gives 1º.
 */
function linhaDoMural(l: NoMural, i: number): HTMLElement {
  const carro = CARS[modeloDe(l.carro)];
  const img = el("img", { alt: "", draggable: "false" });
  quandoAparecer(img, () => revelaFoto(img, () => foto(l)));
  return el(
    "li",
    { translate: "no" },
    el("b", { class: "clube-pos" }, `${i + 1}º`),
    el("span", { class: "clube-mini" }, img),
    el(
      "span",
      { class: "clube-quem" },
      el(
        "b",
        null,
        el("span", null, l.apelido ? limpaApelido(l.apelido) : "?"),
        el("span", null, `\u00a0#${l.numero ?? "?"}`),
      ),
      el("small", null, carro.curto),
    ),
    el("span", { class: "num" }, `${fmt3(l.tempo)} s`),
  );
}

/**
 * Rows come before any message, so a reload leaves the old times on show. "Buscando os tempos…"
 * appears only when the chosen period has no rows.
 */
function lista(): Filho {
  const classes = muralPorCategoria(CLUBE.periodo);
  if (classes.length)
    return classes.map(([cod, linhas]) =>
      el("section", null, chipCategoria(cod), el("ol", null, linhas.map(linhaDoMural))),
    );
  if (CLUBE.estado === "carregando") return el("p", null, "Buscando os tempos…");
  // An empty wall and an unreachable server look alike in the data; this tells them apart for the
  // text.
  const conectado = ["ok", "semConta"].includes(acessoClube()) && CLUBE.estado !== "falhou";
  return el(
    "p",
    null,
    conectado
      ? "Ainda não tem tempo no mural. Os mais rápidos de cada categoria aparecem aqui."
      : "O mural aparece quando o jogo estiver conectado.",
  );
}

const periodos = (refaz: () => void): HTMLElement =>
  segmentado<NoMural["periodo"]>(
    [
      ["sempre", "De todos os tempos"],
      ["semana", "Da semana"],
      ...(temCampeoes() ? ([["campeao", "Campeões da semana"]] as const) : []),
    ],
    CLUBE.periodo,
    (periodo) => {
      // The period must be stored before refaz, which reads it for both the switch and the list.
      CLUBE.periodo = periodo;
      refaz();
    },
  );

/** The lit case on the wall, with the fastest of each class in it. */
export function muralDaFama(): HTMLElement {
  const { mural } = plantaDoClube(VW, portasDoClube());
  // The case is drawn inside the wall's area, in scene units: 4 in from the left and right, 6 from
  // the top and 4 from the bottom. An area 200 wide gives a case of 192.
  const caixa = el("section", {
    class: "clube-mural",
    "aria-label": "Mural da fama",
    style: caixaNaTela({ x: mural.x + 4, y: mural.y + 6, w: mural.w - 8, h: mural.h - 10 }),
  });
  // Returns the click handler. It may name refaz before that is defined, because it runs only on a
  // click.
  const troca = (sim: boolean) => () => {
    aberto = sim;
    refaz();
  };
  const refaz = (): void => {
    caixa.classList.toggle("aberto", aberto);
    fill(
      caixa,
      el(
        "header",
        null,
        el(
          "button",
          { class: "btn icone clube-fecha", type: "button", "aria-label": "Fechar o mural", onclick: troca(false) },
          "◀",
        ),
        el("h3", null, "Mural da fama"),
        periodos(refaz),
      ),
      el("div", { class: "clube-tempos onl-rola" }, lista()),
      el("button", {
        class: "clube-abre",
        type: "button",
        "aria-label": "Abrir o mural da fama",
        onclick: troca(true),
      }),
    );
  };
  refaz();
  return caixa;
}
