import type { Save } from "../../core";
import { ehRegistro, type Registro } from "../../core/kinds";
import { confereSelo, sela, seloConfere } from "../../platform";

/** Logs and the record's ghost: bulky, and of use on this device alone. */
const SO_LOCAL = ["dinoLog", "puxadaInfo", "puxHist", "fantasma"] as const;

/** Says nothing about the game itself. */
const DO_CARIMBO = ["salvoEm", "seloEm", "selo", "seloV", "relogioMax"] as const;

export function leRegistro(texto: string | null | undefined): Registro | null {
  try {
    const v: unknown = JSON.parse(texto ?? "");
    return ehRegistro(v) ? v : null;
  } catch {
    return null;
  }
}

const registro = (v: unknown): Registro => (ehRegistro(v) ? v : {});
const lista = (v: unknown): unknown[] => (Array.isArray(v) ? v : []);

/** A season's driver without the car's build and tune. */
function pilotoLeve(p: Registro): Registro {
  const { nome, char, car, et, cons, reacao, b } = p;
  const leve: Registro = { nome, char: char ?? null, car, et, cons, reacao };
  for (const campo of ["paint", "roda"]) {
    const v = registro(b)[campo];
    if (v !== undefined) leve[campo] = v;
  }
  return leve;
}

/** Every class of a national season, its drivers told by `pilotos`. */
function temporadas(de: Registro, pilotos: (lista: Registro[], cat: string) => Registro[]): Registro {
  const r: Registro = {};
  for (const [cat, t] of Object.entries(de))
    if (ehRegistro(t))
      r[cat] = {
        ...t,
        pontos: registro(t["pontos"]),
        historico: lista(t["historico"]),
        pilotos: pilotos(lista(t["pilotos"]).filter(ehRegistro), cat),
      };
  return r;
}

/** A stored game as it travels: without what only this device needs. What is no game travels as it is. */
export function textoDaNuvem(texto: string): string {
  const s = leRegistro(texto);
  if (!s || !s["piloto"] || !s["builds"]) return texto;
  const { temporada } = s;
  const leve: Registro = {};
  for (const [campo, v] of Object.entries(s))
    if (!["temporada", "temporadaRes", "leve", ...SO_LOCAL].includes(campo)) leve[campo] = campo === "puxada" ? {} : v;
  if (ehRegistro(temporada) && Object.keys(temporada).length)
    leve["temporadaRes"] = temporadas(temporada, (pilotos) => pilotos.map(pilotoLeve));
  leve["leve"] = 1;
  // A missing or false seal stays as it was: the copy is as suspicious as the game.
  if (seloConfere(s as unknown as Save)) sela(leve as unknown as Save);
  return JSON.stringify(leve);
}

/** The driver keeps the car that this device built for him. */
function pilotoDaqui(daNuvem: Registro, daqui: Registro | undefined): Registro {
  const eEle = daqui && daqui["nome"] === daNuvem["nome"] && daqui["car"] === daNuvem["car"];
  if (!eEle || !daqui["b"] || !daqui["t"]) return { ...daNuvem };
  const { char, et, cons, reacao } = daNuvem;
  return { ...daqui, char, et, cons, reacao };
}

/** A game from the cloud as it is stored here: with what this device knows of the same game. */
export function juntaLocal(daNuvem: string, daqui: string | null): string {
  const s = leRegistro(daNuvem);
  if (!s?.["leve"]) return daNuvem;
  const selado = !!s["selo"];
  confereSelo(s as unknown as Save);
  const outro = leRegistro(daqui);
  const local = outro?.["criado"] && outro["criado"] === s["criado"] ? outro : {};
  for (const campo of SO_LOCAL) {
    if (ehRegistro(local[campo]) || Array.isArray(local[campo])) s[campo] = local[campo];
    else delete s[campo];
  }
  s["puxada"] = registro(local["puxada"]);
  const { temporadaRes } = s;
  if (ehRegistro(temporadaRes))
    s["temporada"] = temporadas(temporadaRes, (pilotos, cat) => {
      const daquiMesmo = lista(registro(registro(local["temporada"])[cat])["pilotos"]);
      return pilotos.map((p, i) => pilotoDaqui(p, ehRegistro(daquiMesmo[i]) ? daquiMesmo[i] : undefined));
    });
  delete s["temporadaRes"];
  delete s["leve"];
  if (selado) sela(s as unknown as Save);
  return JSON.stringify(s);
}

/** What a game says, whenever it was stored: two texts with equal content are the same game at the same moment. */
export function conteudo(texto: string | null): string {
  const s = leRegistro(texto);
  if (!s) return texto ?? "";
  for (const campo of DO_CARIMBO) delete s[campo];
  return JSON.stringify(s);
}

/** When the player's device stored it; 0 unknown. */
export const salvoEm = (s: Registro | null): number => Number(s?.["salvoEm"]) || 0;

/** Creation time: tells a game from every other one in the same profile. */
export const criadoEm = (s: Registro | null): number => Number(s?.["criado"]) || 0;
