import { ehTubular } from "../../catalogue";
import { type Build, ganchos, porBuild, S } from "../../core";
import { chaveCabine } from "../cabin/cabin";
import { tipoTrocaVis } from "../driver/driver-action";
import type { TrajePiloto } from "../driver/driver-record";
import { chaveCapacete } from "../helmets/helmets";

declare module "../../core/records" {
  interface Build {
    corGaiola?: string;
    corFibra?: string;
    /** Where the nitrous bottle stands; "malas" keeps it out of sight. */
    garrafaPos?: string;
    /** Sticker of every place on the car's side. */
    adesivos?: Record<string, string>;
    /** A name stands on the door: the player's, or `nomeP` on the cars of others. */
    nomePorta?: boolean;
    nomeP?: string;
  }
}

/** A part is fitted: the field is neither empty nor "nao". */
export const tem = (peca: string | null | undefined): peca is string => !!peca && peca !== "nao";

export const ehPrep = (b: Build): boolean => b.visual === "prep";

/** Number that the car races with. */
export const numeroDo = (b: Build): number | " " => b.num ?? S?.piloto?.numero ?? 7;

/** Name to letter on the door; empty for none. */
export const nomeNaPorta = (b: Build): string => (b.nomePorta ? (b.nomeP ?? S?.piloto?.apelido ?? "") : "");

/** The bottle of a nitrous kit stands in the cabin. */
export const garrafaAVista = (b: Build): boolean => tem(b.nitro) && b.garrafaPos !== "malas";

/** Lists and records that change in place go into the keys as text. */
const texto = (v: unknown): string => (v ? JSON.stringify(v) : "0");

const chavePintura = (b: Build): string => b.paint + (b.acab ? "~" + b.acab : "");

const chaveGaiola = (b: Build): string =>
  tem(b.gaiola) ? `${b.gaiola}:${b.corGaiola ?? ""}${ehTubular(b) ? "t" : ""}` : "nao";

const chaveFibra = (b: Build): string => (b.fibra || "original") + (b.corFibra ? ":" + b.corFibra : "");

const chaveVidros = (b: Build): string => `${b.vidro ?? ""}${b.farol ?? ""}${b.banco === "concha" ? "C" : ""}`;

/** What of a build shows on its body, apart from the car and its driver. */
export const chaveDaLata = (id: string, b: Build): string =>
  [
    chavePintura(b),
    ehPrep(b) ? 1 : 0,
    numeroDo(b),
    chaveGaiola(b),
    chaveCabine(b),
    chaveFibra(b),
    texto(b.adesivos),
    nomeNaPorta(b),
    ehPrep(b) ? texto(b.plot) : "",
    ganchos.catDoSprite?.(id, b) ?? "",
    `${b.spoiler ?? ""}${b.saia ?? ""}${b.tomada ?? ""}`,
    garrafaAVista(b) ? "N2O" : "",
    chaveVidros(b),
  ].join("|");

/** What of a build shows on its wheels, apart from the car and its paint. */
export const chaveDasRodas = (b: Build): string =>
  [b.roda, b.rodaL, b.corRoda, b.pneu, b.pneuL, texto(b.medT), texto(b.medL), b.bead ? "bl" : ""].join("|");

const chaveTraje = (p: TrajePiloto, b: Build): string =>
  p.cap + p.cap2 + p.roupa + (p.semCap ? "" : chaveCapacete(p, b));

const chaveGestos = (id: string, b: Build, p: TrajePiloto): string =>
  tipoTrocaVis(id, b) + (tem(b.para) ? "P" : "") + (p.semCap ? "S" : "") + (p.vis ? "~" + p.vis.chave : "");

/** Everything that changes the body sprite of a car. */
export const chaveDoCorpo = porBuild<string, TrajePiloto | null>((id, b, p) =>
  [id, chaveDaLata(id, b), ...(p ? [chaveTraje(p, b), chaveGestos(id, b, p)] : [])].join("|"),
);
