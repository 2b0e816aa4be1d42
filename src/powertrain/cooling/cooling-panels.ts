/*
 * Draws the workshop's boxes for coolant, oil and the colours of hoses and charge pipes, and
 * carries out what their buttons ask for. Levels come from the saved state of the car; a paid
 * service goes through `servico`, a free choice of look is written into the build and goes through
 * `mudou`, and both end in a redraw. `cooling-warnings` and this module import each other, which
 * works because each calls the other's functions while drawing or on a click, not while loading.
 */
import { CORES_PECA } from "../../art";
import { type Build, ganchos, S, brl } from "../../core";
import { el, type Filho } from "../../platform";
import { salvar } from "../../save";
import { barraCond, refresh, toast } from "../../shell";
import type { ContextoOficina } from "../workshop-context";
import { caixaDePainel, linhaDeAviso, paragrafo } from "../panel-rows";
import { completarAgua, custoCompletarAgua, custoTrocaOleo, trocarOleo } from "./cooling-service";
import { type EstadoArref, estadoArref } from "./cooling-state";
import { avisosDaAgua } from "./cooling-warnings";
import { pressDe } from "./charge-pipe-look";

type DoCarro = Pick<ContextoOficina, "id" | "b">;

/** Above this share a level counts as full. */
const CHEIO = 0.999;

/**
 * `parte` is a share from 0 to 1, while the bar and the figure take percent: 0.456 shows as 46%.
 */
const medidor = (nome: string, parte: number): HTMLElement =>
  el(
    "div",
    { class: "linha" },
    el("div", { class: "linha-txt" }, el("b", null, nome)),
    barraCond(parte * 100),
    el("span", { class: "linha-num" }, `${Math.round(parte * 100)}%`),
  );

const botao = (texto: string, parado: boolean, faz: () => void, pri = false): HTMLElement =>
  el("button", { class: pri ? "btn pri" : "btn", type: "button", disabled: parado, onclick: faz }, texto);

/** Pays for a service, tells of it, and draws the panel anew. */
function servico(feito: boolean, texto: string): void {
  // The service was already tried when this runs. A refused payment gives no sound or message, but
  // the redraw still brings prices and buttons up to date.
  if (feito) {
    ganchos.somUi?.("ok");
    toast(texto, "ok");
  }
  refresh();
}

/** Fills the coolant up, as its button says. */
export const encheAgua = (id: string): { t: string; fn(): void } => ({
  t: `Completar a água · ${brl(custoCompletarAgua(id))}`,
  // The payment happens while the argument is worked out, and at the price of that moment, not the
  // one in the label.
  fn: () => servico(completarAgua(id), "Reservatório cheio"),
});

function botaoAgua({ id, b }: DoCarro, { agua, mangueira }: EstadoArref): Filho {
  if (agua === null) return null;
  // A full tank with a burst hose keeps its button, since the filling is what renews the hose.
  if (agua >= CHEIO && mangueira === "ok") return botao("Água no nível", true, () => {});
  const { t, fn } = encheAgua(id);
  // Shut while the cash is short; it stands out when the level is under 60 % or the hose has
  // burst.
  return botao(t, S.money < custoCompletarAgua(id), fn, avisosDaAgua(id, b).length > 0);
}

function botaoOleo(id: string, { oleo }: EstadoArref): Filho {
  if (oleo > CHEIO) return botao("Óleo novo", true, () => {});
  const preco = custoTrocaOleo(id);
  return botao(`Trocar o óleo e o filtro · ${brl(preco)}`, S.money < preco, () =>
    servico(trocarOleo(id), "Óleo e filtro novos"),
  );
}

/** Water, oil and heat of the car on the bench, with what fills them up. */
export function caixaArref(c: DoCarro): HTMLElement {
  const { id } = c;
  // No running car is passed in, so the box shows what the save holds.
  const st = estadoArref(id);
  const oleo = `${Math.round(st.tOleo)} °C`;
  return caixaDePainel(
    "Níveis e temperatura",
    st.agua === null
      ? paragrafo(
          "Motor a ar: não tem água. Quem manda é a temperatura do óleo e a turbina de refrigeração, que sopra com o giro.",
        )
      : medidor("Reservatório de água", st.agua),
    medidor("Óleo (nível e vida)", st.oleo),
    paragrafo(
      st.ar
        ? `Óleo a ${oleo}.`
        : `Água a ${Math.round(st.tAgua)} °C e óleo a ${oleo}. A faixa certa da água é de 80 a 95 °C.`,
    ),
    st.mangueira === "estourada" &&
      linhaDeAviso("Perigo", "pe", "A mangueira do radiador estourou. Completar a água já troca a mangueira."),
    el("div", { class: "fila" }, botaoAgua(c, st), botaoOleo(id, st)),
  );
}

/** Colours of the silicone hoses. */
export const CORES_MANGUEIRA = ["preto", "vermelho", "azul", "dourado", "verde", "roxo", "laranja"] as const;

/**
 * Fields of the build that a row of colours may write; the row assigns to them by name.
 */
type CampoDeCor = "corMangueira" | "pressCor" | "luvaCor";

/**
 * `atual` is the colour in effect, defaults included, so a car that never chose one still has a
 * button pressed.
 */
function fileiraDeCores(
  titulo: string,
  cores: readonly string[],
  b: Build,
  campo: CampoDeCor,
  atual: string | null,
): HTMLElement {
  return el(
    "div",
    { class: "pilha", role: "group", "aria-label": titulo },
    el("b", null, titulo),
    el(
      "div",
      { class: "cores-peca" },
      cores.map((cor) =>
        el("button", {
          type: "button",
          title: cor,
          "aria-label": cor,
          "data-cor": cor,
          "aria-pressed": String(cor === atual),
          style: { "--tinta": CORES_PECA[cor] },
          // Writes into the build it was given, so `b` has to be the object that the save keeps,
          // or `salvar` would miss the choice.
          onclick: () => {
            b[campo] = cor;
            mudou();
          },
        }),
      ),
    ),
  );
}

function mudou(): void {
  salvar();
  ganchos.somUi?.("ok");
  refresh();
}

const SEM_CUSTO = " (sem custo)";

export const caixaCorMangueira = ({ b }: DoCarro): HTMLElement =>
  caixaDePainel(
    "",
    fileiraDeCores(
      `Cor das mangueiras${SEM_CUSTO}`,
      CORES_MANGUEIRA,
      b,
      "corMangueira",
      b.corMangueira ?? CORES_MANGUEIRA[0],
    ),
  );

function caminhos(id: string, b: Build): Filho {
  const opcoes = ganchos.caminhosPress3?.(id, b) ?? [];
  // With fewer than two ways there is nothing to choose. A build that names none counts as taking
  // the first.
  if (opcoes.length < 2) return null;
  const atual = b.pressCaminho ?? opcoes[0].id;
  return el(
    "div",
    { class: "pilha" },
    el("b", null, `Caminho do cano de pressão${SEM_CUSTO}`),
    el(
      "div",
      { class: "fila" },
      opcoes.map((c) =>
        el(
          "button",
          {
            class: "btn",
            type: "button",
            "aria-pressed": String(c.id === atual),
            onclick: () => {
              b.pressCaminho = c.id;
              mudou();
            },
          },
          c.nome,
        ),
      ),
    ),
  );
}

/** Colours and way of the charge pipes. */
export function caixaCorPress({ id, b }: DoCarro): HTMLElement {
  // Null means that the kind of pipe has no such colour, and its row is left out: aluminium has no
  // pipe colour, silicone no coupler colour.
  const { press, pressCor, luvaCor } = pressDe(b);
  const cores = Object.keys(CORES_PECA);
  const canos = press === "silicone" ? "Cor das curvas de silicone" : "Cor dos canos";
  return caixaDePainel(
    "",
    pressCor !== null && fileiraDeCores(canos + SEM_CUSTO, cores, b, "pressCor", pressCor),
    luvaCor !== null && fileiraDeCores(`Cor das luvas${SEM_CUSTO}`, cores, b, "luvaCor", luvaCor),
    caminhos(id, b),
  );
}
