/*
 * Fills the yard's window: the picture with its slots on the left, the panels about the night and
 * the chosen slot on the right. A click stores the chosen slot and asks for a refresh, and
 * rendering reads that choice back. City cars are scored in slices, since working them all out at
 * once would hold up the window. A car with an open hood gets its panel only when its score is
 * there, and a refresh then brings it.
 */
import { fotoGuardada, previewCarroEmPartes, revelaFoto } from "../../art";
import { CARS } from "../../catalogue";
import { vars } from "../../characters";
import { type Build, emFatias, ganchos, S } from "../../core";
import { el, type Filho } from "../../platform";
import { buildOf, famaTitulo } from "../../save";
import { janela, refresh, semDedo, quandoAparecer } from "../../shell";
import { pontoDoPatio } from "./yard-size";
import { type CarroDoEncontro, encontroDoDia, notasEmPartes } from "./meet-cars";
import { diaDeEncontro, PATIO, proximoEncontro } from "./meet-days";
import { carroNoPatio, type EstadoDoPatio, estadoPatio } from "./meet-state";
import { painelNoitePatio } from "./night-panel";
import { patioSel, poePatioSel } from "./selection";
import { painelVagaPatio } from "./slot-panel";
import { chaoPatio, PATIO_VAGA_H, topoDaFila } from "./yard-picture";

/**
 * The player's slot counts too: 7 city cars and 1 make two rows of 4.
 */
const FILAS = Math.ceil((PATIO.npcs + 1) / PATIO.cols);

/** The car from the side; three dots stand for it until it is drawn. */
function fotoNaVaga(car: string, b: Build): HTMLElement {
  const foto = el("img", { alt: "" });
  // A photo that is already stored goes in at once, so a refresh doesn't bring the dots back.
  const pronta = fotoGuardada(car, b);
  if (pronta) {
    foto.src = pronta;
    return el("span", { class: "encontro-carro" }, foto);
  }
  const pontos = el("i", null, "…");
  const vaga = el("span", { class: "encontro-carro" }, pontos, foto);
  // The dots leave on load, not when the drawing starts, so the slot isn't blank in between.
  foto.addEventListener("load", () => pontos.remove());
  quandoAparecer(vaga, () => revelaFoto(foto, () => previewCarroEmPartes(car, b)));
  return vaga;
}

/** Where a slot lies on the yard's picture, %. */
function lugarDaVaga(v: number, H: number): Record<string, string> {
  // Shares of the picture keep the slots in place at whatever size it is shown. Slot 5 of 4
  // columns is in column 1, so its left edge is at 25.000%.
  const pct = (k: number): string => (100 * k).toFixed(3) + "%";
  return {
    left: pct((v % PATIO.cols) / PATIO.cols),
    top: pct(topoDaFila(Math.floor(v / PATIO.cols)) / H),
    width: pct(1 / PATIO.cols),
    height: pct(PATIO_VAGA_H / H),
  };
}

/**
 * One shape for the player's car and the city's, which come from different records.
 */
interface NaVaga {
  vaga: number;
  dono: string;
  car: string;
  b: Build;
  capo: boolean;
  eu: boolean;
  daNoite: boolean;
}

function botaoDaVaga({ vaga, dono, car, b, capo, eu, daNoite }: NaVaga, H: number): HTMLElement {
  const sel = patioSel === vaga;
  const classes = ["encontro-vaga", eu && "eu", sel && "sel", daNoite && "noite"].filter(Boolean).join(" ");
  return el(
    "button",
    {
      class: classes,
      type: "button",
      title: `${dono} · ${CARS[car].nome}`,
      // The player's own name stays as it is.
      translate: eu && "no",
      "aria-pressed": String(sel),
      style: lugarDaVaga(vaga, H),
      onclick: () => {
        // Stored before the refresh, because the new buttons compare themselves with it.
        poePatioSel(vaga);
        ganchos.somUi?.("mover");
        refresh();
      },
    },
    el("b", null, dono),
    fotoNaVaga(car, b),
    capo && el("small", { class: "patio-tag", translate: "yes" }, "capô aberto"),
    daNoite && el("small", { class: "patio-tag ouro", translate: "yes" }, "carro da noite"),
  );
}

const vagaVazia = (v: number, H: number, texto: string): HTMLElement =>
  el("span", { class: "encontro-vaga livre", style: lugarDaVaga(v, H) }, texto);

/**
 * The slots come as a function because their places depend on H, which is known only once the
 * picture is made.
 */
function patio(rotulo: string, cheio: boolean, vagas: (H: number) => Filho[]): HTMLElement {
  const { img, W, H } = chaoPatio(PATIO.cols, FILAS, cheio);
  return el(
    "div",
    {
      class: "patio-chao",
      role: "group",
      "aria-label": rotulo,
      style: { width: `${W * pontoDoPatio(W, H)}px`, aspectRatio: `${W} / ${H}` },
    },
    el("img", { src: img, alt: "" }),
    vagas(H),
  );
}

const todas = Array.from({ length: PATIO.cols * FILAS }, (_, v) => v);

/** The yard on the left, what there is to know on the right. */
const colunas = (esquerda: Filho[], direita: Filho[]): HTMLElement[] => [
  el("div", { class: "patio-esq" }, esquerda),
  el("div", { class: "patio-dir" }, direita),
];

function semEncontro(): HTMLElement[] {
  const d = proximoEncontro(S.dia);
  // Today is no meet day here, so this is at least 1; the longest wait is 5 days, from weekday 6
  // to weekday 4.
  const n = d - S.dia;
  return colunas(
    [patio("O pátio vazio", false, (H) => todas.map((v) => vagaVazia(v, H, "livre")))],
    [
      el(
        "section",
        { class: "patio-painel so" },
        el(
          "p",
          null,
          "O pátio atrás do Posto Brasil. Duas noites por semana a galera estaciona aqui, abre o capô e escolhe o " +
            "carro da noite.",
        ),
        el(
          "p",
          null,
          el("b", null, "Hoje não tem encontro. "),
          n === 1 ? `O próximo é amanhã, no dia ${d}.` : `O próximo é no dia ${d}, daqui a ${n} dias.`,
        ),
      ),
    ],
  );
}

/**
 * Stops the scoring that is under way; does nothing until there is some.
 */
let desiste = (): void => {};

/**
 * Whether the car in the chosen slot can be shown from close by: one with its hood open has to have its score. The crowd
 * looks at it first, and then at the others, between the frames.
 */
function jaOlharam(carros: readonly CarroDoEncontro[], vaga: number): boolean {
  // Each render starts its own round, so the last one has to end first or they would pile up.
  // Scores already found stay on their cars.
  desiste();
  // Finds nothing for a closed hood, a car with a score or the player's own slot; their panel can
  // show at once.
  const escolhido = carros.find((c) => c.vaga === vaga && c.capo && !c.nota);
  const aqui = (): boolean => janela === "patio";
  // The player may have left the window by the time this runs, so it looks again before the
  // refresh.
  const mostra = (): void => semDedo(() => aqui() && refresh());
  // The chosen car is scored alone and its end refreshes the window. That render finds the score,
  // lets the panel show and goes on to the others, whose end needs no redraw.
  desiste = escolhido
    ? emFatias(notasEmPartes([escolhido]), mostra, { espera: aqui })
    : emFatias(notasEmPartes(carros), () => {}, { espera: aqui });
  return !escolhido;
}

function comEncontro(P: EstadoDoPatio): HTMLElement[] {
  const { carros } = encontroDoDia();
  // Null when the player came on foot, hasn't arrived, or has sold the car since.
  const meu = carroNoPatio(P);
  // The first visit opens on the player's car, or else on a city car with its hood open. There is
  // one to find, because the meet opens hoods until at least 3 of the 7 are up.
  if (patioSel === null) poePatioSel(meu ? PATIO.vagaEu : carros.find(({ capo }) => capo)!.vaga);
  const abertos = carros.filter(({ capo }) => capo).length + (meu && P.capo ? 1 : 0);
  const { fim } = P;
  const naVaga = (v: number, H: number): HTMLElement => {
    // Has to come before the search below: city cars skip this slot, with car 4 in slot 4 and car
    // 5 in slot 6, so each other slot has exactly one.
    if (v === PATIO.vagaEu) {
      if (!meu) return vagaVazia(v, H, "sua vaga");
      const b = buildOf(meu);
      const dono = S.piloto.apelido;
      return botaoDaVaga({ vaga: v, dono, car: meu, b, capo: !!P.capo, eu: true, daNoite: !!fim?.eu }, H);
    }
    const c = carros.find(({ vaga }) => vaga === v)!;
    // Another phase of the career brings other people: the slot alone doesn't say who won.
    const daNoite = !!fim && !fim.eu && fim.vaga === v && fim.nome === c.nome;
    return botaoDaVaga({ ...c, dono: c.nome, eu: false, daNoite }, H);
  };
  return colunas(
    [
      el(
        "p",
        null,
        !fim && el("b", null, "Hoje tem encontro. "),
        `${carros.length + (meu ? 1 : 0)} carros no pátio, ${abertos} de capô aberto. ` +
          "Toque num carro para olhar de perto.",
      ),
      patio("Os carros estacionados no pátio", true, (H) => todas.map((v) => naVaga(v, H))),
      !fim && painelNoitePatio(P),
    ],
    // How the night went is read first.
    [fim && painelNoitePatio(P), jaOlharam(carros, patioSel!) && painelVagaPatio(carros, P, patioSel!)],
  );
}

/** The yard behind the fuel station, with its meet on two nights a week. */
export function renderPatio(corpo: HTMLElement): void {
  // Read before either branch, so that a new day has cleared last night's car, hood and result.
  const P = estadoPatio();
  const [esquerda, direita] = diaDeEncontro(S.dia) ? comEncontro(P) : semEncontro();
  direita.append(
    el(
      "p",
      { class: "mut" },
      `Encontros: ${P.idas} · Vezes carro da noite: ${P.vit} · ` +
        `Fama na rua: ${S.famaRua} (${vars(famaTitulo(S.famaRua))})`,
    ),
  );
  corpo.append(esquerda, direita);
}
