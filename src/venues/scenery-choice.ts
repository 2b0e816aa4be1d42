import { type CfgCenario, type Corrida, ganchos, linha, S } from "../core";
import { climaDoDia } from "../sim";
import { hCen } from "../shell";
import type { Cenario } from "./scenery-records";
import { CENARIOS } from "./venue-table";

/** Where each phase of the circuit is raced. */
export const CEN_FASE: Record<string, string> = {
  f1: "posto",
  f2: "avenida",
  f3: "pista",
  f4: "pista",
  f5: "pista",
  f6: "festival",
  f7: "brasileiro",
  f8: "lenda",
  f9: "interior",
  f10: "capital",
  f11: "promod",
  f12: "superfinal",
};

/** Phases raced at night. */
export const CEN_FASE_NOITE: Record<string, boolean> = { f4: true, f6: true, f8: true, f12: true };

/** Ids come from saves and other players. */
const cenario = (id: unknown): Cenario | null =>
  typeof id === "string" && Object.hasOwn(CENARIOS, id) ? CENARIOS[id] : null;

/** The first word found in a text names its venue. */
const PALAVRAS: readonly (readonly [palavra: string, id: string])[] = [
  ["posto", "posto"],
  ["avenida", "avenida"],
  ["industrial", "avenida"],
  ["galp", "avenida"],
  ["festival", "festival"],
  ["brasileiro", "brasileiro"],
  ["lenda", "lenda"],
];

/** The venue that a text names. */
export function idPorTexto(txt: unknown): string | null {
  const t = String(txt ?? "").toLowerCase();
  return PALAVRAS.find(([palavra]) => t.includes(palavra))?.[1] ?? null;
}

type Clima = { noite: boolean; chuva: boolean };
const climaDeHoje = (): Clima => (S ? climaDoDia(S.dia) : { noite: true, chuva: false });

/** Street races without a venue of their own are spread over the two streets by their title. */
function ruaPorTitulo(titulo = ""): string {
  const n = titulo.length * 31 + (titulo.charCodeAt(0) || 0);
  return hCen(n) < 0.5 ? "posto" : "avenida";
}

/** Venue and night that the ticket's kind of race asks for; what it leaves open is undefined. */
function porTipo(C: Corrida, nomeDaFase: string | undefined): { id?: string | null; noite?: boolean } {
  if (C.tipo === "circuito" && C.fase) {
    const noite = linha(CEN_FASE_NOITE, C.fase) || undefined;
    return { id: linha(CEN_FASE, C.fase) ?? idPorTexto(nomeDaFase), noite };
  }
  if (C.etapa) return { id: "brasileiro" };
  if (C.tipo === "evento" && C.ev === "final_valdir") return { id: "festival", noite: true };
  return {};
}

/** The backdrop of a race, chosen once from its ticket. */
export function cenarioDaCorrida(C: Corrida | null, clima: Clima = climaDeHoje()): CfgCenario {
  let id = C && cenario(C.cenario) ? C.cenario : null;
  let noite = typeof C?.noite === "boolean" ? C.noite : undefined;
  if (!id && C) {
    const fase = C.fase ? ganchos.FASES?.find((f) => f.id === C.fase) : undefined;
    const doTipo = porTipo(C, fase?.nome);
    noite ??= doTipo.noite;
    const rua = C.local === "rua";
    id = doTipo.id ?? idPorTexto(fase?.nome) ?? idPorTexto(C.titulo);
    const achado = cenario(id);
    if (!achado || !!achado.rua !== rua) id = null;
    id ??= rua ? ruaPorTitulo(C.titulo) : null;
  }
  id ??= "pista";
  noite ??= clima.noite;
  const periodo = noite ? "noite" : cenario(id)?.rua ? "anoitecer" : "dia";
  return { id, periodo, chuva: clima.chuva };
}

export interface OpcoesDoLocal {
  cenario?: string;
  periodo?: string;
  chuva?: boolean;
}

/** The backdrop of a place: "pista", or any other word for the street. */
export function cenarioPorLocal(local: string, o: OpcoesDoLocal = {}): CfgCenario {
  if (o.cenario && cenario(o.cenario)) return { id: o.cenario, periodo: o.periodo ?? "noite", chuva: !!o.chuva };
  if (local !== "pista") return { id: "avenida", periodo: "noite", chuva: false };
  const { noite, chuva } = climaDeHoje();
  return { id: "pista", periodo: noite ? "noite" : "dia", chuva };
}
