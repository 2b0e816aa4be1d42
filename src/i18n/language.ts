import { emFatias, ganchos, insiste } from "../core";
import { traduzTelas } from "./canvas-texts";
import { type Codigo, Dicionario, type Tabela } from "./dictionary";
import { desliga, liga, refazTextos, restaura } from "./page-texts";
import { atual, fala, tr, traduz } from "./translator";

const IDIOMAS: Readonly<Record<Codigo, string>> = { pt: "Português", es: "Español", en: "English" };

/** One choice for the device, outside the saves and the same in every build. */
const CHAVE = "rq2_idioma";

const ehCodigo = (v: unknown): v is Codigo => typeof v === "string" && Object.hasOwn(IDIOMAS, v);

/** Whole dictionaries that are here already, or on their way. */
const I18N = new Map<Codigo, Promise<Dicionario | null>>();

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

/** Reads a table between the frames. Null when it can't be had. */
async function busca(codigo: Codigo, arquivo: string): Promise<Dicionario | null> {
  try {
    const resposta = await fetch(`i18n/${arquivo}.json`);
    if (!resposta.ok) return null;
    const tabela = (await resposta.json()) as Tabela;
    return await new Promise((pronto) => {
      emFatias(Dicionario.emPartes(codigo, tabela), pronto, { falhou: () => pronto(null) });
    });
  } catch {
    return null;
  }
}

async function inteiro(codigo: Codigo): Promise<Dicionario | null> {
  if (codigo === "pt") return null;
  const pedido = I18N.get(codigo) ?? busca(codigo, codigo);
  I18N.set(codigo, pedido);
  const dicionario = await pedido;
  if (!dicionario) I18N.delete(codigo);
  return dicionario;
}

/** Brings a language. False when it can't be had. */
const carrega = async (codigo: Codigo): Promise<boolean> => codigo === "pt" || !!(await inteiro(codigo));

/** Made-up drivers are a first name and a nickname: only the nickname has an entry. */
export function registraNomes(codigo: Codigo, { exato }: Dicionario): void {
  for (const { primeiro, apelido, ela } of ganchos.pilotosComApelido?.() ?? []) {
    const nome = `${primeiro} ${apelido}`;
    if (exato.has(nome)) continue;
    const doCarro = apelido.startsWith("do ") ? (codigo === "es" ? "del " : "") + apelido.slice(3) : undefined;
    const dito = exato.get(apelido) ?? doCarro;
    if (dito !== undefined) exato.set(nome, `${primeiro} ${ela ? dito.replace(/^el /, "la ") : dito}`);
  }
}

/** From here on every text is looked up there; null: the game speaks Portuguese. */
function aplica(pedido: Codigo, dicionario: Dicionario | null): void {
  const codigo = dicionario ? pedido : "pt";
  desliga();
  restaura();
  if (dicionario) registraNomes(codigo, dicionario);
  fala(codigo, dicionario);
  document.documentElement.lang = codigo === "pt" ? "pt-BR" : codigo;
  if (!dicionario) {
    refazTextos();
    return;
  }
  envolve();
  liga();
}

function envolve(): void {
  if (atual !== "pt") traduzTelas();
}

/** The last choice: of two that follow quickly the first may arrive later. */
let ultima: Codigo | null = null;

/** Changes the language of everything that is on the screen. False when it can't be had: the game then speaks Portuguese. */
async function trocar(codigo: string): Promise<boolean> {
  if (!ehCodigo(codigo)) return false;
  ultima = codigo;
  guarda(codigo);
  const dicionario = await inteiro(codigo);
  if (ultima !== codigo) return codigo === "pt" || !!dicionario;
  aplica(codigo, dicionario);
  try {
    ganchos.redesenhaTextos?.();
  } catch (e) {
    console.warn("idioma: a tela não foi refeita", e);
  }
  return codigo === "pt" || !!dicionario;
}

/** The language chosen before, as far as the title speaks it; awaited ahead of that. */
async function iniciar(): Promise<void> {
  const codigo = escolhido() ?? "pt";
  if (codigo === "pt") return;
  const dicionario = await busca(codigo, `${codigo}-titulo`);
  // It may come later than the whole, or than another choice.
  if (dicionario && atual === "pt" && escolhido() === codigo) aplica(codigo, dicionario);
}

/** The whole of it, awaited ahead of every other screen. */
async function completar(): Promise<void> {
  const codigo = escolhido() ?? "pt";
  if (codigo === "pt") return;
  const dicionario = await insiste(async () => {
    const veio = await inteiro(codigo);
    if (!veio) throw new Error(`idioma ${codigo}: não veio`);
    return veio;
  }).catch(() => null);
  if (escolhido() === codigo) aplica(codigo, dicionario);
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
  completar,
  envolve,
  _traduz: traduz,
};
