import { ganchos } from "../core";
import { traduzTelas } from "./canvas-texts";
import { type Codigo, Dicionario, type Tabela } from "./dictionary";
import { desliga, liga, restaura } from "./page-texts";
import { atual, fala, tr, traduz } from "./translator";

const IDIOMAS: Readonly<Record<Codigo, string>> = { pt: "Português", es: "Español", en: "English" };

/** One choice for the device, outside the saves and the same in every build. */
const CHAVE = "rq2_idioma";

const ehCodigo = (v: unknown): v is Codigo => typeof v === "string" && Object.hasOwn(IDIOMAS, v);

/** Tables that are here already. */
const I18N = new Map<Codigo, Tabela>();

function escolhido(): Codigo | null {
  try {
    const codigo: unknown = JSON.parse(localStorage.getItem(CHAVE) ?? "null");
    return ehCodigo(codigo) ? codigo : null;
  } catch {
    return null;
  }
}

function guarda(codigo: Codigo): void {
  try {
    localStorage.setItem(CHAVE, JSON.stringify(codigo));
  } catch {
    // Then it lasts until the page is closed.
  }
}

function doAparelho(): Codigo {
  const quer = navigator.languages?.length ? navigator.languages : [navigator.language || "pt"];
  return quer.map((l) => l.slice(0, 2).toLowerCase()).find(ehCodigo) ?? "pt";
}

/** Brings a language's table. False when it can't be had. */
async function carrega(codigo: Codigo): Promise<boolean> {
  if (codigo === "pt" || I18N.has(codigo)) return true;
  try {
    const resposta = await fetch(`i18n/${codigo}.json`);
    if (!resposta.ok) return false;
    I18N.set(codigo, (await resposta.json()) as Tabela);
    return true;
  } catch {
    return false;
  }
}

/** Made-up drivers are a first name and a nickname: only the nickname has an entry. */
function registraNomes(codigo: Codigo, { exato }: Dicionario): void {
  for (const { primeiro, apelido, ela } of ganchos.pilotosComApelido?.() ?? []) {
    const nome = `${primeiro} ${apelido}`;
    if (exato.has(nome)) continue;
    const doCarro = apelido.startsWith("do ") ? (codigo === "es" ? "del " : "of ") + apelido.slice(3) : undefined;
    const dito = exato.get(apelido) ?? doCarro;
    if (dito !== undefined) exato.set(nome, `${primeiro} ${ela ? dito.replace(/^el /, "la ") : dito}`);
  }
}

function aplica(pedido: Codigo): void {
  const tabela = I18N.get(pedido);
  const codigo = tabela ? pedido : "pt";
  const dicionario = tabela ? new Dicionario(codigo, tabela) : null;
  if (dicionario) registraNomes(codigo, dicionario);
  fala(codigo, dicionario);
  document.documentElement.lang = codigo === "pt" ? "pt-BR" : codigo;
  if (!dicionario) return;
  envolve();
  liga();
}

function envolve(): void {
  if (atual !== "pt") traduzTelas();
}

/** Changes the language of everything that is on the screen. False when it can't be had: the game then speaks Portuguese. */
async function trocar(codigo: string): Promise<boolean> {
  if (!ehCodigo(codigo)) return false;
  guarda(codigo);
  const tem = await carrega(codigo);
  desliga();
  restaura();
  aplica(tem ? codigo : "pt");
  try {
    ganchos.redesenhaTextos?.();
  } catch (e) {
    console.warn("idioma: a tela não foi refeita", e);
  }
  return tem;
}

/** The language chosen before; awaited ahead of the first screen. */
async function iniciar(): Promise<void> {
  const codigo = escolhido() ?? "pt";
  if (codigo !== "pt" && (await carrega(codigo))) aplica(codigo);
}

export const Idioma = {
  get atual(): Codigo {
    return atual;
  },
  IDIOMAS,
  tr,
  trocar,
  carrega,
  doAparelho,
  escolhido,
  iniciar,
  envolve,
  _traduz: traduz,
};
