/*
 * Shows power, weight, predicted time and final speed, with class, safety and wheelie blocks apart
 * from them. leEmPartes is a generator that works through one reading in parts under contaAoVivo,
 * and mostra then fills both boxes from the result. The last figures shown are kept in the module,
 * so a sheet built again for the same car opens with them and can mark what changed. The renewer
 * is registered in window-state for the setting panels to call.
 */
import { type Build, ganchos, type Tune, fmt3 } from "../../core";
import { comSentido, tr } from "../../i18n";
import { el, fill } from "../../platform";
import { soCorre402 } from "../../rules";
import { type CarroDaBancada, textoPrevisaoEmpinada } from "../../save";
import { uVel, vel } from "../../shell";
import { copia, type PrevisaoET, predictETEmPartes, SEM_TEMPO } from "../../sim";
import { segDoCarroEmPartes } from "../inspection/car-check";
import { fichaSeguranca } from "../inspection/safety-views";
import { fichaEmpinada } from "../panels/wheelie-warnings";
import { type Ficha, fichaCarroEmPartes } from "./car-sheet";
import { contaAoVivo } from "./live-figures";
import { pecasAtualizam, poeFichaAtualiza } from "./window-state";

/** The quarter mile of cars that may run nothing else, kept with their sheet. */
const LONGAS = new WeakMap<Ficha, PrevisaoET>();
const QUARTO_DE_MILHA = 402;

/**
 * The build and tune that the figures were worked out from travel with them, so the blocks below
 * match the numbers above.
 */
interface Leitura {
  b: Build;
  t: Tune;
  ficha: Ficha;
  longa: PrevisaoET | null;
}

const temMotor = (b: Build): boolean => !b.falta?.includes("motor");

/**
 * Gives null for a car not bound to the 402 m, one without an engine, or a run that throws; the
 * cells then fall back on the sheet's own figures.
 */
function* longaEmPartes(id: string, { b, t, ficha }: Omit<Leitura, "longa">): Generator<void, PrevisaoET | null> {
  if (!soCorre402(id, b, t) || !temMotor(b)) return null;
  // Keyed by the sheet object, so a new sheet means a new run and an old entry can go with its
  // sheet. A failed run is not kept and is tried again next time.
  const pronta = LONGAS.get(ficha);
  if (pronta) return pronta;
  try {
    const nova = yield* predictETEmPartes(id, b, t, "pista", QUARTO_DE_MILHA, "assistido");
    LONGAS.set(ficha, nova);
    return nova;
  } catch {
    return null;
  }
}

/** All that the sheet tells, of the car as it stands now; the inspection's run is left where its block finds it. */
function* leEmPartes({ id, cliente, ...c }: CarroDaBancada): Generator<void, Leitura> {
  // Taken once, before the first pause, so that every later part works on the same pair.
  const [b, t] = [copia(c.b), copia(c.t)];
  const ficha = yield* fichaCarroEmPartes(id, b, t);
  const longa = yield* longaEmPartes(id, { b, t, ficha });
  if (!cliente && temMotor(b)) yield* segDoCarroEmPartes(id, b, t, soCorre402(id, b, t) ? QUARTO_DE_MILHA : 201);
  return { b, t, ficha, longa };
}

interface Celula {
  nome: string;
  valor: string;
  dica?: string | null;
  perigo?: boolean;
}

/**
 * The first case that applies wins: no engine, then a wheelie that spoils the run, then a
 * breakage, and only then a time. An et of SEM_TEMPO or more shows a dash.
 */
function tempo(motor: boolean, { ficha, longa }: Leitura): Celula {
  const nome = longa ? "402 m previsto" : "201 m previsto";
  if (!motor) return { nome, valor: "—" };
  if (ficha.empFora) {
    const dica = textoPrevisaoEmpinada(ficha);
    return { nome, valor: "sem tempo", dica: dica && tr(dica), perigo: true };
  }
  // The time of a car that rolls home says nothing.
  const { broke } = longa ?? ficha;
  if (broke) return { nome, valor: "quebra", dica: broke, perigo: true };
  const et = longa?.etFim ?? ficha.et;
  return { nome, valor: et < SEM_TEMPO ? `${fmt3(et)} s` : "—" };
}

/**
 * The four cells must keep their number and order, because mostra compares old and new by
 * position.
 */
function celulas(l: Leitura): Celula[] {
  const motor = temMotor(l.b);
  return [
    { nome: "Potência", valor: motor ? `${l.ficha.cv} cv` : "sem motor" },
    { nome: "Peso", valor: `${l.ficha.kg} kg` },
    tempo(motor, l),
    { nome: "Final", valor: motor ? `${Math.round(vel(l.longa?.vFim ?? l.ficha.vmax))} ${uVel()}` : "—" },
  ];
}

/**
 * The name picks the label here, so renaming "Final" in celulas would lose its special
 * translation.
 */
const celula = ({ nome, valor, dica, perigo }: Celula): HTMLElement =>
  el(
    "div",
    { title: dica },
    el("small", null, nome === "Final" ? comSentido("Final (velocidade)") : nome),
    el("b", { class: perigo ? "num pe-txt" : "num", "data-valor": valor }, valor),
  );

function blocos({ id, cliente }: CarroDaBancada, { b, t, ficha }: Leitura): (HTMLElement | null | undefined)[] {
  const motor = temMotor(b);
  return [
    cliente ? null : ganchos.fichaCategoria?.(id, b, t),
    !cliente && motor ? fichaSeguranca(id, b, t) : null,
    motor ? fichaEmpinada(id, b, t, ficha, cliente) : null,
  ];
}

/** The figures shown last: they stay, and what a change did to them flashes. */
let ultimos: { id: string; celulas: Celula[] } | null = null;

const AINDA: Celula[] = ["Potência", "Peso", "201 m previsto", "Final"].map((nome) => ({ nome, valor: "…" }));

/** The car's figures, and below them its class, safety and wheelies; all follow the settings. */
export function fichaDaOficina(c: CarroDaBancada): { numeros: HTMLElement; mais: HTMLElement } {
  const numeros = el("div", { class: "ofx-numeros", role: "status" });
  const mais = el("div", { class: "ofx-mais" });
  // Figures of another car are not reused; that sheet opens with the dots of AINDA.
  const antes = ultimos?.id === c.id ? ultimos.celulas : null;
  fill(numeros, (antes ?? AINDA).map(celula));

  const mostra = (l: Leitura | null): void => {
    if (!l) return;
    const novas = celulas(l);
    // Must be read before ultimos is overwritten, or nothing would ever count as changed.
    const velhas = ultimos?.id === c.id ? ultimos.celulas : null;
    ultimos = { id: c.id, celulas: novas };
    fill(numeros, novas.map(celula));
    // Runs after fill so that the class lands on the new cells. A car's first reading has nothing
    // to compare with and marks nothing.
    novas.forEach(({ valor }, i) => {
      if (velhas && velhas[i].valor !== valor) numeros.children[i].classList.add("mudou");
    });
    fill(mais, blocos(c, l));
    pecasAtualizam?.();
  };
  // The first count starts before the caller can put the sheet in the page, when isConnected is
  // still false. Until the microtask runs the check passes anyway; after that a removed sheet
  // fails it.
  let naTela = false;
  const atualiza = contaAoVivo(
    () => leEmPartes(c),
    mostra,
    () => !naTela || numeros.isConnected,
  );
  poeFichaAtualiza(atualiza);
  atualiza();
  queueMicrotask(() => {
    naTela = true;
  });
  return { numeros, mais };
}
