import { CARS } from "../../catalogue";
import { $, el, type Filho, fill } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { ecuMapa, ecuPag } from "../../dyno";
import type { Encomenda } from "../../save";
import { fotoDoRosto } from "../../characters";
import { abrir, janela, chamaOlho, refresh, seguePressionando, segurando, semDedo } from "../../shell";
import { ofSel } from "../../workshop";
import { acaoPasso, alvoAulaCofre } from "./service-action";
import { servicoAgora, sigServico } from "./service-now";
import { type EstadoServico, tipoServico } from "./service-steps";
import { textoPasso } from "./step-texts";
import { tr } from "../../i18n";

/** The screens set the car while the card stands beside them: it looks again this often, ms. */
const OLHA = 300;

const noBanco = (): Encomenda | null => {
  const c = S?.cliente;
  return c && S.bancada === "cliente" && Object.hasOwn(CARS, c.car) ? c : null;
};

/** What the workshop marks for the lesson: it marks anew when this changes. */
const marcas = (): string => JSON.stringify(alvoAulaCofre());

/** An element that draws the job, again after every change of it. */
function acompanha<E extends HTMLElement>(caixa: E, desenha: (c: Encomenda, st: EstadoServico, caixa: E) => Filho): E {
  let sig = "";
  let alvo = marcas();
  const redesenha = (): void => {
    const c = noBanco();
    const st = c && servicoAgora(c, respondeu);
    if (!c) return;
    // `leu` may be set by the look at the job itself.
    sig = sigServico(c);
    if (!st) {
      if (!caixa.childNodes.length) fill(caixa, el("p", { class: "mut" }, "Seu Zé está escutando o motor…"));
      return;
    }
    fill(caixa, desenha(c, st, caixa));
    const novo = marcas();
    // A held key goes on stepping: its row must not be replaced under the thumb.
    if (novo !== alvo && janela === "oficina" && !segurando()) refresh();
    alvo = novo;
  };
  const respondeu = (): void => semDedo(() => caixa.isConnected && redesenha());
  redesenha();
  const relogio = setInterval(() => {
    if (!caixa.isConnected) clearInterval(relogio);
    else if (!segurando() && sigServico(noBanco()) !== sig) redesenha();
  }, OLHA);
  return caixa;
}

const botao = (texto: string, faz: () => void, classe = "btn"): HTMLElement =>
  el("button", { class: classe, type: "button", onclick: faz }, texto);

/** What the step asks for stands further down in the same panel, or right below: it flashes too. */
function mostraOnde(): void {
  const painel = $(".ofx-painel") ?? document;
  const alvo = $('[data-aula^="gic:"], [data-aula="ponto"]', painel) ?? $(".pecas-cliente, .jatos, .passo-ctl", painel);
  if (!alvo) return;
  alvo.scrollIntoView({ block: "center" });
  chamaOlho(alvo);
}

/** The one thing to press; nothing where the dyno's own pull key is meant. */
function acao(onde: "dyno" | "oficina", c: Encomenda, st: EstadoServico): HTMLElement | null {
  const { id } = st.passos[st.atual];
  if (onde === "dyno") {
    if (id === "entrega")
      return botao(
        c.revisao ? "Concluir a aula" : `Entregar e receber ${brl(c.premio)}`,
        () => ganchos.entregarEnc?.(),
        "btn pri",
      );
    if (id === "diag" || (id === "confirma" && !st.falha?.onde)) return null;
  }
  const { bt, faz, onde: lugar } = acaoPasso(c, st, id);
  const jaEsta = onde === "oficina" && id !== "ler" && lugar?.j === "oficina" && lugar.sel === ofSel;
  return jaEsta ? botao("Mostrar onde", mostraOnde, "btn pri") : botao(bt, faz, "btn pri");
}

const alimentacao = (c: Encomenda, { turbo }: EstadoServico["E"]): string =>
  tipoServico(c) === "inj" ? (turbo ? "injeção turbo" : "injeção") : turbo ? "carburado turbo" : "carburado";

const cabeca = (c: Encomenda, { aula, atual, passos, E }: EstadoServico): HTMLElement =>
  el(
    "header",
    null,
    fotoDoRosto("seu_ze"),
    el(
      "div",
      null,
      el("small", null, `${aula ? "Aula de acerto" : "Ficha do serviço"} · ${c.nome} · ${atual + 1}/${passos.length}`),
      el("b", null, `${CARS[c.car].nome} · ${alimentacao(c, E)} · meta ${Math.round(c.alvo.cv)} cv limpos`),
      c.sintoma && el("small", { class: "servico-sintoma" }, `Sintoma: “${c.sintoma}”`),
    ),
  );

function ficha(onde: "dyno" | "oficina", c: Encomenda, st: EstadoServico): Filho {
  const { passos, atual, aula } = st;
  const { id, nome } = passos[atual];
  const { curto, longo } = textoPasso(c, st, id);
  const agora = acao(onde, c, st);
  return [
    cabeca(c, st),
    el(
      "ol",
      null,
      passos.map((p, i) =>
        el(
          "li",
          { class: i === atual ? "atual" : p.feito ? "feito" : "", "aria-current": i === atual && "step" },
          p.nome,
        ),
      ),
    ),
    el("p", null, el("b", null, `${atual + 1}. ${nome}`), " ", aula ? longo : curto),
    (agora || aula) &&
      el("div", { class: "fila" }, agora, aula && botao("Guia", () => abrir("guia", { topico: "servico" }))),
  ];
}

/** Whoever set what was asked for reads on: the card comes back into view once the thumb rests, ms. */
const DESCANSO = 700;
let passoVisto = "";
let volta: ReturnType<typeof setTimeout> | undefined;

/** The window may be drawn anew while the card glides back, which stops it halfway: then once more. */
function voltaAoCartao(vezes = 2): void {
  clearTimeout(volta);
  volta = setTimeout(() => {
    volta = undefined;
    if (segurando() || seguePressionando()) {
      voltaAoCartao(vezes);
      return;
    }
    const cartao = $(".servico.caixa");
    const painel = cartao?.closest(".ofx-painel");
    if (!painel || cartao!.getBoundingClientRect().top >= painel.getBoundingClientRect().top - 1) return;
    cartao!.scrollIntoView({ block: "start", behavior: "smooth" });
    if (vezes > 1) voltaAoCartao(vezes - 1);
  }, DESCANSO);
}

/** A card drawn anew while it is to come back puts its return off. */
function mostraPassoNovo(passo: string): void {
  if (passoVisto !== passo || volta) voltaAoCartao();
  passoVisto = passo;
}

/** The job on the bench, step by step, beside the screens that work on its car; null when another car is there. */
export const cartaoServico = (onde: "dyno" | "oficina"): HTMLElement | null =>
  noBanco() &&
  acompanha(
    el("section", { class: `servico ${onde === "dyno" ? "painel" : "caixa"}`, "aria-label": "Passos do serviço" }),
    (c, st, caixa) => {
      const { id } = st.passos[st.atual];
      caixa.dataset["passo"] = id;
      if (onde === "oficina") mostraPassoNovo(c.key + id);
      return ficha(onde, c, st);
    },
  );

/** The same in one line, for the engine module's screen. */
export const notaServicoModulo = (): HTMLElement | null =>
  noBanco() &&
  acompanha(el("div", { class: "servico-nota" }), (c, st, nota) => {
    const { id, nome } = st.passos[st.atual];
    const { onde, bt, faz } = acaoPasso(c, st, id);
    // The keys step whatever map is shown: first to the right one.
    const aqui = onde?.j === "modulo" && onde.pag === ecuPag && ecuMapa === 0 && id !== "ler";
    const outraPagina = onde?.j === "modulo" && !aqui && id !== "ler";
    const { curto } = textoPasso(c, st, id);
    // The key that the text names blinks.
    nota.dataset["tecla"] = (aqui && /TUDO [+−]/.exec(curto)?.[0]) || "";
    return [
      el(
        "p",
        null,
        el("b", null, st.aula ? "AULA" : "SERVIÇO"),
        ` ${st.atual + 1}/${st.passos.length} · ${tr(nome).toUpperCase()} `,
        outraPagina ? "Agora é em outra página do módulo:" : curto,
      ),
      !aqui && botao(bt, faz, "btn pri"),
    ];
  });
