/*
 * Decides which systems of a car can be renewed, prices their wear, words it and resets it. The
 * list from catsRevisao feeds the check, the price, the summary and the dialog, so that they agree
 * on what the car has. The dialog takes the payment first and then calls fazerRevisao, which
 * restores the conditions, repairs damage and saves.
 */
import { sincAgua, termoDe } from "../powertrain";
import { motorAr, temCorreia } from "../sim";
import { CARS, CAT_NOME, CATS_DO_MOTOR, part } from "../catalogue";
import { arredonda, ganchos, S, brl } from "../core";
import { el } from "../platform";
import { modal, refresh, toast } from "../shell";
import {
  buildOf,
  CATS_MOTOR,
  condDe,
  pagar,
  salvar,
  setCond,
  consertaEmpinada,
  custoDanoEmpinada,
  custoDanoPneu,
  motivoPneu,
  pneuRevisado,
} from "../save";
import { faltaNoCarro } from "./garage/missing-items";
import { maiuscula, tr } from "../i18n";

/** Below this condition a system asks for the service, %. */
const GASTO = 70;

/** Share of a part's price that renewing it costs. */
const MAO_DE_OBRA = 0.35;
/**
 * Floor for the price used in the sum: a part of 100 worn by half costs 0.5 × 300 × 0.35 = 52.5.
 */
const PRECO_MINIMO = 300;
/** Counts for what has no price of its own. */
const PRECO_PADRAO = 600;

/** What the service renews on this car. */
export function catsRevisao(id: string): string[] {
  const b = buildOf(id);
  const falta = new Set<string>(faltaNoCarro(id));
  // Belt and coolant join only if this engine has them. Whatever is missing drops out, and a
  // missing engine takes its whole group along, as does a turbo that isn't fitted.
  return [
    "pneu",
    "emb",
    ...CATS_MOTOR,
    ...(temCorreia(id, b) ? ["correia"] : []),
    "oleo",
    ...(!motorAr(id, b) ? ["liquido"] : []),
  ].filter(
    (cat) =>
      !falta.has(cat) &&
      !(falta.has("motor") && CATS_DO_MOTOR.includes(cat)) &&
      !(cat === "turbo" && (b.turbo ?? "none") === "none"),
  );
}

/**
 * Exactly 70 doesn't ask yet; damage asks however good the conditions are.
 */
export const precisaRevisao = (id: string): boolean =>
  catsRevisao(id).some((cat) => condDe(id, cat) < GASTO) ||
  custoDanoPneu(id) > 0 ||
  !!motivoPneu(id) ||
  custoDanoEmpinada(id) > 0;

export function custoRevisao(id: string): number {
  const b = buildOf(id) as unknown as Record<string, string | undefined>;
  const desgaste = catsRevisao(id).reduce((soma, cat) => {
    // The || also replaces a price of 0, so a free part counts as 600, while one of 200 is raised
    // to 300.
    const preco = Math.max(PRECO_MINIMO, part(cat, b[cat] ?? "")?.preco || PRECO_PADRAO);
    return soma + ((100 - condDe(id, cat)) / 100) * preco * MAO_DE_OBRA;
  }, 0);
  // Rounded to 50, so a total of 20 becomes 0.
  return arredonda((desgaste + custoDanoPneu(id) + custoDanoEmpinada(id)) / 50) * 50;
}

/** Wear that is named only where it is low enough to call for a service. */
const SO_GASTOS = { correia: "correia dentada", oleo: "óleo", liquido: "água" };

/** The wear in one line: "Pneu 62% · embreagem 80% · motor 91%." */
export function resumoDesgaste(id: string): string {
  const cats = catsRevisao(id);
  const pct = (cat: string): number => arredonda(condDe(id, cat));
  const doMotor = cats.filter((cat) => CATS_MOTOR.includes(cat));
  // With the engine gone, what is left of the engine group goes by another name.
  const nomeMotor = faltaNoCarro(id).includes("motor") ? "alimentação" : "motor";
  // The engine shows its worst part: 91 and 80 read as 80 %. The length check keeps Math.min from
  // giving Infinity on an empty list.
  const frases = [
    cats.includes("pneu") && `pneu ${pct("pneu")}%`,
    cats.includes("emb") && `embreagem ${pct("emb")}%`,
    ...Object.entries(SO_GASTOS).map(
      ([cat, nome]) => cats.includes(cat) && condDe(id, cat) < GASTO && `${nome} ${pct(cat)}%`,
    ),
    doMotor.length > 0 && `${nomeMotor} ${Math.min(...doMotor.map(pct))}%`,
  ].filter((f) => f !== false);
  return frases.length ? `${maiuscula(frases.map(tr).join(" · "))}.` : "";
}

/**
 * Takes no payment itself; callers must have charged before.
 */
export function fazerRevisao(id: string): void {
  for (const cat of ["pneu", "pneuL", "emb", "correia", "oleo", "liquido", ...CATS_MOTOR]) setCond(id, cat, 100);
  const termo = termoDe(id);
  if (termo) termo.mang = false;
  sincAgua(id);
  S.temp[id] = 0;
  pneuRevisado(id);
  consertaEmpinada(id);
  salvar();
  toast("Revisão feita: tudo novo de novo", "ok");
  refresh();
}

/** The parts that the dialog names: the usual ones, what is used up, and the engine part that is worst. */
function gastosDaRevisao(id: string): string[] {
  const cats = catsRevisao(id);
  const sempre = ["pneu", "emb", "bloco", "internos"];
  // Sorted by condition, lowest first, so the first entry is the worst; undefined if none is below
  // the limit.
  const [pior] = CATS_MOTOR.filter((cat) => cats.includes(cat) && condDe(id, cat) < GASTO).sort(
    (x, y) => condDe(id, x) - condDe(id, y),
  );
  const soGastos = Object.keys(SO_GASTOS).filter((cat) => condDe(id, cat) < GASTO);
  // The Set keeps a bloco that is also the worst part from appearing twice.
  return [...new Set([...sempre, ...(pior ? [pior] : []), ...soGastos])].filter((cat) => cats.includes(cat));
}

export function modalRevisao(id: string): void {
  const custo = custoRevisao(id);
  // Without the hook's value the division gives 0, and the minimum of 2 holds.
  const diamantes = Math.max(2, Math.ceil(custo / (ganchos.DIA_CONSERTO ?? Number.POSITIVE_INFINITY)));
  const carro = CARS[id].nome;
  const texto = el("div", { class: "pilha" }, [
    el(
      "p",
      { class: "mut" },
      faltaNoCarro(id).includes("motor")
        ? `O ${carro} está sem motor: o Zé revisa só o que está no carro.`
        : `O Zé troca o pneu e a embreagem e faz uma revisão no motor do ${carro}.`,
    ),
    el(
      "div",
      { class: "fila" },
      gastosDaRevisao(id).map((cat) =>
        el("span", { class: "chip" }, `${CAT_NOME[cat]} ${arredonda(condDe(id, cat))}%`),
      ),
    ),
  ]);
  // The && starts the service only once the payment has gone through.
  modal("Revisão completa", texto, [
    { t: "Agora não" },
    { t: `${diamantes} 💎`, fn: () => void (ganchos.gastarDiamantes?.(diamantes) && fazerRevisao(id)) },
    { t: `Pagar ${brl(custo)}`, pri: true, fn: () => void (pagar(custo) && fazerRevisao(id)) },
  ]);
}
