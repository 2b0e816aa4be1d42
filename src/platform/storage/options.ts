import type { Opcoes } from "../../core";
import { ehRegistro } from "../../core/kinds";
import { store } from "./store";
import { type AcaoTecla, conferidas, TECLAS_PADRAO } from "./keys";

declare module "../../core/records" {
  interface Opcoes {
    /** All sound: 1 on, 0 off. */
    som: number;
    vol: number;
    volMotor: number;
    volUi: number;
    volMusica: number;
    /** "auto" lets the music follow the place. */
    radio: string;
    /** "auto" shifts at the shift light and brakes after the finish. */
    cambio: "manual" | "auto";
    /** Letters a second of the dialogues; from 999 on a line shows at once. */
    texto: number;
    /** Scale of the interface's letters: 1, 1.15 or 1.3. */
    letra: number;
    unidade: "kmh" | "mph";
    fumaca: number;
    /** Camera shake; 0 also silences the device's vibration. */
    tremor: number;
    dicas: number;
    hudModo: "simples" | "completo";
    /** Touch controls in the race. */
    toque: "auto" | "sim" | "nao";
    publicarRanking: number;
    chat: number;
    /** "barra": the finger's height is the throttle opening. */
    acelToque: "barra" | "botao";
    tamToque: "p" | "m" | "g";
    ctlToque: "pedais" | "botoes";
    teclas: Record<AcaoTecla, string>;
    /** The one-time reset of `hudModo` is done. */
    v5?: boolean;
    /** The workshop lists only the parts that fit; absent counts as on. */
    soServem?: boolean;
  }
}

export const OPC_PADRAO: Opcoes = {
  som: 1,
  vol: 60,
  volMotor: 80,
  volUi: 50,
  volMusica: 30,
  radio: "auto",
  cambio: "manual",
  texto: 40,
  letra: 1,
  unidade: "kmh",
  fumaca: 1,
  tremor: 1,
  dicas: 1,
  hudModo: "simples",
  toque: "auto",
  publicarRanking: 1,
  chat: 1,
  acelToque: "barra",
  tamToque: "m",
  ctlToque: "pedais",
  teclas: TECLAS_PADRAO,
};

export let OPC: Opcoes = { ...OPC_PADRAO, teclas: { ...OPC_PADRAO.teclas } };

/** Nothing was stored when the game started. */
let semGuardadas = false;

export const salvarOpc = (): boolean => store.set("opcoes", OPC);

export function carregarOpc(): void {
  const lidas = store.get<unknown>("opcoes", null);
  const guardadas: Partial<Opcoes> = ehRegistro(lidas) ? lidas : {};
  semGuardadas = lidas === null;
  OPC = { ...OPC_PADRAO, ...guardadas };
  if (!OPC.v5) {
    OPC.hudModo = "simples";
    OPC.v5 = true;
  }
  OPC.teclas = conferidas({ ...OPC_PADRAO.teclas, ...guardadas.teclas });
}

/**
 * The phone may bring lost keys back only after the options were read. Without this second look the first change of
 * an option would write the defaults over the restored record.
 */
export function relerOpcRestauradas(): void {
  if (!semGuardadas) return;
  carregarOpc();
  aplicarLetra();
}

const LETRAS = [1, 1.15, 1.3];

export function aplicarLetra(escala?: number): void {
  if (escala !== undefined) OPC.letra = escala;
  const letra = LETRAS.includes(OPC.letra) ? OPC.letra : 1;
  const raiz = globalThis.document?.documentElement;
  if (!raiz) return;
  raiz.style.setProperty("--letra", String(letra));
  raiz.dataset["letra"] = letra > 1 ? "grande" : "";
}
