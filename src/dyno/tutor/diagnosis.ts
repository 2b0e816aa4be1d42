import { type Build, deUmaVez, type Tune, fmt2 } from "../../core";
import type { PaginaEcu } from "../module/module-state";
import { diagnosticoDiesel } from "../../powertrain";
import { recursosModulo } from "../../sim";
import { faixaRpm, grau, piorLam, rpmTxt } from "./display-texts";
import { DUTY_LIMITE } from "./fuel-hardware";
import { faixaLam, type ResumoPuxada, simAula } from "../../save";
import { buscaIgnEmPartes, buscaPontoCarbEmPartes, type Janela } from "./setup-searches";

/** Where something is put right: the workshop at a system of the car and one of its parts, a page of the engine module, or the shop. */
export type Onde =
  | { j: "oficina"; sel?: string; peca?: string; ajuste?: keyof Tune | "remendo" | "mecanico" }
  | { j: "modulo"; pag: PaginaEcu }
  | { j: "internet"; cat?: string };

export interface Problema {
  k: string;
  /** What is wrong, and what to do about it; the second begins with a small letter. */
  txt: string;
  acao: string;
  onde: Onde;
}

export interface AlvoAula {
  cv?: number;
  limpo?: boolean;
}

export interface Diagnostico {
  s: ResumoPuxada;
  problemas: Problema[];
  /** The target is met. */
  ok: boolean;
}

/** Where the spark fails it is the pressure that blows it out, above this boost, bar. */
const SOPRA = 1.1;
const PARAFUSO_MAX = 3;
const POLIA_MAX = 5;

const oficina = (sel: string): Onde => ({ j: "oficina", sel });

export const ondeDaMistura = ({ E }: Pick<ResumoPuxada, "E">): Onde =>
  E.injecao ? { j: "modulo", pag: "inj" } : oficina("alim");

export const ondeDoPonto = ({ E }: Pick<ResumoPuxada, "E">): Onde =>
  E.ecu !== "none" ? { j: "modulo", pag: "ign" } : oficina("ign");

/** The timing settings that serve: moves of a module's map, or degrees of the distributor. */
export const janelaPontoEmPartes = (id: string, b: Build, t: Tune, ecu: boolean): Generator<void, Janela | null> =>
  ecu ? buscaIgnEmPartes(id, b, t) : buscaPontoCarbEmPartes(id, b, t);

const bicosNoLimite = (duty: number): Problema => ({
  k: "bicos",
  txt: `Bicos no limite (duty ${Math.round(duty * 100)}%) e mistura pobre em cima`,
  acao: "bicos maiores no Cofre",
  onde: oficina("bicos"),
});

/** What keeps a pull from being clean: fuel first, then knock. */
function graves(s: ResumoPuxada): Problema[] {
  const { E, bo, ln, kn, duty } = s;
  const lista: Problema[] = [];
  if (bo.length)
    lista.push({
      k: "bomba",
      txt: `A bomba não dá conta a partir de ${rpmTxt(bo[0].rpm)} rpm`,
      acao: "bomba maior no Cofre",
      onde: oficina("bomba"),
    });
  else if (E.injecao && duty > DUTY_LIMITE && ln.length) lista.push(bicosNoLimite(duty));
  else if (ln.length)
    lista.push({
      k: "pobre",
      txt: `Mistura pobre de ${faixaRpm(ln)} (λ até ${fmt2(piorLam(ln))})`,
      acao: E.injecao ? "enriqueça o mapa no Módulo" : "gicleur maior no Cofre",
      onde: ondeDaMistura(s),
    });
  if (kn.length) {
    const tira = E.ecu !== "none" ? "tire avanço no mapa de ignição (Módulo)" : "tire ponto no Cofre (Ignição)";
    lista.push({
      k: "detona",
      txt: `Detonação de ${faixaRpm(kn)}`,
      acao: tira + (E.turbo ? " ou baixe a pressão" : ""),
      onde: ondeDoPonto(s),
    });
  }
  return lista;
}

/** A clean pull that still gives power away. */
function* desajuste(id: string, b: Build, t: Tune, s: ResumoPuxada): Generator<void, Problema | null> {
  const { E, lamPk, duty } = s;
  const F = faixaLam(E);
  const noPico = `(λ ${fmt2(lamPk)} no pico)`;
  if (lamPk < F.lo)
    return {
      k: "rica",
      txt: `Mistura rica ${noPico}`,
      acao: E.injecao ? "empobreça o mapa no Módulo" : "gicleur menor no Cofre",
      onde: ondeDaMistura(s),
    };
  // An injector that is always open gives no more, whatever the map says.
  if (lamPk > F.hi && E.injecao && duty >= 1) return bicosNoLimite(duty);
  if (lamPk > F.hi)
    return {
      k: "pobreLeve",
      txt: `Mistura um pouco pobre ${noPico}`,
      acao: E.injecao ? "enriqueça um pouco o mapa no Módulo" : "um gicleur maior no Cofre",
      onde: ondeDaMistura(s),
    };
  const ecu = E.ecu !== "none";
  const j = yield* janelaPontoEmPartes(id, b, t, ecu);
  const atual = ecu ? 0 : t.ponto;
  if (j && atual < j.lo)
    return {
      k: "atrasado",
      txt: `Ponto atrasado (${grau(s.advPk)} no pico)`,
      acao: ecu ? "mais avanço no mapa de ignição (Módulo)" : "adiante o ponto no Cofre (Ignição)",
      onde: ondeDoPonto(s),
    };
  if (j && atual > j.hi)
    return {
      k: "adiantado",
      txt: `Ponto passou do melhor (${grau(s.advPk)} no pico)`,
      acao: ecu ? "tire um pouco de avanço no Módulo" : "atrase um pouco o ponto no Cofre",
      onde: ondeDoPonto(s),
    };
  return null;
}

/** What a setup without a fault lacks to its target. */
function faltaForca(s: ResumoPuxada, t: Tune, alvo: number): Problema {
  const { E, mf, cv } = s;
  const quanto = `${Math.round(cv)} de ${alvo} cv`;
  if (mf.some(({ boost }) => boost > SOPRA) && !(E.coils && E.amp))
    return {
      k: "falha",
      txt: `Faísca falhando com pressão (${quanto})`,
      acao: E.coils
        ? "o amplificador de centelha Faísca Pro no Cofre (Ignição)"
        : "bobinas individuais no Cofre (Ignição)",
      onde: oficina(E.coils ? "ampIgn" : "ign"),
    };
  const txt = `Limpo, mas ${quanto}`;
  const aberto = t.parafuso || 0;
  if (E.turbo?.mec && aberto < POLIA_MAX)
    return { k: "pressao", txt, acao: "ponha uma polia menor no compressor (Cofre)", onde: oficina("turbo") };
  // There the module sets the boost: the screw moves what it goes past.
  if (E.turbo && !E.turbo.mec && aberto < PARAFUSO_MAX && !recursosModulo(E.ecu)?.boostGear)
    return { k: "pressao", txt, acao: "suba a pressão no parafuso da wastegate (Cofre)", onde: oficina("wg") };
  return { k: "pecas", txt, acao: "faltam peças: veja o que comprar na Internet", onde: { j: "internet" } };
}

/** What is wrong with a setup, the first thing to mend first, and whether it reaches the target. */
export function* diagnosticoEmPartes(
  id: string,
  b: Build,
  t: Tune,
  alvo?: AlvoAula | null,
): Generator<void, Diagnostico> {
  const s = simAula(id, b, t);
  const doDiesel = diagnosticoDiesel(id, b, t, alvo, s);
  if (doDiesel) return doDiesel as Diagnostico;
  const problemas = graves(s);
  const ok = !alvo || (s.cv >= (alvo.cv ?? 0) && (!alvo.limpo || s.limpo));
  if (!problemas.length) {
    const p = yield* desajuste(id, b, t, s);
    if (p) problemas.push(p);
    else if (!ok) problemas.push(faltaForca(s, t, alvo?.cv ?? 0));
  }
  return { s, problemas, ok };
}

export const diagnostico = (id: string, b: Build, t: Tune, alvo?: AlvoAula | null): Diagnostico =>
  deUmaVez(diagnosticoEmPartes(id, b, t, alvo));
