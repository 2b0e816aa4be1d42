/*
 * Lets the player place a side exhaust exit and turn its tip, with both groups of controls working
 * on the same build. Each group has an `atualiza` that reads the build again and renews its own
 * texts and buttons. The place group is made first and registers its function in the window state,
 * through which a change of tip renews the place texts too. Changing and saving are separate
 * steps, so a slider can move freely before anything is stored.
 */
import { saidaDoEscape } from "../../catalogue";
import { type Build, ganchos } from "../../core";
import { el, type Filho, fill } from "../../platform";
import { paragrafo, subtitulo, type ContextoPainel } from "../../powertrain";
import { salvar } from "../../save";
import { mudaSaidaXY } from "../window/side-exit";
import { palcoRedesenha, poeSaidaPosAtualiza, saidaPosAtualiza } from "../window/window-state";
import {
  PONTA_MAX,
  PONTA_PADRAO,
  type PontoLateral,
  pontaLateral,
  posLateralDe,
  presetsLateral,
  zonasLateral,
} from "../../exhaust_wheels";

/** Degrees between two places of the tip's slider. */
const PASSO = 5;

const comPonteira = (b: Build, onde: string): string =>
  pontaLateral(b) === "reto" ? onde : `${onde}, com a ponteira para cima`;

/**
 * No known place gives an empty text. The upright tip is mentioned only for an exit through the
 * bumper; the wing wording is the same for both tips.
 */
function ondeSai(b: Build, ponto: PontoLateral | null, tras: boolean): string {
  if (!ponto) return "";
  if (ponto.z !== "parachoque") {
    return tras ? "No para-lama de trás, atrás da roda" : "No para-lama, entre a roda e a porta";
  }
  return comPonteira(
    b,
    tras ? "Atravessando o para-choque de trás, atrás da roda" : "Atravessando o para-choque, na frente da roda",
  );
}

/**
 * 0 is a real angle, upright without lean, and gets words of its own; 30 reads "30° para trás".
 */
const textoPonta = (ponta: "reto" | number): string =>
  ponta === "reto" ? "reta, para o lado" : ponta ? `${ponta}° para trás` : "para cima, sem inclinar";

/**
 * Called once an action is finished, not on every slider movement. The sound is optional, as its
 * hook may not be set.
 */
function guarda(): void {
  salvar();
  ganchos.somUi?.("mover");
}

const botao = (texto: string, faz: () => void): HTMLElement =>
  el("button", { class: "btn", type: "button", onclick: faz }, texto);

const aperta = (b: HTMLElement, sim: boolean): void => b.setAttribute("aria-pressed", String(sim));

/** A text that gets shorter leaves the buttons below where they are: one of them is being pressed. */
function diz(onde: HTMLElement, ...texto: Filho[]): void {
  // The height must be taken before the text is replaced, or the new, shorter text would be
  // measured. On an element not yet in the page it is 0, so the first call holds nothing.
  onde.style.minHeight = `${onde.clientHeight}px`;
  fill(onde, texto);
}

/** Place of the exit: buttons for the named spots, and where it is now. A drag on the stage and the tip renew it too. */
function posicao(id: string, b: Build): HTMLElement[] {
  const tras = !!zonasLateral(id, b)?.tras;
  const lugar = tras
    ? "pelo para-lama de trás ou atravessando o para-choque de trás, perto da turbina"
    : "pelo para-lama, entre a roda e a porta, ou atravessando o para-choque, logo na frente da roda";
  const convite = paragrafo();
  const agora = el("div");
  const botoes = presetsLateral(id, b).map(({ nome, xy }) => ({
    xy,
    bt: botao(nome, () => {
      mudaSaidaXY(id, b, xy);
      guarda();
    }),
  }));
  const atualiza = (): void => {
    const ponto = posLateralDe(id, b);
    diz(convite, `Cano de 4". Arraste o cano no carro: ele sai ${comPonteira(b, lugar)}.`);
    diz(agora, el("b", null, "Agora: "), ondeSai(b, ponto, tras));
    // A button counts as pressed only when both coordinates match its spot exactly; a drag that
    // ends close by leaves none pressed.
    for (const { bt, xy } of botoes) aperta(bt, ponto?.x === xy[0] && ponto.y === xy[1]);
  };
  poeSaidaPosAtualiza(atualiza);
  atualiza();
  return [
    subtitulo("Posição da saída"),
    convite,
    el(
      "div",
      { class: "fila" },
      botoes.map(({ bt }) => bt),
    ),
    agora,
  ];
}

/** Tip of the exit: straight out, or upright and leaning back. */
function ponteira(b: Build): HTMLElement[] {
  const inicial = pontaLateral(b);
  // Remembers the lean while the tip is straight: from 30°, pressing "Reta" and then "Para cima"
  // brings 30° back. A build that opens with a straight tip starts from the default.
  let inclinada = inicial === "reto" ? PONTA_PADRAO : inicial;
  const leitura = el("output");
  // The build is changed first because the stage and both groups are redrawn from it. `atualiza`
  // is declared further down, which works since `muda` runs only from event handlers.
  const muda = (ponta: "reto" | number): void => {
    b.saidaPonta = ponta;
    palcoRedesenha?.();
    saidaPosAtualiza?.();
    atualiza();
  };
  const reta = botao("Reta para o lado", () => {
    muda("reto");
    guarda();
  });
  const praCima = botao("Para cima", () => {
    muda(inclinada);
    guarda();
  });
  const regua = el("input", {
    type: "range",
    min: 0,
    max: PONTA_MAX,
    step: PASSO,
    "aria-label": "Inclinação da ponteira para trás",
    // Fires throughout a drag and only redraws; `onchange` fires when the value is settled, and
    // saves once.
    oninput: () => {
      inclinada = Number(regua.value);
      muda(inclinada);
    },
    onchange: guarda,
  });
  const atualiza = (): void => {
    const ponta = pontaLateral(b);
    aperta(reta, ponta === "reto");
    aperta(praCima, ponta !== "reto");
    // With a straight tip the slider is locked but still shows the remembered lean, the one "Para
    // cima" will apply.
    regua.disabled = ponta === "reto";
    regua.value = String(inclinada);
    regua.style.setProperty("--pos", `${(100 * inclinada) / PONTA_MAX}%`);
    fill(leitura, textoPonta(ponta));
  };
  atualiza();
  return [
    subtitulo("Ponteira"),
    paragrafo(
      `Reta, saindo para o lado, ou virada para cima. Para cima, ela gira até ${PONTA_MAX}° para trás (nunca para a frente do carro).`,
    ),
    el("div", { class: "fila" }, reta, praCima),
    el("label", { class: "ponta-saida" }, "Para trás:", regua, leitura),
  ];
}

/** Place and tip of a side exit, in the workshop's settings; nothing for other exits, or while the art isn't loaded. */
export function painelSaidaLateral({ id, b, add }: ContextoPainel): void {
  if (saidaDoEscape(b).fim === "lateral" && presetsLateral(id, b).length) add(posicao(id, b), ponteira(b));
}
