import { el, Plataforma } from "../../platform";
import { RQ_CONFIG } from "../../core";
import { toast } from "../../shell";

/** What the network is asked for: a break that the player gets something for. */
export interface PedidoDeAnuncio {
  tipo: "recompensa";
  /** Placement, for the network's reports. */
  nome: string;
  /** An ad is there; `mostra` starts it. */
  aoOferecer(mostra: () => void): void;
  aoVer(): void;
  aoFechar(): void;
  /** Comes last, with or without an ad. */
  aoTerminar(): void;
}

/** Both entry points queue their calls until the network's script takes them over. */
export interface AnunciosDaPagina {
  fila: unknown[];
  pede(pedido: PedidoDeAnuncio): void;
  configura(o: { preparar: boolean; som: boolean }): void;
}

declare global {
  interface Window {
    rqAnuncios?: AnunciosDaPagina;
  }
}

const MARCA = "rq-anuncios";

/** The network's script is the only foreign one that the page ever loads, and only over a safe connection. */
function enderecoDoScript(): string | null {
  const { anuncioWeb, anuncios } = RQ_CONFIG;
  const endereco = anuncios?.scriptWeb ?? "";
  return anuncioWeb && /^https:\/\//i.test(endereco) ? endereco : null;
}

export const temAnuncioWeb = (): boolean => !!enderecoDoScript() && !Plataforma.nativo && !Plataforma.desktop;

let pronto = false;

function poeEntradas(): AnunciosDaPagina {
  const fila: unknown[] = [];
  window.rqAnuncios ??= { fila, pede: (p) => fila.push(p), configura: (o) => fila.push(o) };
  return window.rqAnuncios;
}

/** Gets the web ad service ready, once; true when it is. */
export function h5Iniciar(): boolean {
  const src = enderecoDoScript();
  if (pronto || !src || !temAnuncioWeb()) return pronto;
  const entradas = poeEntradas();
  if (!document.getElementById(MARCA)) {
    const teste = RQ_CONFIG.anuncios?.h5Teste && { "data-teste": "on" };
    document.head.append(el("script", { id: MARCA, src, async: true, "data-cliente": RQ_CONFIG.anuncioWeb, ...teste }));
  }
  try {
    entradas.configura({ preparar: true, som: true });
  } catch {
    // The network asks again by itself.
  }
  pronto = true;
  return pronto;
}

const NOME_MAX = 40;

export const nomeDoLugar = (motivo: string): string =>
  (motivo || "recompensa").replace(/[^A-Za-z0-9_-]/g, "_").slice(0, NOME_MAX);

/** Shows one ad of the web service; true when it was watched to the end. */
export const anuncioH5 = (motivo: string): Promise<boolean> =>
  new Promise((resolve) => {
    let mostrou = false;
    let viu = false;
    window.rqAnuncios?.pede({
      tipo: "recompensa",
      nome: nomeDoLugar(motivo),
      aoOferecer: (mostra) => {
        mostrou = true;
        mostra();
      },
      aoVer: () => {
        viu = true;
      },
      aoFechar: () => {},
      aoTerminar: () => {
        if (!mostrou) toast("Sem anúncio disponível agora. Tente daqui a pouco.", "al");
        resolve(viu);
      },
    });
  });
