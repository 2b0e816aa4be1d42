import { categoriaDe } from "../../rules";
import { CARS, part } from "../../catalogue";
import { type Build, ganchos, S, brl } from "../../core";
import { desalinha, type Emp, empDe, EMPINA, empinadaMaxCm, type PrevisaoET, type Sim } from "../../sim";

declare module "../records" {
  interface Estatisticas {
    /** Front suspensions broken by a wheelie. */
    suspQuebradas?: number;
  }
}

/** Marks in the car's condition record: front suspension 1 bent, 2 broken; rear bumper 1 scraped. */
const SUSP = "danoSusp";
const PARA_CHOQUE = "danoPC";

/** Prepares the player's car right after `carSim`, with the bend that an earlier run left. */
export function iniciaEmpinada(s: Sim | null | undefined, id: string): Emp | null {
  if (!EMPINA.ligado || !s) return null;
  const emp = empDe(s);
  if (danoEmpinada(id).susp === 1) {
    emp.rol = EMPINA.desalinhado.rol;
    emp.arrasto = emp.rol * s.mass * 9.81;
    desalinha(s);
  }
  return emp;
}

export function danoEmpinada(id: string): { susp: 0 | 1 | 2; paraChoque: boolean } {
  const cond = S?.cond?.[id];
  const susp = cond?.[SUSP];
  return { susp: susp === 1 || susp === 2 ? susp : 0, paraChoque: cond?.[PARA_CHOQUE] === 1 };
}

/** Books the damage of a run into the save, each event once, and returns the texts to show. */
export function empinadaFimPassada(id: string, s: Sim): string[] {
  const emp = s.emp;
  if (!s.jogador || !emp) return [];
  const textos: string[] = [];
  const cond = (S.cond[id] ??= {});
  if (emp.quebrou) {
    if (!emp.contouQ) {
      emp.contouQ = true;
      cond[SUSP] = 2;
      if (S.stats) S.stats.suspQuebradas = (S.stats.suspQuebradas ?? 0) + 1;
      textos.push(
        "Empinou, caiu e quebrou a suspensão dianteira: o carro não corre até consertar (Revisão na Oficina).",
      );
    }
  } else if (emp.empenou && !emp.contouE) {
    emp.contouE = true;
    if (cond[SUSP] !== 2) cond[SUSP] = 1;
    textos.push(
      `A queda empenou a suspensão dianteira: o carro anda desalinhado até consertar (${brl(EMPINA.dano.empenada)} na Revisão).`,
    );
  }
  if (emp.raspou && !emp.contouR) {
    emp.contouR = true;
    cond[PARA_CHOQUE] = 1;
    textos.push(`O para-choque traseiro raspou no asfalto: funilaria de ${brl(EMPINA.dano.paraChoque)} na Revisão.`);
  }
  return textos;
}

export function custoDanoEmpinada(id: string): number {
  const { susp, paraChoque } = danoEmpinada(id);
  const { empenada, maoDeObra, minimo, paraChoque: funilaria } = EMPINA.dano;
  const peca = part("suspF", S?.builds?.[id]?.suspF ?? "serie")?.preco ?? 0;
  const conserto = susp === 2 ? Math.max(minimo, peca + maoDeObra) : susp === 1 ? empenada : 0;
  return conserto + (paraChoque ? funilaria : 0);
}

/** The car service mended the suspension and the bumper. */
export function consertaEmpinada(id: string): void {
  const cond = S?.cond?.[id];
  if (!cond) return;
  delete cond[SUSP];
  delete cond[PARA_CHOQUE];
}

/** Why the car may not race, or null. */
export const motivoEmpinada = (id: string): string | null =>
  EMPINA.ligado && danoEmpinada(id).susp === 2 ? "Suspensão dianteira quebrada: faça a Revisão na Oficina." : null;

export function fraseEmpinada(s: Sim): string {
  const desclassificado = ganchos.oa?.("Desclassificado", "Desclassificada") ?? "Desclassificado";
  return `${desclassificado} na vistoria: a frente subiu ${Math.round(empinadaMaxCm(s))} cm sem wheelie bar (o limite é ${EMPINA.limite} cm).`;
}

export const fraseQuebrou = (): string => "Empinou sem wheelie bar, caiu e quebrou a suspensão dianteira.";

export const textoPrevisaoEmpinada = (p: Pick<PrevisaoET, "empFora" | "empCm"> | null | undefined): string | null =>
  p?.empFora ? `sem tempo: empina além do limite (${Math.round(p.empCm)} cm)` : null;

/** The class that the car would have without a wheelie bar forbids one. */
export function motivoSemBarra(id: string, b: Build): boolean {
  try {
    const cod = categoriaDe(id, { ...b, barra: "nao" })?.cod;
    return !!cod && (cod === "TST" || (cod.startsWith("TT") && CARS[id].pos !== "traseira"));
  } catch {
    return false;
  }
}
