import { type Build, deUmaVez, type Tune, fmt2 } from "../../core";
import type { PaginaEcu } from "../module/module-state";
import { diagnosticoDiesel } from "../../powertrain";
import { recursosModulo } from "../../sim";
import { faixaRpm, grau, piorLam, rpmTxt } from "./display-texts";
import { DUTY_LIMITE } from "./fuel-hardware";
import { faixaLam, type ResumoPuxada, simAula } from "../../save";
import { comCura, type CuraMistura, curaDaMisturaEmPartes } from "./mixture-cure";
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
  /** What puts a mixture right. */
  cura?: CuraMistura;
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

export const GERA_MAPA = "no Módulo, em MAPA BASE, aperte GERAR MAPA BASE";

/** What is wrong with a mixture, and what puts it right. */
function daMistura(s: ResumoPuxada, k: "pobre" | "rica" | "pobreLeve", txt: string, cura: CuraMistura): Problema {
  const { injecao } = s.E;
  const onde = ondeDaMistura(s);
  const pouco = k === "pobreLeve";
  const com = (acao: string, la: Onde = onde): Problema => ({ k, txt, acao, onde: la, cura });
  switch (cura.k) {
    case "base":
      return com(GERA_MAPA, { j: "modulo", pag: "assist" });
    case "bomba":
      return com("bomba maior no Cofre", oficina("bomba"));
    default:
      if (!cura.mais) return com(injecao ? "empobreça o mapa no Módulo" : "gicleur menor no Cofre");
      if (injecao) return com(pouco ? "enriqueça um pouco o mapa no Módulo" : "enriqueça o mapa no Módulo");
      return com(pouco ? "um gicleur maior no Cofre" : "gicleur maior no Cofre");
  }
}

/** Lean, or short of fuel: a part only where no setting ends it. */
function* faltaCombustivel(id: string, b: Build, t: Tune, s: ResumoPuxada): Generator<void, Problema | null> {
  const { E, bo, ln, duty } = s;
  if (!bo.length && !ln.length) return null;
  const cura = yield* curaDaMisturaEmPartes(id, b, t);
  const acerta = cura && cura.k !== "bomba" ? cura : null;
  if (bo.length) {
    const txt = `A bomba não dá conta a partir de ${rpmTxt(bo[0].rpm)} rpm`;
    // Too rich a mixture drains a pump that is strong enough.
    return acerta
      ? daMistura(s, "rica", txt, acerta)
      : { k: "bomba", txt, acao: "bomba maior no Cofre", onde: oficina("bomba") };
  }
  if (E.injecao && duty > DUTY_LIMITE && !(acerta && simAula(id, b, comCura(id, b, t, acerta)).duty <= DUTY_LIMITE))
    return bicosNoLimite(duty);
  const txt = `Mistura pobre de ${faixaRpm(ln)} (λ até ${fmt2(piorLam(ln))})`;
  return cura
    ? daMistura(s, "pobre", txt, cura)
    : {
        k: "pobre",
        txt,
        acao: E.injecao ? "enriqueça o mapa no Módulo" : "gicleur maior no Cofre",
        onde: ondeDaMistura(s),
      };
}

/** What keeps a pull from being clean: fuel first, then knock. */
function* graves(id: string, b: Build, t: Tune, s: ResumoPuxada): Generator<void, Problema[]> {
  const { E, kn } = s;
  const lista = [yield* faltaCombustivel(id, b, t, s)].filter((p) => p !== null);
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

/** A clean pull that still gives power away. What can't be had better is no fault. */
function* desajuste(id: string, b: Build, t: Tune, s: ResumoPuxada): Generator<void, Problema | null> {
  const { E, lamPk, duty } = s;
  const F = faixaLam(E);
  const noPico = `(λ ${fmt2(lamPk)} no pico)`;
  // An injector that is always open gives no more, whatever the map says.
  if (lamPk > F.hi && E.injecao && duty >= 1) return bicosNoLimite(duty);
  const cura = lamPk < F.lo || lamPk > F.hi ? yield* curaDaMisturaEmPartes(id, b, t) : null;
  if (cura)
    return lamPk < F.lo
      ? daMistura(s, "rica", `Mistura rica ${noPico}`, cura)
      : daMistura(s, "pobreLeve", `Mistura um pouco pobre ${noPico}`, cura);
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
function* faltaForca(id: string, b: Build, t: Tune, s: ResumoPuxada, alvo: number): Generator<void, Problema> {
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
  // There the module sets the boost: the screw moves what it goes past.
  const abre = E.turbo?.mec ? aberto < POLIA_MAX : aberto < PARAFUSO_MAX && !recursosModulo(E.ecu)?.boostGear;
  const aguenta =
    E.turbo && abre && (yield* janelaPontoEmPartes(id, b, { ...t, parafuso: aberto + 1 }, E.ecu !== "none"));
  if (E.turbo?.mec && aguenta)
    return { k: "pressao", txt, acao: "ponha uma polia menor no compressor (Cofre)", onde: oficina("turbo") };
  if (aguenta)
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
  const problemas = yield* graves(id, b, t, s);
  const ok = !alvo || (s.cv >= (alvo.cv ?? 0) && (!alvo.limpo || s.limpo));
  if (!problemas.length) {
    const p = yield* desajuste(id, b, t, s);
    if (p) problemas.push(p);
    else if (!ok) problemas.push(yield* faltaForca(id, b, t, s, alvo?.cv ?? 0));
  }
  return { s, problemas, ok };
}

export const diagnostico = (id: string, b: Build, t: Tune, alvo?: AlvoAula | null): Diagnostico =>
  deUmaVez(diagnosticoEmPartes(id, b, t, alvo));
