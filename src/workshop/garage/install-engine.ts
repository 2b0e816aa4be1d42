/*
 * Moves engines between a car and the engine stock. An installation first runs the checks that can
 * refuse it, the kit payment last, so a refusal leaves everything as it was. Then the old engine
 * goes out with its wear and breakage, the new one brings its own in, unsuitable parts leave and
 * the base setup is made for the result. Removal also works alone and leaves "motor" among the
 * car's missing items.
 */
import { motorEntraPago, motorLevaPago, somaPagoCarro } from "../fit/paid-values";
import { trocaColetorEscEstoque } from "../fit/exhaust-header";
import { desligarMotorLivre } from "./idling/free-engine";
import { acertaDieselNaTroca } from "../../powertrain";
import {
  tuneDiesel,
  burn3Padrao,
  type E,
  engineSpec,
  largadaTurbo,
  mapaBase,
  preStageIdeal,
  tem3Step,
} from "../../sim";
import {
  ajustaColetorEsc,
  pagar,
  paraOEstoque,
  salvar,
  setCond,
  buildOf,
  mudaCorte,
  tuneOf,
  type MotorTido,
  motorDoCarro,
  motoresTidos,
  nomeMotor,
} from "../../save";
import { type Build, ganchos, milhar, type Tune, S } from "../../core";
import { toast } from "../../shell";
import { ganhaJatos } from "../fit/carry-setup";
import { pecasDe } from "../fit";
import { CARS, CATS_DO_MOTOR, kitPago, kitSwap, podeReceber } from "../../catalogue";
import { adaptaAoMotor, type PecaTrocada, poeMotorNoBuild } from "./swap/engine-adaptation";
import { enumera } from "../../i18n";

const semMotor = (b: Build): boolean => !!b.falta?.includes("motor");

/** Takes the engine out of a car into the engine stock. Null when there is none; `quieto`: no notice, no save. */
export function tirarMotor(car: string, o: { quieto?: boolean } = {}): MotorTido | null {
  const b = buildOf(car);
  if (semMotor(b)) return null;
  desligarMotorLivre();
  // Must be read before the deletions below, because the engine takes its wear and breakage along
  // to the stock.
  const m = motorDoCarro(car);
  motorLevaPago(car, m);
  motoresTidos().push(m);
  b.falta = [...(b.falta ?? []), "motor"];
  delete S.quebrado[car];
  // Wear is kept by car, so what stayed here would be taken for the wear of the next engine.
  for (const cat of CATS_DO_MOTOR) delete S.cond[car]?.[cat];
  if (!o.quieto) {
    toast(`${nomeMotor(m)} saiu do carro e foi para o estoque de motores`, "ok");
    salvar();
  }
  return m;
}

/** The adaptation kit is paid once a car and family, before anything moves. */
function pagaKit(car: string, b: Build, fam: string): boolean {
  if (kitPago(car, fam, b)) return true;
  const { preco } = kitSwap(car, fam);
  if (!pagar(preco)) return false;
  // The recorded family is what spares the next swap to it from a charge; the set keeps it from
  // being listed twice.
  b.kits = [...new Set([...(b.kits ?? []), fam])];
  somaPagoCarro(car, preco);
  return true;
}

function poeNoCarro(car: string, b: Build, m: MotorTido): void {
  // Compares the object itself, so exactly this engine leaves the stock.
  S.motores = motoresTidos().filter((outro) => outro !== m);
  motorEntraPago(car, m);
  poeMotorNoBuild(car, b, m);
  // A category without a recorded condition counts as 100, and is written out so that no older
  // value survives.
  for (const cat of CATS_DO_MOTOR) setCond(car, cat, m.cond[cat] ?? 100);
  if (m.quebrado) S.quebrado[car] = m.quebrado;
  else delete S.quebrado[car];
}

function trocaNoCarro(car: string, b: Build, { cat, por, nova, recusa }: PecaTrocada): void {
  // The part's id is read from the build, so it must go to the stock before the slot is
  // overwritten.
  paraOEstoque(car, cat, pecasDe(b)[cat]!);
  pecasDe(b)[cat] = por;
  if (nova) setCond(car, cat, 100);
  if (!recusa) return;
  // The reason lands inside brackets: for "alim" it is lowered whole, otherwise only its first
  // letter, so that names within it keep their capitals.
  const { nome, motivo } = recusa;
  toast(
    cat === "alim"
      ? `Carburador de série no lugar. No estoque: ${nome} (${motivo.toLowerCase()}).`
      : `No estoque: ${nome} (${motivo.charAt(0).toLowerCase()}${motivo.slice(1)}).`,
  );
}

function tiraOQueNaoServe(car: string, b: Build): void {
  const doOutroCombustivel = acertaDieselNaTroca(car, b, b.motor);
  if (doOutroCombustivel.length) {
    const serve = doOutroCombustivel.length === 1 ? "serve" : "servem";
    toast(`No estoque: ${enumera(doOutroCombustivel)} (não ${serve} no motor novo).`);
  }
  // Fuel parts have been dealt with by now. The exhaust header comes last, since it depends on
  // what this step leaves, such as whether a turbo is still there.
  adaptaAoMotor(car, b, (peca) => trocaNoCarro(car, b, peca));
  const coletor = ajustaColetorEsc(car, b, { estoque: true });
  if (coletor) trocaColetorEscEstoque(car, coletor);
}

/**
 * Only these fields are taken over from the generated base map; the rest of the tune stays.
 */
const DO_MAPA_BASE = [
  ...(["injMap", "injRpm", "injVtec", "ignMap", "ignRpm"] as const),
  ...(["lamAlvo", "sig", "gic", "ponto", "ar"] as const),
];

function ajustaLargada(car: string, b: Build, t: Tune, e: E): void {
  if (tem3Step(b)) {
    // burn3 is set first because preStageIdeal is given the tune that holds it.
    t.burn3 = burn3Padrao(e, t);
    t.largada = preStageIdeal(car, b, t);
    return;
  }
  const comTurbo = largadaTurbo(e, t);
  // A launch setting up to 150 below the turbo's figure is left alone: with 4000 worked out, 3850
  // stays and 3800 becomes 4000.
  if (comTurbo && (t.largada || 0) < comTurbo - 150) t.largada = comTurbo;
}

function acertoBase(car: string, b: Build, t: Tune): void {
  const e = engineSpec(car, b);
  // The limiter comes first, since the shift point and the base map are worked out from it: a
  // limiter of 6500 gives a shift at 6200.
  mudaCorte(t, e.lim);
  t.shift = t.limiter - 300;
  // Works on a copy, so that of all mapaBase may change only the listed fields reach the car's
  // tune.
  const base = mapaBase(car, b, structuredClone(t));
  Object.assign(t, Object.fromEntries(DO_MAPA_BASE.map((campo) => [campo, base[campo]])));
  if (e.diesel) {
    Object.assign(t, { debito: 100, avancoD: 0, largada: 0 });
    tuneDiesel(car, b, t);
  } else if (!e.injecao) ganhaJatos(t);
  // Runs last: for a diesel the launch value has just been set to 0, so the old engine's figure
  // can't survive the comparison.
  ajustaLargada(car, b, t, e);
}

/**
 * Puts an engine of the stock into a car: the car's old engine goes to the stock, parts that don't suit the new one
 * leave, and the base setup is made anew. False when nothing changed.
 */
export function instalarMotor(car: string, uid: string): boolean {
  const m = motoresTidos().find((motor) => motor.uid === uid);
  if (!m) {
    toast("Esse motor não está no estoque", "pe");
    return false;
  }
  const nome = CARS[car]?.nome ?? car;
  if (!podeReceber(car, m.fam)) {
    toast(`O ${nomeMotor(m)} não cabe no ${nome}`, "pe");
    return false;
  }
  const b = buildOf(car);
  const t = tuneOf(car);
  // The last point that can refuse; once the kit is paid the swap goes through to the end.
  if (!pagaKit(car, b, m.fam)) return false;

  desligarMotorLivre();
  // Quiet, so that the swap gives one notice and one save at the end. For a car without an engine
  // this does nothing.
  tirarMotor(car, { quieto: true });
  poeNoCarro(car, b, m);
  tiraOQueNaoServe(car, b);
  // Clears the mark that the removal has just set, or one from an earlier removal.
  b.falta = b.falta?.filter((item) => item !== "motor");
  acertoBase(car, b, t);

  ganchos.conquistaEvento?.("peca", { cat: "motor", id: m.fam });
  toast(`${nomeMotor(m)} instalado no ${nome}. Acerto base feito: corte em ${milhar(t.limiter)} rpm.`, "ok");
  salvar();
  ganchos.progresso?.("estado", {});
  return true;
}
