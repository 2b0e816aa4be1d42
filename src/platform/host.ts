import { hospedeiroCelular } from "./host-phone";
import { hospedeiroDesktop } from "./host-desktop";
import { hospedeiroNavegador } from "./host-browser";
import type { InfoDoComputador } from "./desktop-bridge";
import type { PonteCelular } from "./phone-bridge";

export type Sistema = "android" | "ios" | "desktop" | "web";

/** The desktop options; each answers null or false where the shell lacks the operation or fails. */
export interface OpcoesDoComputador {
  /** The operating system's name. */
  sistema: string;
  info(): Promise<InfoDoComputador | null>;
  /** Takes effect at the next start. */
  definirGpu(liga: boolean): Promise<boolean>;
  definirDiscord(liga: boolean): Promise<boolean>;
  reiniciar(): void;
  abrirPasta(): void;
}

export type Impacto = "leve" | "medio" | "forte";

/**
 * What runs the game: the phone app, the desktop shell or a plain browser, each in a file of its own. The operations
 * that answer a flag say whether the host took the call; when not, the page does what it can.
 */
export interface Hospedeiro {
  readonly so: Sistema;
  /** Where the progress is stored, for sentences. */
  readonly ondeSalva: string;
  readonly pc: OpcoesDoComputador | null;
  /** The phone's storage that survives a cleared web view. */
  preferencias(): PonteCelular["preferencias"];
  /** Back button, pause and return of the app. */
  app(): PonteCelular["app"];
  escondeBarras(): Promise<void>;
  travaDeitada(): Promise<void>;
  /** The phone's own splash screen. */
  escondeAbertura(): Promise<void>;
  impacto(forca: Impacto): Promise<boolean>;
  telaAcesa(liga: boolean): Promise<boolean>;
  abre(endereco: string): Promise<boolean>;
}

export function hospedeiroDaPagina(): Hospedeiro {
  const pagina = typeof window === "undefined" ? undefined : window;
  const celular = pagina?.rqCelular;
  if (celular && ehNativo(celular)) return hospedeiroCelular(celular);
  if (pagina?.rqDesktop) return hospedeiroDesktop(pagina.rqDesktop);
  return hospedeiroNavegador();
}

/** False when the same page runs in a plain browser, or the app fails to tell. */
export function ehNativo(celular: PonteCelular): boolean {
  try {
    return celular.nativo();
  } catch {
    return false;
  }
}
