import { type Build, milhar, type Tune } from "../core";
import { mapaDesatualizado, motivoPneu, type ResumoPuxada, simAula } from "../save";
import { avisosReserv, engineSpec, giroMaxBlower, odBlower } from "../sim";
import { correiaNoLimite } from "./belt/belt-panels";
import { avisosDaAgua } from "./cooling/cooling-warnings";
import { escapeQuente, leituraDiesel } from "./diesel/diesel-readout";
import { picoDeTorque } from "./gearbox/gearbox-capacity";
import { avisoCambioLobby } from "./gearbox/gearbox-warnings";
import { problemasDoNitrometano } from "./nitrous/nitromethane-panel";
import { avisosNitro } from "./nitrous/run-bottle";
import { problemasDoNitro } from "./nitrous/simulated-gain";

/** Something that may break the car as it stands, as the card before a race says it. */
export interface Perigo {
  k:
    | "mapa"
    | "reserv"
    | "puxada"
    | "torque"
    | "rotores"
    | "correia"
    | "escape"
    | "bicos"
    | "nitro"
    | "caixa"
    | "agua"
    | "garrafa"
    | "pneu";
  txt: string;
}

/** Injectors this busy have nothing left to give. */
const DUTY_CHEIO = 0.9;

export const bicosCheios = (duty: number): string | null =>
  duty > DUTY_CHEIO ? `Bicos no limite: duty de ${Math.round(duty * 100)}%. Bicos maiores ou menos pressão.` : null;

/**
 * The part that feeds less than the engine burns: no setting makes up for it. Injectors come first: what a pump has to
 * give shows behind those that let it through.
 */
export const pecaCurta = ({ bo, ln, duty }: Pick<ResumoPuxada, "bo" | "ln" | "duty">): "bomba" | "bicos" | null =>
  ln.length && bicosCheios(duty) ? "bicos" : bo.length ? "bomba" : null;

/** What a pull of today shows. */
function naPuxada(id: string, b: Build, t: Tune): string | null {
  const { ln, bo, kn } = simAula(id, b, t);
  const pobre = ln.length > 0 || bo.length > 0;
  if (!pobre && !kn.length) return null;
  return `O dinamômetro mostra ${pobre ? "mistura pobre" : "detonação"} com o acerto de agora: o motor pode quebrar. Puxe no dinamômetro e acerte antes de correr.`;
}

function torqueDemais(id: string, b: Build, t: Tune): string | null {
  const { forca, M } = engineSpec(id, b);
  const nm = picoDeTorque(id, b, t);
  if (!forca || nm <= forca) return null;
  return `Torque demais: ${nm} Nm no pico, e o ${M.nome} aguenta ≈ ${Math.round(forca)} Nm com esses internos. Cada passada castiga biela e pistão e o motor pode quebrar. Pistões e bielas forjados ou menos pressão resolvem.`;
}

function rotoresDemais(id: string, b: Build, t: Tune): string | null {
  const T = engineSpec(id, b).turbo;
  if (!T?.desloc || !T.rotMax) return null;
  const giro = Math.round(giroMaxBlower(T, odBlower(t, T)));
  return t.limiter > giro
    ? `O corte de giro (${milhar(t.limiter)} rpm) passa do que os rotores do blower aguentam com essas polias (${milhar(giro)} rpm). Baixe o corte ou ponha polias com menos overdrive.`
    : null;
}

function doNitro(id: string, b: Build, t: Tune): string[] {
  const e = engineSpec(id, b);
  const problemas = [
    ...problemasDoNitro(id, b, t, e),
    ...(e.fuel.nm ? problemasDoNitrometano(b, t, e, simAula(id, b, t).pts).filter(([, nivel]) => nivel === "pe") : []),
  ];
  return problemas.map(([, , txt]) => txt);
}

/**
 * What may break a car because of its parts and how they are set. No screen calls a setup fine before it has asked this
 * list; a customer's car has no more than this.
 */
export function perigosDoAcerto(id: string, b: Build, t: Tune): Perigo[] {
  if (b.falta?.includes("motor")) return [];
  const diesel = leituraDiesel(id, b, t);
  const lista: (readonly [Perigo["k"], string | null])[] = [
    mapaDesatualizado(id, b, t)
      ? ["mapa", "Mapa de injeção desatualizado: as peças mudaram. Pode quebrar."]
      : ["puxada", b.falta?.length ? null : naPuxada(id, b, t)],
    ["torque", torqueDemais(id, b, t)],
    ["rotores", rotoresDemais(id, b, t)],
    ["escape", diesel && escapeQuente(diesel, !!engineSpec(id, b).turbo)],
    ["bicos", bicosCheios(simAula(id, b, t).duty)],
    ...doNitro(id, b, t).map((txt) => ["nitro", txt] as const),
    ["correia", correiaNoLimite(id, b, t)],
  ];
  return lista.flatMap(([k, txt]) => (txt ? [{ k, txt }] : []));
}

/** The same for the player's car, with what its wear adds. */
export function perigosDoCarro(id: string, b: Build, t: Tune): Perigo[] {
  const graves = (k: Perigo["k"], avisos: readonly (readonly [tom: string, txt: string])[]): Perigo[] =>
    avisos.flatMap(([tom, txt]) => (tom === "pe" ? [{ k, txt }] : []));
  if (b.falta?.includes("motor")) return [];
  const cambio = avisoCambioLobby(id, b, t);
  const pneu = motivoPneu(id);
  return [
    ...perigosDoAcerto(id, b, t),
    ...avisosReserv(id, b, t).map(([, txt]) => ({ k: "reserv" as const, txt })),
    ...graves("caixa", cambio ? [cambio] : []),
    ...graves("agua", avisosDaAgua(id, b)),
    ...graves("garrafa", avisosNitro(id, b, t)),
    ...(pneu ? [{ k: "pneu" as const, txt: pneu }] : []),
  ];
}

/** What parts can put an end to, by name. The other dangers are a matter of care. */
const NOME_DO_PERIGO: Partial<Readonly<Record<Perigo["k"], string>>> = {
  reserv: "falta de combustível na largada",
  puxada: "mistura pobre ou detonação",
  torque: "torque demais para os internos",
  rotores: "giro demais para os rotores",
  correia: "giro demais para a correia",
  escape: "escape quente demais",
  bicos: "bicos no limite",
  nitro: "nitro demais para o motor",
  caixa: "torque demais para o câmbio",
};

/**
 * Names of the dangers that other parts take away. None when they bring another one: an engine that starves spares its
 * gearbox, and nobody would buy it for that.
 */
export function perigosQueSaem(antes: readonly Perigo[], depois: readonly Perigo[]): string[] {
  const quantos = (lista: readonly Perigo[], qual: Perigo["k"]): number => lista.filter(({ k }) => k === qual).length;
  if (depois.some(({ k }) => NOME_DO_PERIGO[k] && quantos(depois, k) > quantos(antes, k))) return [];
  const saem = antes.filter(({ k }) => !depois.some((p) => p.k === k)).map(({ k }) => NOME_DO_PERIGO[k]);
  return [...new Set(saem)].filter((nome) => !!nome) as string[];
}
