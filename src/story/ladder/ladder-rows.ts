import { revelaFoto } from "../../art";
import { CARS } from "../../catalogue";
import { fotoDoRosto } from "../../characters";
import { ehRegistro, ehTexto, linha, type Registro } from "../../core";
import { chipCategoria } from "../../events";
import { $, el, type Filho, fill } from "../../platform";
import { NOME_LOCAL, protege, quandoAparecer } from "../../shell";
import { estadoZardel } from "./ladder-state";
import { ZARDEL, ZARDEL_NOME, ZARDEL_ORDEM, ZARDEL_PAPEL } from "./ladder-table";
import { miniZardel, temAdesivoZardel } from "./member-look";
import { urlAdesivoZardel } from "./team-sticker";

export const proprio = (nome: Filho): HTMLElement => el("span", { translate: "no" }, nome);

// ── how the player stands with each member ──

const ROTULO_ESTADO_ZD = { travado: "Travado", aberto: "Aberto", vencido: "Vencido" } as const;

type EstadoDaLinha = keyof typeof ROTULO_ESTADO_ZD;

/** Other words for a beaten and an open step; whatever else is said means a locked one. */
const ESTADOS_ZD: Readonly<Record<string, EstadoDaLinha>> = {
  ...{ aberto: "aberto", livre: "aberto", liberado: "aberto", disponivel: "aberto", atual: "aberto" },
  ...{ vencido: "vencido", batido: "vencido", derrotado: "vencido", feito: "vencido" },
};

/** What a row says of a member. */
export interface LinhaZardel {
  id: string;
  estado: EstadoDaLinha;
  /** The first reason why he can't be challenged yet. */
  falta: string;
  /** Length of the race; empty when nobody said it. */
  pista: string;
}

const donoDe = (x: unknown): string | undefined =>
  ehRegistro(x) ? [x["id"], x["char"], x["k"], x["rival"]].find(ehTexto) : undefined;

/** What a list, or a map by member, holds of one. */
function fichaDe(bruto: unknown, id: string, i: number): unknown {
  if (!Array.isArray(bruto)) return ehRegistro(bruto) ? linha(bruto, id) : undefined;
  return bruto.find((x) => donoDe(x) === id) ?? (donoDe(bruto[i]) ? undefined : bruto[i]);
}

function estadoDaFicha({ estado, st, vencido, aberto }: Registro): EstadoDaLinha {
  const palavra = estado ?? st ?? (vencido === true ? "vencido" : aberto === true ? "aberto" : "travado");
  return linha(ESTADOS_ZD, String(palavra).toLowerCase()) ?? "travado";
}

function pistaDaFicha({ dist, formato }: Registro): string {
  if (dist === 402) return formato === "serie" ? "melhor de três · 402 m" : "402 m";
  return dist === 201 ? "201 m" : "";
}

/** The rows of a ladder's state, the lowest member first. Of a state that can't be worked out all are locked. */
export function estadosZardelVis(bruto: unknown = protege("zardel: estado", estadoZardel)): LinhaZardel[] {
  const lista = ehRegistro(bruto) ? [bruto["lista"], bruto["niveis"], bruto["integrantes"]].find(Array.isArray) : null;
  return ZARDEL_ORDEM.map((id, i) => {
    const dele = fichaDe(lista ?? bruto, id, i);
    const ficha = ehRegistro(dele) ? dele : { estado: dele };
    const motivos = [ficha["falta"], ficha["motivo"], ficha["requer"]].map((m) => (Array.isArray(m) ? m[0] : m));
    return { id, estado: estadoDaFicha(ficha), falta: motivos.find(ehTexto) ?? "", pista: pistaDaFicha(ficha) };
  });
}

// ── rows, prize, panel ──

/** Fills a row's car picture once its place comes into view: a folded card, and a phone's, has none. */
const esperaMiniZardel = (foto: HTMLImageElement, id: string): void =>
  quandoAparecer(foto, () => revelaFoto(foto, () => miniZardel(id)));

export interface OpcoesDaLinha {
  /** Gives the open row a button. */
  aoDesafiar?: (id: string) => void;
  rotuloDesafiar?: string;
}

/** One member: place, face, car, class, and how the player stands with him. */
export function linhaZardel({ id, estado, falta, pista }: LinhaZardel, i: number, o: OpcoesDaLinha = {}): HTMLElement {
  const { nome, num, car, cat } = ZARDEL[i];
  const modelo = linha(CARS, car)?.nome;
  const sobre = [modelo, pista].filter(ehTexto).map((t) => ` · ${t}`);
  const { aoDesafiar, rotuloDesafiar = "Desafiar" } = o;
  const carro = el("img", { class: "zd-carro", alt: "" });
  esperaMiniZardel(carro, id);
  return el(
    "li",
    { class: `zd-linha ${estado}`, "data-id": id, "aria-current": estado === "aberto" ? "step" : undefined },
    fotoDoRosto(id, "zd-rosto"),
    el(
      "span",
      { class: "zd-quem" },
      el("span", { class: "mut" }, ZARDEL_PAPEL[i]),
      " ",
      el("b", { translate: "no" }, nome),
      el("small", null, proprio(`#${num}`), sobre),
      estado === "travado" && falta && el("small", null, falta),
    ),
    carro,
    el(
      "span",
      { class: "zd-estado" },
      chipCategoria(cat),
      el("span", null, el("i", { "aria-hidden": "true" }), ROTULO_ESTADO_ZD[estado]),
      estado === "aberto" &&
        aoDesafiar &&
        el("button", { class: "btn pri", type: "button", onclick: () => aoDesafiar(id) }, rotuloDesafiar),
    ),
  );
}

/** The rows on the page, the leader on top. */
const linhasZardel = (linhas: readonly LinhaZardel[], o?: OpcoesDaLinha): HTMLElement[] =>
  linhas.map((x, i) => linhaZardel(x, i, o)).reverse();

/** The team's sticker, and how it is won; with `comTexto` also where the won one is. */
export function premioZardelVis(tem: boolean, comTexto = false): HTMLElement {
  const ondeEsta = comTexto && "O adesivo da equipe é seu. Ele está em Adesivos, em Meus carros.";
  return el(
    "div",
    { class: tem ? "zd-premio" : "zd-premio falta" },
    el("img", { src: urlAdesivoZardel(), alt: tem ? "Adesivo da equipe Zardel" : "" }),
    tem ? ondeEsta : "Vença o líder e o adesivo da equipe é seu.",
  );
}

/** Puts the members and the prize into a card of the team; one without a place for them stays as it is. */
export function vesteCartaoZardel(cartao: HTMLElement, estado = protege("zardel: estado", estadoZardel)): HTMLElement {
  const lista = $(".zd-lista", cartao);
  if (!lista) return cartao;
  fill(lista, linhasZardel(estadosZardelVis(estado)));
  $(".zd-premio", cartao)?.remove();
  const premio = premioZardelVis(estado?.adesivo || temAdesivoZardel());
  cartao.insertBefore(premio, $(".zd-acao", cartao));
  return cartao;
}

/** The whole team on a sheet of its own. */
export function painelZardel({ estado, ...o }: OpcoesDaLinha & { estado?: unknown } = {}): HTMLElement {
  const linhas = estadosZardelVis(estado);
  const vencidos = linhas.filter((x) => x.estado === "vencido").length;
  return el(
    "section",
    { class: "claro zd-painel", "aria-label": `Equipe ${ZARDEL_NOME}` },
    el(
      "header",
      null,
      el("h3", null, "Equipe ", proprio(ZARDEL_NOME)),
      el("span", null, NOME_LOCAL.autodromo),
      el("span", null, `${vencidos} de ${linhas.length} vencidos`),
    ),
    el("ol", { class: "zd-lista" }, linhasZardel(linhas, o)),
    premioZardelVis(vencidos === linhas.length || temAdesivoZardel(), true),
  );
}
