import { el } from "../../platform";
import { RQ_CONFIG } from "../../core";
import { ehRegistro } from "../../core/kinds";
import { modo, refresh, semDedo } from "../../shell";

export interface Apoiador {
  nome: string;
  plano: string;
}

/** Tiers from the first to the last; unknown ones follow. */
const PLANOS = ["lenda", "partner", "master", "premium", "acesso"];
const DESTAQUE = 3;
const NOME_MAX = 24;

/** The service's answer; null until one was accepted. */
let APOIADORES_API: readonly unknown[] | null = null;
let pediu = false;

const peso = ({ plano }: Apoiador): number => {
  const i = PLANOS.indexOf(plano);
  return i < 0 ? PLANOS.length : i;
};

function apoiador(v: unknown): Apoiador {
  const { nome, plano } = ehRegistro(v) ? v : { nome: v, plano: "" };
  const limpo = typeof nome === "string" ? nome.replace(/[<>]/g, "").trim().slice(0, NOME_MAX) : "";
  return { nome: limpo, plano: typeof plano === "string" && plano ? plano : "acesso" };
}

/** Everybody once, as the build names them first. */
export function apoiadoresLista(): Apoiador[] {
  const vistos = new Set<string>();
  return [...(RQ_CONFIG.apoio?.apoiadores ?? []), ...(APOIADORES_API ?? [])].map(apoiador).filter(({ nome }) => {
    const chave = nome.toLowerCase();
    if (!nome || vistos.has(chave)) return false;
    vistos.add(chave);
    return true;
  });
}

const listaDe = (v: unknown): readonly unknown[] | null => {
  const lista = ehRegistro(v) ? v["apoiadores"] : v;
  return Array.isArray(lista) ? lista : null;
};

/** Asks the service once a visit; without an answer the list stays as it is. */
export async function buscarApoiadores(): Promise<void> {
  const api = (RQ_CONFIG.apoio?.api ?? "").replace(/\/+$/, "");
  if (!api || pediu) return;
  pediu = true;
  try {
    const resposta = await fetch(`${api}/apoiadores`);
    const lista = resposta.ok ? listaDe(await resposta.json()) : null;
    if (!lista) return;
    APOIADORES_API = lista;
    semDedo(() => modo === "creditos" && refresh());
  } catch {
    // Nobody waits for it.
  }
}

/** The best supporters first; null without any. */
export function caixaApoiadores(): HTMLElement | null {
  void buscarApoiadores();
  const lista = apoiadoresLista().sort((a, b) => peso(a) - peso(b));
  if (!lista.length) return null;
  return el(
    "section",
    { class: "caixa" },
    el("h4", null, "Quem apoia o Ronquel BR"),
    el(
      "div",
      { class: "fila", translate: "no" },
      lista.map((a) => el("span", { class: peso(a) < DESTAQUE ? "chip al" : "chip", title: a.plano }, a.nome)),
    ),
  );
}
