import { type Build, S, type Tune } from "../../core";
import { buscaGicleurEmPartes, capBicosCv, jaOuDepois, mostraResposta } from "../../dyno";
import { perigosDoAcerto } from "../../powertrain";
import { passadaNaPista, valeTempo } from "../../rules";
import { buildOf, chaveDoDia, lembraEmPartes, tuneOf, type Unidade } from "../../save";
import { climaDoDia, copia, engineSpec } from "../../sim";
import { planoInstalar } from "../../workshop";
import { zeDaNumero } from "../bench/service-steps";
import { tempoAgora } from "./begun-plan";
import { daPeca, naoAtrasa } from "./car-step";
import { arrisca, fazBem, type Montagem, montado, type Peca } from "./fitted-car";
import { gicleurDaCaixa, trocaGicleur } from "./exact-setting";
import type { Lugar } from "./quicker-car";
import { type Entrada, irMexer } from "./ways";

/** What a build has of what feeds the engine: more of it makes no car quicker by itself. */
const ALIMENTAM: Readonly<Record<string, (id: Unidade, b: Build) => number>> = {
  bomba: (id, b) => engineSpec(id, b).bombaCap,
  bicos: (id, b) => capBicosCv(engineSpec(id, b)),
};

const alimentam = ({ cat }: Peca): boolean => Object.hasOwn(ALIMENTAM, cat);

/** What feeds the engine gives more than the part on the car: its price doesn't tell. Any other part does. */
export function alimentaMais(id: Unidade, m: Montagem, p: Peca): boolean {
  const quanto = ALIMENTAM[p.cat];
  return !alimentam(p) || quanto(id, montado(id, m, p).b) > quanto(id, m.b);
}

/** A new pump, or new injectors, that give more than those on the car, and cost it nothing there, lie in the garage. */
export function novaGuardada(lugar?: Lugar): Peca | undefined {
  const id = S.cur;
  const m = { b: buildOf(id), t: tuneOf(id) };
  return S.estoque.find((p) => {
    if (p.cond !== 100 || !alimentam(p)) return false;
    const plano = planoInstalar(id, p.cat, p.id, m.b);
    if (plano.erro || plano.compras.length || plano.extras.length) return false;
    // A mechanical pump takes the surge tank off the car, which then asks for the electric one again.
    if (plano.efeitos.some(({ sai }) => sai)) return false;
    // Injectors far too large for the engine are a loss, as the shop says.
    return alimentaMais(id, m, p) && fazBem(p) && (!lugar || naoAtrasa(p, lugar));
  });
}

/** The jet of the player's box that the mixture asks for; null when the one on the car will do, or no other does. */
function* gicleurMelhor(id: string, b: Build, t: Tune): Generator<void, number | null> {
  const { injecao, diesel } = engineSpec(id, b);
  if (injecao || diesel || b.falta?.includes("motor")) return null;
  const busca = yield* buscaGicleurEmPartes(id, b, t);
  const serve = [busca.melhor, ...busca.bons.map(({ g }) => g)].includes(t.gic);
  const novo = serve ? null : gicleurDaCaixa(busca);
  if (!novo || arrisca({ b, t: { ...t, gic: novo } })) return null;
  // On a wet road more power only spins the wheels, and what is in danger doesn't get less fuel.
  if (novo < t.gic && (climaDoDia(S.dia).chuva || perigosDoAcerto(id, b, t).length)) return null;
  // Less fuel may make it knock, also with the nitrous alone; more of it protects the engine, and costs a little.
  const [hoje, com] = [yield* passadaNaPista(id, b, t), yield* passadaNaPista(id, b, { ...t, gic: novo }, { b, t })];
  return !valeTempo(hoje) || (valeTempo(com) && (novo > t.gic || com.et <= hoje.et)) ? novo : null;
}

function gicleurPedido(): number | null | undefined {
  const id = S.cur;
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  const chave = `caixa|${chaveDoDia(id, b, t)}|${S.gic.p.join()}`;
  return jaOuDepois(chave, () => lembraEmPartes(chave, () => gicleurMelhor(id, b, t)), mostraResposta);
}

/** The next jet of the box on the way to that one: whoever hears no numbers finds it by trying. */
export function gicleurParaTrocar(): number | undefined {
  const [{ gic }, novo] = [tuneOf(S.cur), gicleurPedido()];
  if (!novo) return undefined;
  const [de, ate] = [Math.min(gic, novo), Math.max(gic, novo)];
  return S.gic.p
    .filter((g) => g !== gic && g >= de && g <= ate)
    .sort((x, y) => Math.abs(x - gic) - Math.abs(y - gic))[0];
}

/** On the street more power may only spin the wheels, and what is quicker to the line slower past it. */
function atrasaLa(t: Tune, gic: number, lugar: Lugar): boolean {
  const [hoje, com] = [tempoAgora(lugar), tempoAgora(lugar, { ...t, gic })];
  return hoje !== undefined && com !== undefined && com > hoje;
}

function passoDoGicleur(lugar: Lugar): Entrada | null {
  const novo = gicleurPedido();
  const t = tuneOf(S.cur);
  if (!novo || (novo < t.gic && atrasaLa(t, novo, lugar))) return null;
  const semNumero =
    novo > t.gic
      ? "Um gicleur maior protege o motor: troque no Cofre, você tem um na caixinha."
      : "Um gicleur menor rende mais: troque no Cofre, você tem um na caixinha.";
  return {
    ...irMexer({ j: "oficina", sel: "alim", ajuste: "gic" }),
    txt: zeDaNumero(false) ? trocaGicleur(t, novo) : semNumero,
  };
}

/** What was bought to feed the engine and isn't on the car yet. */
export function passoDoGuardado(lugar: Lugar): Entrada | null {
  const p = novaGuardada(lugar);
  return p ? daPeca(p) : passoDoGicleur(lugar);
}
