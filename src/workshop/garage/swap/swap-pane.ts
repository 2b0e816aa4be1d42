/*
 * Builds the engine swap pane: the families a car accepts, the engine in it and the engines in
 * stock. The buttons for taking out, installing and selling open a dialog first; the save changes
 * in the dialog's action, which then refreshes the window or goes on to `depoisDaCompra`. Power
 * takes longer to work out, so the pane is drawn with "…" in its place and the figures are filled
 * in afterwards, in slices. Rows and dialogs hold the stock's own engine objects, and selling
 * relies on that identity.
 */
import { CARS, famDe, motorDeFam, podeReceber, rotuloFamilia } from "../../../catalogue";
import { pedeMotorSrc } from "../../../bay3d";
import { el, type Filho, fill } from "../../../platform";
import { emFatias, ganchos, S, brl } from "../../../core";
import { fraseGiovani } from "../../portraits/junkyard-owner";
import {
  buildOf,
  condMotor,
  type MotorTido,
  motorDoCarro,
  motoresTidos,
  nomeMotor,
  salvar,
  tuneOf,
  type Unidade,
  valorMotor,
} from "../../../save";
import { abrir, modal, refresh, textoCurto, toast } from "../../../shell";
import { copia, engineSpec } from "../../../sim";
import { botao, nota } from "../../panels/notice";
import { fotoDaPeca } from "../../shop/part-photo";
import { fichaCarroEmPartes } from "../../window/car-sheet";
import { depoisDaCompra } from "../car-purchase";
import { instalarMotor, tirarMotor } from "../install-engine";
import { faltaNoCarro } from "../missing-items";
import { contaEfeitos, efeitoDoMotor, kitDevido } from "./engine-effect";
import { fichaMotorTxt, pecasDoMotor, tituloMotor } from "./engine-texts";

export const ORIGEM_MOTOR: Readonly<Record<string, string>> = {
  novo: "novo",
  loja: "novo da loja",
  retirado: "tirado de um carro",
  usado: "usado do desmanche",
};

/**
 * An origin that isn't in the table is shown as it was stored. The own-property check keeps
 * inherited names out of the lookup.
 */
const origemDe = (origem: string): string => (Object.hasOwn(ORIGEM_MOTOR, origem) ? ORIGEM_MOTOR[origem] : origem);

const semMotor = (car: Unidade): boolean => faltaNoCarro(car).includes("motor");

const chip = (texto: Filho, tom = ""): HTMLElement => el("span", { class: `chip ${tom}`.trim() }, texto);

/** The engine families that fit, and what each still costs. */
function familias(car: Unidade): HTMLElement {
  const { nome, motor, swaps } = CARS[car];
  return el(
    "div",
    { class: "fila motor-cabem" },
    el("b", null, `O ${nome} aceita`),
    [motor, ...swaps].map((fam) => {
      const texto = `${motorDeFam(fam).nome} · `;
      // The factory family is settled before the kit is looked up. `kitDevido` may give null,
      // which the next step reads as "kit instalado", and that would be the wrong label for an
      // engine that belongs in the car.
      if (fam === motor) return chip(`${texto}original`, "ok");
      const kit = kitDevido(car, fam);
      return kit ? chip(`${texto}kit ${brl(kit.preco)}`) : chip(`${texto}kit instalado`, "al");
    }),
  );
}

function tira(car: Unidade): void {
  const texto = `O ${rotuloFamilia(car, buildOf(car))} vai para o estoque de motores com as peças dele. O carro fica sem motor até você instalar outro.`;
  // The dialog's text was composed before this runs, while the build still named the engine that
  // leaves. The refresh then redraws the pane, where `motorAtual` takes its "Sem motor" branch if
  // the engine is listed as missing.
  const faz = (): void => {
    tirarMotor(car);
    refresh();
  };
  modal("Tirar o motor?", texto, [{ t: "Cancelar" }, { t: "Tirar o motor", pri: true, fn: faz }]);
}

/**
 * Condition, in percent, below which the chip takes the `pe` tone: 39 gets it, 40 doesn't.
 */
const MIN_BOA = 40;

function motorAtual(car: Unidade): HTMLElement {
  // Leaves before the photo, condition and strength are asked for, since those describe an engine
  // that the car doesn't have.
  if (semMotor(car))
    return el(
      "section",
      { class: "caixa" },
      el("h3", null, "Sem motor"),
      nota("Escolha um motor do estoque abaixo, ou compre um completo na Internet ou usado no desmanche."),
    );
  const b = buildOf(car);
  const fam = famDe(car, b);
  const familia = motorDeFam(fam);
  const foto = el("img", { alt: "" });
  // The picture comes through a callback, so the image is placed without a source. If the callback
  // brings none, it stays that way and the rest of the box is unaffected.
  pedeMotorSrc(car, b, (src) => {
    if (src) foto.src = src;
  });
  const cond = condMotor(motorDoCarro(car));
  const cv = el("span", { class: "chip" }, "… cv");
  const caixa = el(
    "section",
    { class: "caixa motor-atual" },
    el("span", { class: "motor-foto" }, foto),
    el(
      "div",
      { class: "linha-txt" },
      el("h3", null, `${rotuloFamilia(car, b)} · ${fam === CARS[car].motor ? "original" : "swap"}`),
      el("p", null, fichaMotorTxt(familia, b.cabecote)),
      nota(familia.desc),
      el(
        "div",
        { class: "fila" },
        cv,
        chip(`Condição ${cond}%`, cond < MIN_BOA ? "pe" : ""),
        chip(`Aguenta ≈ ${Math.round(engineSpec(car, b).forca)} Nm`),
        S.quebrado[car] && chip("Quebrado", "pe"),
      ),
    ),
    botao("Tirar o motor", () => tira(car)),
  );
  // The sheet is worked out on copies, so a change to the car between two slices doesn't mix old
  // and new values in one result. The box joins the page after this function returns, which is why
  // `espera` is a function to be asked later and not a value read now. Once a redraw has replaced
  // the box, its figure is no longer wanted.
  emFatias(fichaCarroEmPartes(car, copia(b), copia(tuneOf(car))), (ficha) => fill(cv, `${ficha.cv} cv`), {
    espera: () => caixa.isConnected,
  });
  return caixa;
}

/** Asks before an engine goes in: what leaves, what it costs, what the mechanic does. */
export function confirmaInstalarMotor(car: Unidade, m: MotorTido): void {
  const nome = nomeMotor(m);
  // Null when no kit is due. The dialog then leaves out the notice, and its button says "Instalar"
  // without a price.
  const kit = kitDevido(car, m.fam);
  const corpo = el(
    "div",
    { class: "pilha" },
    el(
      "p",
      null,
      semMotor(car)
        ? `O ${CARS[car].nome} está sem motor: o ${nome} entra direto.`
        : `O ${rotuloFamilia(car, buildOf(car))} sai e vai para o estoque de motores com as peças dele.`,
    ),
    kit &&
      el("div", { class: "aviso al" }, chip(`Kit ${brl(kit.preco)}`), el("span", { class: "linha-txt" }, kit.desc)),
    nota(
      "Turbo, alimentação, injeção, câmbio e o resto continuam no carro. O mecânico faz o acerto base para o motor novo (corte, gicleur e ponto, ou mapa base no módulo).",
    ),
  );
  const instala = (): void => {
    // When the installation doesn't go through, nothing else happens: no sound and no
    // `depoisDaCompra`. The engine is named by its `uid` here, unlike in `vendeMotor`, which looks
    // for the object itself.
    if (!instalarMotor(car, m.uid)) return;
    ganchos.somUi?.("ok");
    depoisDaCompra("oficina");
  };
  modal(`Instalar o ${nome}?`, corpo, [
    { t: "Cancelar" },
    { t: kit ? `Pagar ${brl(kit.preco)} e instalar` : "Instalar", pri: true, fn: instala },
  ]);
}

/** Sells an engine of the stock. False when it is gone. */
export function vendeMotor(m: MotorTido): boolean {
  // Finds the engine by identity, so an equal copy wouldn't count. A second sale of the same
  // object finds -1 and pays nothing, because the first one took it out of the list.
  const i = motoresTidos().indexOf(m);
  if (i < 0) return false;
  motoresTidos().splice(i, 1);
  S.money += valorMotor(m);
  // Written after the engine is out and the money is in, so this save holds both halves of the
  // sale.
  salvar();
  return true;
}

function ofereceMotor(m: MotorTido): void {
  // The engine may have left the stock while the dialog was open. In that case there is neither a
  // message nor a redraw.
  const vende = (): void => {
    if (!vendeMotor(m)) return;
    toast("Motor vendido", "ok");
    refresh();
  };
  modal(
    `Vender o ${nomeMotor(m)}?`,
    `O Giovani paga ${brl(valorMotor(m))} por ele: “${fraseGiovani("venda", m.uid || m.fam)}”`,
    [{ t: "Cancelar" }, { t: "Vender", pri: true, fn: vende }],
  );
}

function linhaDoMotor(car: Unidade, m: MotorTido, efeito: HTMLElement): HTMLElement {
  const cabe = podeReceber(car, m.fam);
  // Looked up for an engine that fits; one that doesn't is already held back by `cabe`. With a kit
  // of 3000 due and 2500 in hand, the install button is stopped too. With no kit due, money plays
  // no part.
  const kit = cabe ? kitDevido(car, m.fam) : null;
  const pecas = pecasDoMotor(m);
  return el(
    "div",
    { class: cabe ? "linha motor-tido" : "linha motor-tido nao-serve" },
    el("span", { class: "linha-ic" }, fotoDaPeca("bloco", m.bloco, car)),
    el(
      "span",
      { class: "linha-txt" },
      el("b", null, nomeMotor(m), m.quebrado && el("span", { class: "pe-txt" }, " · quebrado")),
      el(
        "small",
        null,
        [`${tituloMotor(m.fam, m.cabecote)} · condição ${condMotor(m)}% · ${origemDe(m.origem)}`, pecas]
          .filter(Boolean)
          .join(" · "),
      ),
      efeito,
    ),
    botao("Instalar", () => confirmaInstalarMotor(car, m), {
      pri: cabe && semMotor(car),
      parado: !cabe || (!!kit && S.money < kit.preco),
    }),
    botao("Vender", () => ofereceMotor(m)),
  );
}

function estoqueDeMotores(car: Unidade): HTMLElement {
  const motores = motoresTidos();
  // One effect per engine, in the same order, so `efeitos[i]` belongs to `motores[i]`. Its line
  // goes into the row at once, and its `conta` later rewrites that same element, so the rows
  // needn't be rebuilt.
  const efeitos = motores.map((m) => efeitoDoMotor(car, m));
  const caixa = el(
    "section",
    { class: "caixa pecas" },
    el("h3", null, `Estoque de motores (${motores.length})`),
    motores.length
      ? el(
          "div",
          { class: "lista" },
          motores.map((m, i) => linhaDoMotor(car, m, efeitos[i].linha)),
        )
      : el(
          "p",
          { class: "vazio" },
          "Nenhum motor guardado. Compre um completo na Internet (seção Motores completos) ou um usado no desmanche.",
        ),
  );
  // Needs the finished box, because the sums go on for as long as that element is on the page.
  contaEfeitos(efeitos, caixa);
  return caixa;
}

/** The workshop's engine swap: the engine in the car, and those that wait. */
export const painelTrocaMotor = (car: Unidade): HTMLElement =>
  el(
    "div",
    { class: "pilha troca-motor" },
    el(
      "div",
      { class: "aviso" },
      chip("Troca de motor"),
      textoCurto(
        "O motor sai inteiro: bloco, cabeçote, comando, internos, tampa, polias e coletor de admissão vão juntos para o estoque de motores. Turbo, coletor de escape, alimentação, injeção, câmbio e o resto ficam no carro (o coletor de escape de 4 cilindros não serve no de 6, e vice-versa: ele vai para o estoque). Motor de outra família pede o kit de adaptação (uma vez por carro).",
      ),
    ),
    familias(car),
    motorAtual(car),
    estoqueDeMotores(car),
    el(
      "div",
      { class: "fila" },
      botao("Motores novos na Internet", () => abrir("internet", { cat: "motor" })),
      botao("Motores usados no desmanche", () => abrir("desmanche", { aba: "motores" })),
    ),
  );
