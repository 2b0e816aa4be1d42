import { quandoAparecer } from "../../shell";
import { revelaFoto } from "../../art";
import { CARS } from "../../catalogue";
import { $, el, type Filho, fill } from "../../platform";
import { S, brl } from "../../core";
import { bloqueios } from "../../race";
import { chipCategoria, panfleto } from "../../events";
import { fotoDoRosto } from "../../characters";
import { chaveRegraZd } from "./ladder-races";
import { carroParaZardel, type DegrauDoJogador, desafiarZardel, type EstadoZardel, estadoZardel } from "./ladder-state";
import { type DegrauZardel, LIDER_ZARDEL, ZARDEL_NOME } from "./ladder-table";
import { miniZardel } from "./member-look";
import { urlAdesivoZardel } from "./team-sticker";

const ESTADOS = { travado: "Travado", aberto: "Aberto", vencido: "Vencido" } as const;

/** A member's car, painted once its place comes into view: a folded card, and a phone's, has none. */
function fotoDoCarro(id: string): HTMLElement {
  const foto = el("img", { class: "zd-carro", alt: "" });
  quandoAparecer(foto, () => revelaFoto(foto, () => miniZardel(id)));
  return foto;
}

const proprio = (nome: Filho): HTMLElement => el("span", { translate: "no" }, nome);

const pista = ({ serie, dist }: DegrauZardel): string => (serie ? `melhor de três · ${dist} m` : `${dist} m`);

/** One member: place, face, car, class, and how the player stands with him. */
const linha = ({ degrau: d, estado, falta }: DegrauDoJogador): HTMLElement =>
  el(
    "li",
    { class: `zd-linha ${estado}`, "aria-current": estado === "aberto" ? "step" : undefined },
    fotoDoRosto(d.id, "zd-rosto"),
    el(
      "span",
      { class: "zd-quem" },
      el("span", { class: "mut" }, d.papelTxt),
      " ",
      el("b", { translate: "no" }, d.nome),
      el("small", null, proprio(`#${d.num}`), ` · ${CARS[d.car].curto} · ${pista(d)}`),
      falta[0] && el("small", null, falta[0]),
    ),
    fotoDoCarro(d.id),
    el(
      "span",
      { class: "zd-estado" },
      chipCategoria(d.cat),
      el("span", null, el("i", { "aria-hidden": "true" }), ESTADOS[estado]),
    ),
  );

const quem = ({ papelTxt }: DegrauZardel): string => `o ${papelTxt.toLowerCase()}`;

function resumo({ lista, vencidos, proximo, adesivo }: EstadoZardel): string {
  if (vencidos === lista.length)
    return `Você venceu os seis. ${adesivo ? "O adesivo da equipe está em Meus carros." : ""}`;
  const conta = `Você venceu ${vencidos} de ${lista.length}.`;
  if (proximo) return `${conta} O próximo é ${quem(proximo)}.`;
  return `${conta} Para o próximo: ${lista.find(({ estado }) => estado === "travado")?.falta[0] ?? ""}`;
}

const termos = ({ premio, fama, serie, cat, id }: DegrauZardel): string[] => [
  `Prêmio ${brl(premio)}`,
  `+${fama} fama na pista`,
  serie ? "Melhor de três nos 402 m" : "Um racha nos 201 m",
  `Carro ${cat}`,
  ...(id === LIDER_ZARDEL ? ["Libera o adesivo da equipe"] : []),
];

/** Why the next race can't be entered; the wrong class says it all. */
function impedimentos(d: DegrauZardel): string[] {
  const { ok, txt } = carroParaZardel(d);
  return ok ? bloqueios(chaveRegraZd(d.cat), d.dist, "pista") : [txt];
}

const premio = (tem: boolean): HTMLElement =>
  el(
    "div",
    { class: tem ? "zd-premio" : "zd-premio falta" },
    el("img", { src: urlAdesivoZardel(), alt: tem ? "Adesivo da equipe Zardel" : "" }),
    !tem && "Vença o líder e o adesivo da equipe é seu.",
  );

function rotuloDoBotao({ lista, vencidos, proximo }: EstadoZardel): Filho {
  if (proximo) return S.serie?.ev === proximo.id ? "Próxima passada" : `Desafiar ${proximo.nome}`;
  return vencidos === lista.length ? "Equipe vencida" : "Lista travada";
}

/** While nobody of the team can be raced, the card leaves the board to those who can. */
function dobra(cartao: HTMLElement): void {
  cartao.classList.add("dobrada");
  const abre = el("button", { class: "btn zd-abre", type: "button" }, "Ver a equipe");
  abre.onclick = () => {
    cartao.classList.remove("dobrada");
    abre.remove();
  };
  cartao.append(abre);
}

/** The rival team on the event board: six members, the leader on top. */
export function cartaoZardel(): HTMLElement {
  const e = estadoZardel();
  const { proximo } = e;
  const bloq = proximo ? impedimentos(proximo) : [];
  const cartao = panfleto(
    {
      cls: proximo ? "escada aberta" : "escada",
      tipo: "PISTA · EQUIPE ZARDEL",
      titulo: "",
      texto:
        "Seis pilotos para vencer na pista, de baixo para cima: quatro níveis, o sublíder e o líder. Você corre com um carro da categoria de cada um. Sem inscrição e sem aposta.",
      mais: [el("ol", { class: "zd-lista" }, e.lista.map(linha).reverse()), el("p", { class: "zd-resumo" }, resumo(e))],
      det: proximo ? termos(proximo) : [],
      bloq,
    },
    "pista",
  );
  fill($("h3", cartao)!, "Equipe ", proprio(ZARDEL_NOME));
  if (!proximo) dobra(cartao);
  cartao.append(
    premio(e.adesivo),
    el(
      "button",
      {
        class: proximo ? "btn pri" : "btn",
        type: "button",
        disabled: !proximo || bloq.length > 0,
        onclick: () => proximo && desafiarZardel(proximo.id),
      },
      rotuloDoBotao(e),
    ),
  );
  return cartao;
}
