/*
 * Adds the settings and texts for the wheelie bar, ballast, body parts and brakes. The controls
 * write to the tune and then call back, so that the scales and the effect view are worked out
 * again from it. The body texts and paint shortcuts are tables keyed by category, and the keys of
 * the texts also decide which categories count as bodywork.
 */
import { CARS, nomesAerofolio } from "../../../catalogue";
import { temJanela, abrir, segmentado } from "../../../shell";
import { el, type Filho, fill } from "../../../platform";
import type { Tune } from "../../../core";
import { salvar } from "../../../save";
import { cmDoPx, ESCALA, massaEixos, textoBarraFwd } from "../../../sim";
import { botao, nota } from "../../panels/notice";
import { vistaEfeito } from "./effect-view";
import { type AcertoOf, ajuste } from "./setting";

/** How far the front rises before a wheelie bar's wheels touch the road, art pixels: fixed, and by height setting. */
const BARRA_FIXA = 3.2;
/**
 * Setting 2 gives 1.6 + 1.7 = 3.3 px, just above the fixed bar's 3.2.
 */
const barraAjustada = (altura: number): number => 1.6 + 0.85 * altura;

const emCm = (px: number): number => Math.round(cmDoPx(px));

/**
 * A fixed bar gets a note and an adjustable one a control. The bar holds the front down on one
 * kind of car and the rear on the other, so each text is chosen by `fwd`.
 */
export function acertoBarra(c: AcertoOf): void {
  const { id, b, t, cliente, add } = c;
  if (cliente || b.barra === "nao") return;
  const fwd = CARS[id].kind === "fwd";
  // Made before the fixed bar returns, so both kinds of bar get it; the function it gives back
  // matters just to the adjustable one, which calls it after a change.
  const efeito = vistaEfeito(c, () =>
    fwd
      ? "No tração dianteira a barra segura a traseira: encostada, menos peso foge da frente na largada; levantando a roda traseira, o peso parado na frente sobe, mas o carro freia pior e fica solto em alta."
      : "Baixa demais: a barra bate e rouba peso do pneu (faísca). Sem barra, o carro forte passa da altura de empinar (20 cm).",
  );
  if (b.barra !== "ajustavel") {
    add(nota(fwd ? "A barra fixa fica encostada no chão." : `A barra fixa segura a frente em ${emCm(BARRA_FIXA)} cm.`));
    return;
  }
  // The front-wheel-drive text needs a whole tune, so `v` is laid over a copy; the tune in use
  // isn't touched by formatting a value.
  const altura = (v: number): string =>
    fwd ? textoBarraFwd(b, { ...t, barraAlt: v } as Tune) : `segura a frente em ${emCm(barraAjustada(v))} cm`;
  add(
    ajuste(
      c,
      "Altura da wheelie bar",
      fwd
        ? "De um dedo do chão a encostada, até levantar a roda traseira."
        : "Quanto a frente pode subir antes das rodinhas tocarem o chão.",
      "barraAlt",
      { pad: 5, ...ESCALA.barraAlt, fmt: altura, mudou: efeito },
    ),
  );
}

/**
 * Weighs the car anew at each call, so calling it again after a change is enough to update the
 * cells. Shares are axle over total: 480 kg of 1,200 reads 40%; the middle cell has none.
 */
function balanca({ id, b, t }: AcertoOf): Filho[] {
  const { f, r, total } = massaEixos(id, b, t);
  const celula = (nome: string, kg: number, parte?: number): HTMLElement =>
    el(
      "div",
      null,
      el("small", null, nome),
      el("b", { class: "num" }, `${Math.round(kg)} kg`),
      parte !== undefined && el("span", { class: "num mut" }, ` ${Math.round(parte * 100)}%`),
    );
  return [celula("Frente", f, f / total), celula("Balança (com piloto)", total), celula("Traseira", r, r / total)];
}

function lastro(c: AcertoOf): void {
  const { t, add } = c;
  const escala = el("div", { class: "balanca" }, balanca(c));
  // Does nothing at first, because `pesa` goes to the controls before the effect view exists. The
  // last line puts the real function in, and `pesa` finds it there through the variable.
  let efeito = (): void => {};
  const pesa = (): void => {
    fill(escala, balanca(c));
    efeito();
  };
  const lado = el("div");
  // Builds the selector again after each choice so that it shows the new side. A position other
  // than "frente", also one not yet set, shows as the rear.
  const escolhe = (): void =>
    void fill(
      lado,
      segmentado<"frente" | "tras">(
        [
          ["frente", "Lastro na frente"],
          ["tras", "Lastro atrás"],
        ],
        t.lastroPos === "frente" ? "frente" : "tras",
        (onde) => {
          // Has to come before the redraws: the selector reads the position from the tune, and the
          // scales weigh the car with it.
          t.lastroPos = onde;
          salvar();
          escolhe();
          pesa();
        },
      ),
    );
  escolhe();
  add(
    el("h3", null, "Balança e lastro"),
    escala,
    ajuste(
      c,
      "Lastro",
      "Placas de chumbo parafusadas no assoalho. Servem para bater o peso mínimo da categoria ou acertar a distribuição.",
      "lastro",
      { pad: 0, ...ESCALA.lastro, fmt: (v) => `${v} kg`, mudou: pesa },
    ),
    lado,
  );
  efeito = vistaEfeito(c);
}

/**
 * Gives a falsy child instead of a row when the window doesn't exist. This is asked each time the
 * shortcut is built, not when the module loads.
 */
const atalho = (texto: string, janela: string): Filho =>
  temJanela(janela) &&
  el(
    "div",
    { class: "fila" },
    botao(texto, () => abrir(janela)),
  );

/**
 * With `cliente` set it adds nothing; the paint shortcut of `peso` comes from the table below, not
 * from here.
 */
export function acertoPeso(c: AcertoOf): void {
  if (!c.cliente) lastro(c);
}

const naPintura = (): Filho => atalho("Pintura e plotagem na Oficina de pintura", "pintura");

/** Where the paint of a part's neighbours is changed. */
export const ATALHOS_PINTURA: Readonly<Record<string, () => Filho>> = {
  peso: () => atalho("Pintura em Meus carros", "carros"),
  ...Object.fromEntries(
    ["visual", "roda", "asa", "spoiler", "saia", "tomada", "farol", "vidro"].map((cat) => [cat, naPintura]),
  ),
};

const SO_VISUAL = "Peça de carroceria, só visual: um pouco de peso e nada na aerodinâmica. Serve em qualquer carro.";

/**
 * Functions, so that the names of the cars that take a wing are asked for when the text is shown.
 */
const TXT_CARROCERIA: Readonly<Record<string, () => string>> = {
  asa: () =>
    `Aerofólio é visual: não muda a aerodinâmica no jogo, só põe um pouco de peso atrás. Só estes carros aceitam: ${nomesAerofolio()}. O spoiler de Pro Mod não vai no Besouro.`,
  spoiler: () => SO_VISUAL,
  saia: () => SO_VISUAL,
  tomada: () => SO_VISUAL,
  para: () =>
    "O paraquedas abre sozinho depois da chegada. Sem ele, acima de ≈ 200 km/h o freio não para o carro antes do fim da área de escape.",
  gaiola: () =>
    "Gaiola deixa o chassi rígido: a transferência de peso chega inteira no pneu. A vistoria pede santantônio abaixo de 7,35 s nos 201 m (ou acima de 175 km/h), gaiola A abaixo de 6,40 s (ou acima de 200 km/h) e a B abaixo de 5,50 s (ou acima de 240 km/h). Veja todos os itens em Vistoria das categorias.",
  fibra: () =>
    "Fibra tira peso da frente: ótimo na tração traseira (a frente sobe fácil), ruim na dianteira (menos peso no pneu de tração). Capô de fibra vale nas DT; frente inteira só na Força Livre. A carroceria inteira do Funny Car vai no chassi tubular (de sedã e cupê de tração traseira) e aparece aberta aqui, com o chassi por baixo.",
};

/** What a body part is good for, and what it does to this car. */
export function textoCarroceria(c: AcertoOf): void {
  // Needs a category that has a text, or the call throws; `CATS_CARROCERIA` is the list to test
  // against first.
  c.add(nota(TXT_CARROCERIA[c.cat]()));
  vistaEfeito(c);
}

export const CATS_CARROCERIA = Object.keys(TXT_CARROCERIA);

/**
 * Goes by the catalogue's drive of the car, so fitted parts don't change the text. It adds no
 * control and is shown for customers' cars too.
 */
export const textoFreio = ({ id, add }: AcertoOf): void =>
  add(
    nota(
      CARS[id].kind === "rwd"
        ? "Na tração traseira, a trava de linha segura só a frente no burnout: o pneu de trás esquenta muito melhor."
        : "Na tração dianteira, o freio de mão segura a traseira no burnout.",
    ),
  );
