/*
 * Builds the reference window for the player's current car, with one tab filled per render. The
 * setup tab compares the car's tune with a reference tune: engine rows are drawn at once, then
 * simulated strip runs add the shift and launch rows and the times. The preparation tab runs each
 * stage through the simulator and turns the results into cards, reusing a cached result when its
 * key matches. Slow work runs in slices tied to an element still on the page. The chosen tab lives
 * in the shared `REF`, so it survives a redraw.
 */
import { CARS } from "../../catalogue";
import { fotoDoRosto } from "../../characters";
import { type Build, emFatias, ganchos, milhar, S, type Tune, fmt3 } from "../../core";
import { el, fill } from "../../platform";
import { linhaDeAviso, perigosDoCarro } from "../../powertrain";
import { type PassadaNaPista, passadaNaPista, valeTempo } from "../../rules";
import { buildOf, tuneOf } from "../../save";
import { barraDeAbas, janelaArgs, refresh } from "../../shell";
import { peakPower, tem3Step, efRoda } from "../../sim";
import { cabecaDeTabela } from "../table-head";
import { type AbaRef, chaveRef, REF } from "./reference-cache";
import { efeitoDaMudanca, soEsteAjuste } from "./change-effect";
import { type LinhaRef, refAcerto } from "./reference-setup";
import { abaOnline } from "./same-car-ranking";
import { cartaoEstagio, celRef, compensa, ganhoDe, tempoRef } from "./stage-cards";
import { ESTAGIOS, estagioDoCarro, type ResultadoEstagio, simulaEstagio } from "./stages";
import { type PistaRef, refPista } from "./track-search";
import { lugarDoAjuste } from "./where-to-set";

const MENOS = "\u2212";
/** s that count as a gain, and rpm within which shift and launch are in place. */
const GANHO = 0.0005;
/**
 * Both limits are inclusive: with a reference shift of 6250 rpm, a tune at 6100 is in place and
 * one at 6099 is not.
 */
const PERTO = { shift: 150, largada: 250 };

/**
 * The car as read once per render. `ef` is the factor that turns engine cv into wheel cv.
 */
interface CarroRef {
  id: string;
  b: Build;
  t: Tune;
  ef: number;
}

/**
 * Zero, null and undefined all show as a dash, so an unset rpm never reads as "0 rpm".
 */
const rpmRef = (v: number | null | undefined): string => (v ? `${milhar(Math.round(v))} rpm` : "—");

/** `emPerigo`: something else breaks the car, and no setting is called right beside it. */
function linhaRef(l: LinhaRef, emPerigo: boolean, efeito: readonly string[] = []): HTMLElement {
  // Beside a danger, a matching row says only that it is equal, without the approving colour.
  const noPonto = emPerigo ? el("span", { class: "chip" }, "igual") : el("span", { class: "chip ok" }, "no ponto");
  return el(
    "tr",
    { class: !l.ok ? "ajustar" : emPerigo ? "" : "no-ponto" },
    el(
      "th",
      { scope: "row" },
      l.nome,
      el("small", { class: "mut" }, l.nota),
      efeito.length > 0 &&
        el(
          "small",
          null,
          efeito.flatMap((txt) => [txt, " "]),
        ),
    ),
    el("td", null, l.seu),
    el("td", { class: !l.ok ? "ref-alvo" : emPerigo ? "" : "ok-txt" }, l.ref),
    el(
      "td",
      null,
      l.ok
        ? noPonto
        : el("button", { class: "btn", type: "button", onclick: () => lugarDoAjuste(l.onde, l.k) }, "Ajustar"),
    ),
  );
}

/** The rows that only runs at the strip can tell. */
function linhasDaPista({ b, t }: CarroRef, r: PistaRef): LinhaRef[] {
  // The shift row is always there. `passos` is null because these rows carry no step count.
  const shift: LinhaRef = {
    k: "shift",
    nome: "Shift light",
    seu: rpmRef(t.shift),
    ref: rpmRef(r.shift),
    passos: null,
    ok: Math.abs(t.shift - r.shift) <= PERTO.shift,
    mais: r.shift > t.shift,
    nota: "a hora de trocar que fecha a passada mais rápida",
    // With a module the workshop's ignition has no shift light to set.
    onde: b.ecu === "none" ? { j: "oficina", sel: "ign" } : { j: "modulo", pag: "larg" },
  };
  // No launch reference means no launch row, and the table ends with the shift light.
  if (r.largada === null) return [shift];
  // A 3-step changes the row's name and note, and sends the button to the ignition instead of the
  // clutch.
  const com3 = tem3Step(b);
  return [
    shift,
    {
      k: "largada",
      nome: com3 ? "3-step · PRE-STAGE" : "Rotação de largada",
      seu: rpmRef(t.largada),
      ref: rpmRef(r.largada),
      passos: null,
      ok: Math.abs(t.largada - r.largada) <= PERTO.largada,
      mais: r.largada > t.largada,
      nota: com3
        ? "o corte da largada, com a embreagem apertada e o pé no fundo"
        : "a que você segura com a embreagem antes de soltar",
      onde: { j: "oficina", sel: com3 ? "ign" : "emb" },
    },
  ];
}

function abaAcerto(area: HTMLElement, c: CarroRef): void {
  const { id, b, t, ef } = c;
  const { linhas, motor } = refAcerto(id, b, t);
  // `refAcerto` gives a null `motor` when the car has no engine; stopping here keeps the later
  // uses of `motor.tR` valid.
  if (!motor) {
    fill(area, el("p", { class: "vazio" }, "O carro está sem motor: monte um motor na Troca de motor primeiro."));
    return;
  }
  const perigos = perigosDoCarro(id, b, t);
  // A single danger is enough to withhold approval from every row, the strip rows included.
  const emPerigo = perigos.length > 0;
  const linhaNaTabela = (l: LinhaRef): HTMLElement => {
    // Only the mixture and timing rows explain what changing them would do, and only while they
    // are off the reference. The shift and launch rows come through the same function later and
    // get no such text.
    const doMotor = l.k === "mistura" || l.k === "ponto";
    return linhaRef(l, emPerigo, doMotor && !l.ok ? efeitoDaMudanca(c, soEsteAjuste(t, l, motor.tR)) : []);
  };
  const corpo = el("tbody", null, linhas.map(linhaNaTabela));
  const resumo = el(
    "div",
    { class: "ref-resumo" },
    el("p", { class: "pisca mut" }, "Calculando shift light e largada na pista…"),
  );
  fill(
    area,
    perigos.map(({ txt }) => linhaDeAviso("Perigo", "pe", txt)),
    resumo,
    el("table", { class: "tabela ref-tabela" }, cabecaDeTabela(["Ajuste", "Seu", "Referência", ""]), corpo),
    el(
      "p",
      { class: "mut" },
      "Mistura e ponto vêm da puxada simulada; shift e largada, de passadas simuladas na pista com o clima de hoje.",
    ),
  );
  // Wheel power is taken from the unrounded cv: 200.4 cv with an `ef` of 0.85 shows as 200 cv and
  // 170 at the wheels.
  const potencia = (tune: Tune): string => {
    const { cv } = peakPower(id, b, tune);
    return `${Math.round(cv)} cv · ${Math.round(cv * ef)} na roda`;
  };
  // The summary block stands for the whole tab: once it has left the page, results that arrive
  // late are not drawn.
  const naTela = (): boolean => resumo.isConnected;
  // Second step of the chain: the reference search has ended, and now today's tune runs the strip.
  // The rows and the summary wait for both, so they appear together.
  const conta = (r: PistaRef): void => {
    emFatias(
      passadaNaPista(id, b, t),
      (agora) => {
        // Positive when the reference is quicker: 12.5 s today against 12.3 s gives 0.2. It is
        // also 0 when either run has no valid time, which is why the next line tells those cases
        // apart.
        const ganho = ganhoDe(r, agora);
        // A zero gain earns "já está no ponto" only when both runs have a time and nothing
        // endangers the car; otherwise a dash.
        const semGanho = !valeTempo(agora) || !valeTempo(r) || emPerigo ? "—" : "já está no ponto";
        corpo.append(...linhasDaPista(c, r).map(linhaNaTabela));
        fill(
          resumo,
          el(
            "div",
            { class: "dino-rel-celas" },
            celRef("Agora", potencia(t)),
            celRef("Na referência", potencia(r.tFinal)),
            celRef(`${agora.dist} m agora`, tempoRef(agora)),
            celRef(`${r.dist} m na referência`, tempoRef(r)),
            celRef("Ganho", ganho > GANHO ? `${MENOS}${fmt3(ganho)} s` : semGanho),
          ),
        );
      },
      { espera: naTela },
    );
  };
  // The window may have to stand on the page first.
  setTimeout(() => refPista(id, b, motor.tR, (r) => naTela() && conta(r), naTela));
}

/** A stage with the power and the time that it gives. */
interface EstagioPronto {
  r: ResultadoEstagio;
  cv: number;
  corrida: PassadaNaPista;
}

/**
 * The finished result of the preparation tab, and the value kept in the cache.
 */
interface Preparo {
  cv: number;
  agora: PassadaNaPista;
  estagios: EstagioPronto[];
}

/**
 * Today's car runs first, as the baseline for the cards. Each stage then starts again from the
 * player's car, not from the stage before it, and the `yield*` calls pass the inner pauses on to
 * whoever drives the generator.
 */
function* refEstagios({ id, b, t }: CarroRef): Generator<void, Preparo> {
  const agora = yield* passadaNaPista(id, b, t);
  const estagios: EstagioPronto[] = [];
  for (const est of ESTAGIOS) {
    const r = yield* simulaEstagio(id, estagioDoCarro(id, est));
    const corrida = yield* passadaNaPista(id, r.b, r.t, { b, t });
    estagios.push({ r, cv: peakPower(id, r.b, r.t).cv, corrida });
  }
  return { cv: peakPower(id, b, t).cv, agora, estagios };
}

function abaPreparo(area: HTMLElement, c: CarroRef): void {
  const { id, b, t, ef } = c;
  // Draws both a cached result and a fresh one, so it must depend on nothing but its argument and
  // the car.
  const mostra = ({ cv, agora, estagios }: Preparo): void => {
    fill(
      area,
      el(
        "p",
        null,
        `Agora: ${Math.round(cv)} cv (${Math.round(cv * ef)} na roda) · `,
        tempoRef(agora),
        ` nos ${agora.dist} m. Cada estágio parte do carro de hoje; peça que você já tem não entra na conta.`,
      ),
      // With nothing left to buy for this car, the money has another use.
      !estagios.some((e) => compensa(e.r, e.corrida, agora)) && ganchos.outraPorta?.(),
      el(
        "div",
        { class: "grade ref-estagios" },
        estagios.map((e) => cartaoEstagio(e.r, e, ef, agora)),
      ),
    );
  };
  // The key takes in the build and the tune, so changing either leads to a new simulation.
  const chave = chaveRef("e", id, b, t);
  const pronto = REF.cache.get(chave) as Preparo | undefined;
  if (pronto) {
    mostra(pronto);
    return;
  }
  // The notice doubles as the sign of life for the slices below: replacing it ends the wait.
  const aviso = el("p", { class: "vazio pisca carregando" }, "Montando os estágios no simulador…");
  fill(area, aviso);
  setTimeout(() =>
    emFatias(
      refEstagios(c),
      (p) => {
        // Stored before drawing, so reopening the tab with the same key skips the simulation.
        REF.cache.set(chave, p);
        mostra(p);
      },
      { espera: () => aviso.isConnected },
    ),
  );
}

/**
 * The order here is the order of the tabs. A new entry also needs its own branch in
 * `renderReferencia`, where anything unmatched falls to the online tab.
 */
const ABAS: readonly (readonly [aba: AbaRef, nome: string])[] = [
  ["acerto", "Acerto"],
  ["preparo", "Preparação"],
  ["online", "Online"],
];

/**
 * Window arguments arrive untyped, so an unknown tab name is ignored rather than stored.
 */
const ehAba = (v: unknown): v is AbaRef => ABAS.some(([aba]) => aba === v);

/** Where the setup of the player's car should be, and what to build next. */
export function renderReferencia(onde: HTMLElement): void {
  const pedida = janelaArgs["aba"];
  // The request counts once. Left in place, it would override the player's own choice of tab at
  // the next redraw.
  delete janelaArgs["aba"];
  if (ehAba(pedida)) REF.aba = pedida;
  // The online tab is offered only where the `Nuvem` hook exists. A remembered tab that is not on
  // offer falls back to the setup.
  const abas = ABAS.filter(([aba]) => aba !== "online" || ganchos.Nuvem);
  if (!abas.some(([aba]) => aba === REF.aba)) REF.aba = "acerto";

  const id = S.cur;
  const b = buildOf(id);
  const c: CarroRef = { id, b, t: tuneOf(id), ef: efRoda(id, b) };
  const area = el("div", { class: "ref-area" });
  onde.append(
    el(
      "header",
      { class: "ref-topo" },
      fotoDoRosto("seu_ze"),
      el(
        "div",
        null,
        el("h2", null, `Referência do Seu Zé · ${CARS[id].nome}`),
        el(
          "p",
          { class: "mut" },
          "Onde o acerto deveria estar com as peças de agora e o que montar em seguida, pela conta do simulador. É referência: o caminho é seu.",
        ),
      ),
      barraDeAbas(abas, REF.aba, (aba) => {
        // Must be set before `refresh`, because the redraw reads the tab from `REF`.
        REF.aba = aba;
        refresh();
      }),
    ),
    area,
  );
  if (REF.aba === "acerto") abaAcerto(area, c);
  else if (REF.aba === "preparo") abaPreparo(area, c);
  else abaOnline(area);
}
