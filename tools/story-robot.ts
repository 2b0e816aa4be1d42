/*
 * Plays the story from a new game, or from given missions, by calling the game's operations on its
 * shared state `S`, and reports how far it came. Each turn of the main loop draws an open mission,
 * hands its first unmet objective to `faz`, which picks the helper for its type, and then checks
 * that the objective is met; a story that gets stuck throws with the mission's id. The robot's own
 * draws come from one seeded generator, so an added or moved draw changes everything after it.
 * `assiste` follows the steps that may queue scenes, so that the next step doesn't find them
 * waiting. Money, wear and level are topped up on the way: the run tests the story, not its
 * balance.
 */
import { defaultBuild, mkBuild, CARS } from "../src/catalogue";
import { agendaSave, confirmaEscolha, correrAgenda, gerarAgenda, semanaDe } from "../src/career";
import { type Build, deUmaVez, ganchos, modeloDe, poeS, rng, S, type Tune } from "../src/core";
import { bloqueios, abrirCorrida, poeCorrida, race } from "../src/race";
import {
  correrChave,
  correrElim,
  correrTomada,
  encerrarElim,
  encerrarEtapa,
  entrarCamp,
  entrarEvento,
  fecharTomada,
  iniciarElim,
  inscreverEtapa,
  MOLDES_CBA,
  proximaLuta,
  temporadaDe,
  atoNumero,
  CAMPEONATOS,
  ELIM_HIST,
  ENCOMENDAS,
  EVENTOS,
  MISSOES,
  moldesGc,
  type CatGc,
} from "../src/events";
import { type Missao, type ObjetivoMissao, RIVAIS, rivalTune } from "../src/rules";
import {
  defElimHistEmPartes,
  ativarMissao,
  ativas,
  entrarProva,
  esqueceCenas,
  estadoDe,
  pagarCompra,
  progresso,
  tocaAberturaPendente,
  missaoDef,
} from "../src/story";
import { novidadesHistoria, novaUnidade, novoJogo, passarDia, preparaSave, buildOf } from "../src/save";
import { fila, vars } from "../src/characters";
import { poeModo } from "../src/shell";
import { instalarCaixa } from "../src/powertrain";
import { compraEInstala, planoInstalar } from "../src/workshop";
import { assisteCenas, terminaPassada } from "./played-moments";

/**
 * Plays the story without a hand on the wheel: scenes, choices, payments, parts and races go through the game's own
 * operations; only how a run went is made up. Missions are taken in any order.
 */
export interface OpcoesDoRobo {
  /**
   * Feeds both the robot's draws and `S.criado`, so one seed fixes the choices, the defeats and
   * the offers of the agenda.
   */
  semente: number;
  /** Begins with these missions open, for acts whose forerunners are still to come. */
  abre?: readonly string[];
  /** Presses the main button of the open dialog. */
  aceita(): void;
}

export interface RelatoDoRobo {
  /** Missions done, in the order of the story. */
  feitas: string[];
  /** What still waits at the end, and what never opened. */
  esperam: string[];
  fechadas: string[];
  /** Texts shown with something left to fill in. */
  textos: string[];
  ato: number;
}

/** How often a race is lost first, and the game closed and opened again. */
const PERDE = 0.25;
/**
 * Drawn after each objective and also after each run of an event, so about once in twenty of
 * these.
 */
const REABRE = 0.05;
/** Days of racing without a mission, in which fame grows, before the robot gives up. */
const FOLEGO = 60;
/**
 * Laid over other builds as the last layer, so these parts win over what the build had in the same
 * places.
 */
const PROTECAO: Partial<Build> = {
  gaiola: "b",
  para: "duplo",
  kitSeg: "completo",
  cinto: "5p",
  banco: "concha",
  extintor: "sim",
  chave: "sim",
};

/** Passes the inspection as a DT-C. */
const DTC: Partial<Build> = {
  alim: "inj",
  ecu: "m2",
  turbo: "t47",
  wg: "m10",
  ic: "front",
  bicos: "b60",
  comb: "metanol",
  ign: "bobinas",
  emb: "cer",
  pneu: "radial",
};

/**
 * Runs from start to end without a pause, on the state that the game's modules share: the game,
 * the race, the mode and the queue of scenes. `novoJogo` replaces whatever game was there, and the
 * hooks set for circuit objectives stay set after the return.
 */
export function andaNaHistoria({ semente, abre, aceita }: OpcoesDoRobo): RelatoDoRobo {
  const r = rng(semente);
  // With three entries a draw of 0.5 gives index 1. The list must not be empty, or the result is
  // undefined despite its type.
  const sorteia = <T>(lista: readonly T[]): T => lista[Math.floor(r() * lista.length)];
  const textos = new Set<string>();

  /** Plays what waits, and notes what is left to fill in. */
  const assiste = (): void =>
    assisteCenas(sorteia, ({ t }) => {
      // `vars` fills in the placeholders, so a brace that is left marks one it didn't know. The
      // set keeps a text shown twice only once.
      if (t && /[{}]/.test(vars(t))) textos.add(vars(t));
    });

  // Takes no money. Each purchase gets its own id, as a model may be owned twice, and its own copy
  // of the build, so that later changes don't reach shared ones such as those of `RIVAIS`. The new
  // car becomes the current one.
  function compra(modelo: string, b: Build = defaultBuild(modelo)): string {
    const id = novaUnidade(modelo);
    S.owned.push(id);
    S.builds[id] = structuredClone(b);
    S.cur = id;
    return id;
  }

  /** Sits down in a car of that model. */
  function dirige(modelo: string | undefined): void {
    // No model means that the current car will do. Otherwise a car already owned is preferred to a
    // new one.
    if (!modelo || modeloDe(S.cur) === modelo) return;
    S.cur = S.owned.find((id) => modeloDe(id) === modelo) ?? compra(modelo);
  }

  /** Stands in the garage with a car of a championship class until the mission has seen it. */
  function naClasse({ cats, car }: ObjetivoMissao<"categoria">): void {
    // Turns the name of a class into its key: "DT-C" becomes "dtc". Only the first class and its
    // first model car are used.
    const [molde] = moldesGc(cats[0].toLowerCase().replace(/[^a-z]/g, "") as CatGc);
    dirige(car ?? modeloDe(molde.car));
    // The class's build and tune are only lent to the current car while the mission looks at it,
    // then the old ones go back. This is read after `dirige`, so that they return to the car they
    // came from.
    const antes = [S.builds[S.cur], S.tunes[S.cur]] as const;
    S.builds[S.cur] = molde.b;
    S.tunes[S.cur] = molde.t;
    progresso("estado", {});
    [S.builds[S.cur], S.tunes[S.cur]] = antes;
  }

  /** A car like those of the drivers of a national class, with ballast enough. */
  function comoOsDaClasse(cat: string): readonly (readonly [car: string, b: Build, t: Tune])[] {
    // Rules that aren't a national class, such as "livre", give no cars here and leave the choice
    // to the other candidates.
    if (!Object.hasOwn(MOLDES_CBA, cat)) return [];
    const { carros, b: pecas, t } = MOLDES_CBA[cat];
    return carros.map((car) => {
      const b = mkBuild(car, { ...pecas, ...PROTECAO });
      // The ballast comes last and replaces the one in the class's tune.
      return [car, b, rivalTune(car, b, { ...t, lastro: 150 })];
    });
  }

  /** A rested car that may enter: the current one, or one like those of the rivals. */
  function preparaCarro(regras: string, dist?: number, local?: string): void {
    // Wear is cleared for the current car only, which is why this is called again after each
    // purchase. Money is raised to the floor and never lowered.
    const descansa = (): void => {
      S.cond[S.cur] = {};
      S.quebrado = {};
      S.money = Math.max(S.money, 500_000);
    };
    descansa();
    // An empty list means that nothing keeps the current car out; then no car is bought and the
    // mission goes on with it.
    if (!bloqueios(regras, dist, local).length) return;
    const usada = S.cur;
    // Tried in order: cars of the class, a DT-C, the rivals' cars, then each model as it comes
    // from the catalogue. The first that may enter stays in the garage as the current car.
    const carros: (readonly [car: string, b: Build, t?: Tune])[] = [
      ...comoOsDaClasse(regras),
      ["fernao", mkBuild("fernao", DTC)] as const,
      ...Object.values(RIVAIS).map(({ car, build }) => [car, build] as const),
      ...Object.keys(CARS).map((car) => [car, defaultBuild(car)] as const),
    ];
    for (const [car, build, tune] of carros) {
      const id = compra(car, build);
      if (tune) S.tunes[id] = tune;
      descansa();
      if (!bloqueios(regras, dist, local).length) return;
      // A car that was turned away is taken out again with its build and tune, or each search
      // would leave a row of them in the garage.
      S.owned = S.owned.filter((u) => u !== id);
      delete S.builds[id];
      delete S.tunes[id];
    }
    // The last car tried is already gone, so the old one is made current again; the obstacles
    // named in the error are therefore those of the car the robot came with.
    S.cur = usada;
    throw new Error(`no car may enter ${regras} over ${dist ?? 201} m: ${bloqueios(regras, dist, local).join(" ")}`);
  }

  function corre(...como: Parameters<typeof terminaPassada>): void {
    // A race has to be open. Its scenes are played right after it, before a caller looks at the
    // outcome.
    terminaPassada(...como);
    assiste();
  }

  function treina(dist: number | undefined, local: "pista" | "rua", et: number, rt: number): void {
    preparaCarro("livre", dist ?? 402, local);
    // Done after `preparaCarro`, which may have changed the current car. The parts stay on it
    // after the run.
    Object.assign(buildOf(S.cur), PROTECAO);
    abrirCorrida({ tipo: "treino", titulo: "Treino", local, regras: "livre", rival: null, dist });
    // There is no rival to beat, so the run counts only by the times given.
    corre(false, { et, rt });
  }

  function noEvento(id: string): void {
    const { regras, dist, local } = EVENTOS[id];
    // Asked anew before each run and always through `S`, since `reabre` may have put another
    // object there. More than one active mission can ask for the same event.
    const aberto = (): boolean =>
      ativas().some(({ id: m, obj }) => obj.some((o, i) => o.tipo === "evento" && o.ev === id && !S.mis[m].obj[i]));
    let derrotas = r() < PERDE ? 1 : 0;
    for (let n = 0; aberto(); n++) {
      // Thirteen runs without success end the attempt, so a broken event can't loop for ever.
      if (n > 12) throw new Error(`${id} can't be won`);
      preparaCarro(regras, dist, local);
      entrarEvento(id);
      assiste();
      // No race yet means that a dialog stands in between, and its main button leads on.
      if (!race) aceita();
      assiste();
      // Compares first and counts down after: with 1 the first run is lost (1 <= 0 is false) and
      // the second won (0 <= 0); with 0 the first is won.
      corre(derrotas-- <= 0);
      if (r() < REABRE) reabre();
    }
  }

  function noCampeonato(id: string): void {
    const { regras, dist, local } = CAMPEONATOS[id];
    let derrotas = r() < PERDE ? 1 : 0;
    // The flag marks the whole championship as won, while `n` counts single races: all its rounds
    // and the possible defeat have to fit into thirteen.
    for (let n = 0; !S.flags[`camp_${id}`]; n++) {
      if (n > 12) throw new Error(`${id} can't be won`);
      preparaCarro(regras, dist, local);
      entrarCamp(id);
      if (!race) aceita();
      assiste();
      corre(derrotas-- <= 0);
    }
  }

  function naEliminatoria(m: Missao, id: string): void {
    tocaAberturaPendente(m, () => {});
    assiste();
    const { antes, regras, dist, local } = ELIM_HIST[id];
    // One time in four a whole bracket is run with defeats first, and a second one is then won
    // from the start.
    for (const venceu of r() < PERDE ? [false, true] : [true]) {
      preparaCarro(regras, dist, local);
      iniciarElim(deUmaVez(defElimHistEmPartes(id)));
      // The scene before the bracket joins the queue once the bracket exists, and is played before
      // its first race.
      if (antes) fila.push(antes);
      assiste();
      while (!S.elim!.resultado) {
        // Checked before every race, for the run before may have worn or broken the car.
        preparaCarro(regras, dist, local);
        correrElim();
        assiste();
        corre(venceu);
      }
      encerrarElim();
      assiste();
    }
  }

  /** A stage of the national series, from the fee to the podium. */
  function noNacional({ cats }: ObjetivoMissao<"cba">): void {
    const codigo = (c: string): string => c.toLowerCase().replace("-", "");
    // A mission that names no class gets one of these three by lot.
    const cat = cats ? codigo(sorteia(cats)) : sorteia(["dtr", "dtc", "tst"]);
    for (const venceu of r() < PERDE ? [false, true] : [true]) {
      preparaCarro(cat, 201, "pista");
      temporadaDe(cat);
      inscreverEtapa(cat);
      // The enrolment leaves a dialog open; its button has to be pressed before qualifying can
      // run.
      aceita();
      correrTomada();
      // Qualifying has no winner: only the time of 9 s counts for the bracket.
      corre(false, { et: 9 });
      fecharTomada();
      // Once the driver is eliminated no further fight is asked for, so a stage that is to be lost
      // ends early; otherwise it goes on until no fight is left.
      for (let luta = proximaLuta(S.etapa!); luta; luta = S.etapa!.eliminado ? null : proximaLuta(S.etapa!)) {
        preparaCarro(cat, 201, "pista");
        correrChave(luta);
        corre(venceu);
      }
      encerrarEtapa();
      assiste();
    }
  }

  /** Weeks of the agenda, until the invitation is earned. */
  function naAgenda({ pts }: ObjetivoMissao<"convite">): void {
    for (let semana = 0; agendaSave()!.convite < pts; semana++) {
      if (semana > 12) throw new Error("no invitation points to be had");
      // "elim8" is passed over, as this loop runs a single race for an offer. A week with no other
      // offer just goes by.
      const of = gerarAgenda().ofertas.find(({ formato }) => formato !== "elim8");
      if (of) {
        S.money = Math.max(S.money, of.inscricao);
        confirmaEscolha(of.id);
        assiste();
        // The race can only be run on its own day, so the days up to it pass first; an offer for
        // today passes none.
        while (S.dia < of.dia) passarDia();
        preparaCarro(of.regras, of.dist, of.local);
        correrAgenda();
        // Won about three times in four, so the points have to add up despite some defeats.
        corre(r() > PERDE);
      }
      // The agenda's week is read once, before the days pass, and kept in `k`; the loop stops on
      // the first day of another week.
      for (const { semana: k } = agendaSave()!; semanaDe(S.dia) === k; ) passarDia();
    }
  }

  function naBancada(id: string): void {
    S.vars["cv"] = ENCOMENDAS[id].alvo.cv;
    // With both workshop hooks in place the order goes through the real acceptance and delivery.
    // Otherwise the count and the progress that a delivery brings are entered by hand.
    if (ganchos.aceitarEnc && ganchos.entregarEnc) {
      ganchos.aceitarEnc(id, ENCOMENDAS[id], false);
      // No work is done on the customer's car, so the job is marked as well done before it is
      // delivered.
      if (S.cliente) S.cliente.ok = true;
      ganchos.entregarEnc();
    } else {
      S.stats.encomendas++;
      progresso("encomenda", { enc: id });
    }
  }

  /** Fits one of the parts to the current car, or to the first car that takes it. */
  function monta(cat: string, ids: readonly string[]): void {
    // Goes from the nearest to the farthest: the current car, the others owned, then the models of
    // the catalogue. The list is made once, so cars bought on the way don't lengthen it.
    const carros = [S.cur, ...S.owned, ...Object.keys(CARS)];
    for (const carro of carros) {
      for (const id of ids) {
        if (!S.owned.includes(carro)) compra(carro);
        S.cur = carro;
        const plano = planoInstalar(carro, cat, id);
        // Price and level are not what is tried here: both are raised to a floor if they lie below
        // it.
        S.money = Math.max(S.money, 1_000_000);
        S.nivel = Math.max(S.nivel, 7);
        // A gearbox goes into the stock in full condition and is fitted from there. If this car
        // doesn't take it, the usual purchase below is still tried.
        if (cat === "caixa") {
          S.estoque.push({ cat, id, cond: 100 });
          if (instalarCaixa(carro, id)) return;
        }
        if (!plano.erro && compraEInstala(carro, cat, id, plano)) return;
      }
    }
    throw new Error(`no car takes ${cat} ${ids.join(", ")}`);
  }

  /** Does what an objective asks for. */
  function faz(m: Missao, o: ObjetivoMissao, i: number): void {
    // Some objectives are really played, others only reported through `progresso` with values that
    // meet them. Whether that was enough is checked by the main loop, not here.
    switch (o.tipo) {
      case "dyno":
        dirige(o.car);
        S.vars["cv"] = o.cv ?? 80;
        progresso("dyno", { cv: o.cv ?? 80, limpo: true, cliente: false, car: S.cur });
        break;
      case "acerto":
        progresso("acerto", { campo: "gic", de: 140, para: 135, cliente: false });
        break;
      case "peca":
        monta(o.cat, o.ids);
        break;
      case "evento":
        noEvento(o.ev);
        break;
      case "camp":
        noCampeonato(o.camp);
        break;
      case "elim":
        naEliminatoria(m, o.elim);
        break;
      case "encomenda":
        naBancada(o.enc);
        break;
      case "carro":
      case "completo":
        compra(o.car);
        progresso("carro", {});
        break;
      case "passada":
        dirige(o.car);
        // Half the allowed reaction time leaves a margin; the 12 s are of no account, for this
        // objective sets no time for the distance.
        treina(o.dist, o.local ?? "pista", 12, o.rt / 2);
        break;
      case "tempo":
        dirige(o.car);
        // Runs exactly the time asked for, so the limit itself has to count as met.
        treina(o.dist, o.local ?? "pista", o.et, 0.1);
        break;
      case "circuito":
      case "chefe":
        // The circuit isn't played: the hooks answer with five wins and a beaten boss, and
        // `progresso` makes the missions look at them.
        ganchos.vitoriasFase = () => 5;
        ganchos.circFase = () => ({ chefe: true });
        progresso("estado", {});
        break;
      case "cba":
        noNacional(o);
        break;
      case "usado":
        S.flags["usado"] = true;
        progresso("carro", {});
        break;
      case "swap":
        compra("fusca", mkBuild("fusca", { motor: "ap", kits: ["ap"], bloco: "1.8" }));
        progresso("estado", {});
        break;
      case "teste":
        // The inspection needs a car within the DT-C rules; for the other tests any car will do.
        preparaCarro(o.teste === "vistoria" ? "dtc" : "livre", 201, "pista");
        // Three tries at most while the mission is active. If that isn't enough, the main loop
        // reports the objective as unmet.
        for (let n = 0; n < 3 && estadoDe(m.id)!.estado === "ativa"; n++) {
          entrarProva(o.teste);
          assiste();
          if (race) corre(false);
          else aceita();
        }
        break;
      case "convite":
        naAgenda(o);
        break;
      case "dinheiro":
        S.money = Math.max(S.money, o.valor);
        progresso("estado", {});
        break;
      case "compra":
        S.money = Math.max(S.money, o.preco);
        // The only objective that needs its index, as the payment is booked on that very entry of
        // the mission.
        pagarCompra(m.id, i);
        assiste();
        aceita();
        break;
      case "servicos":
        S.stats.encomendas += o.n ?? 1;
        progresso("encomenda", { enc: "avulso" });
        break;
      case "categoria":
        naClasse(o);
        break;
      case "flag":
        S.flags[o.flag] = true;
        progresso("estado", {});
        break;
      case "livre":
        dirige(o.car);
        progresso("livre", { k: o.marca, v: o.max, car: S.cur });
        break;
      case "online":
        progresso("online", { venceu: true });
    }
    assiste();
  }

  /** The page is closed, and the game opened again from what was stored. */
  function reabre(): void {
    // Passing through JSON drops what storage would drop, such as undefined fields, so a game that
    // relies on them fails here as it would for a player.
    const s = preparaSave(JSON.parse(JSON.stringify(S)));
    if (!s) throw new Error("the saved game doesn't open");
    // Scenes still queued belong to the game that was closed and must not play in the one that
    // opens.
    esqueceCenas();
    poeS(s);
    novidadesHistoria();
    assiste();
  }

  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  // The weeks of the agenda are drawn from it.
  S.criado = semente;
  poeModo("hub");
  // A race left over from an earlier run would make `if (!race)` take it for the one just entered.
  poeCorrida(null);
  if (abre) {
    S.mis = {};
    // The act is the lowest among the given missions: with acts 3 and 2 it is 2. It is set before
    // they are activated.
    S.ato = Math.min(...abre.map((id) => missaoDef(id)?.ato ?? 0));
    for (const id of abre) ativarMissao(id);
  } else fila.push({ cartao: atoNumero(0) }, "intro");
  assiste();

  // Counts idle days over the whole story, not in a row: it is never filled up again, so sixty of
  // them end the run.
  for (let folego = FOLEGO; folego > 0; ) {
    const abertas = ativas();
    if (!abertas.length) {
      // Nothing to do but race, which makes a name.
      folego--;
      S.famaRua += 10;
      S.famaPista += 10;
      passarDia();
      // Makes the waiting missions look at the new fame and date; without it none would open.
      progresso("estado", {});
      assiste();
      continue;
    }
    const m = sorteia(abertas);
    const { obj } = S.mis[m.id];
    // Missions come in any order, but the objectives within one are done from first to last.
    const i = obj.indexOf(false);
    const ato = S.ato;
    try {
      faz(m, m.obj[i], i);
    } catch (e) {
      throw new Error(`${m.id}, objective ${i + 1}: ${e instanceof Error ? e.message : e}`, { cause: e });
    }
    // Read again from `S`, because an event may have reopened the game meanwhile and `obj` then
    // belongs to the old state. A mission that is done counts even if this entry isn't marked.
    const estado = S.mis[m.id];
    if (estado.estado !== "feita" && !estado.obj[i])
      throw new Error(`${m.id}: objective ${i + 1} (${m.obj[i].tipo}) isn't met`);
    // Scenes and rewards may raise the act or leave it, but a mission that lowers it would close
    // what was already open.
    if (S.ato < ato) throw new Error(`${m.id}: the act went back to ${S.ato}`);
    if (r() < REABRE) reabre();
  }
  // Keeps the order of `MISSOES`. Called with undefined it gives the missions that have no state
  // at all, those that never opened.
  const com = (estado: string | undefined): string[] =>
    MISSOES.filter(({ id }) => estadoDe(id)?.estado === estado).map(({ id }) => id);
  return {
    feitas: com("feita"),
    esperam: com("espera"),
    fechadas: com(undefined),
    textos: [...textos],
    ato: S.ato,
  };
}
