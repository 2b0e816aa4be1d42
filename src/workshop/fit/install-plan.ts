/*
 * Works out which parts must go on, come off or be bought before an asked part fits, and later
 * carries that plan out. planoInstalar hands a copy of the build to a Planejador, whose visita
 * calls itself for each prerequisite and writes accepted parts into that copy, so later checks see
 * them as fitted. The steps therefore stand in fitting order, and the side effects are derived
 * from them against the untouched build. executarPlano takes the finished plan, puts its purchases
 * into the stock first, then fits step by step and reports only when every step went through.
 */
import { ehAwd, part, turboNoBuild } from "../../catalogue";
import type { Build } from "../../core";
import { ajustaColetorEsc, buildOf, qtdEstoque, receberItem, SERIE } from "../../save";
import { ecuAceita3Step, reservServe } from "../../sim";
import { toast } from "../../shell";
import type { PassoDoPlano, PlanoInstalar } from "../hooks";
import { registraObra } from "../panels/bodywork-jobs";
import { nomeSemNota } from "./exhaust-header";
import { instalarPeca } from "./fit-part";
import { bloqueioInstalar } from "./fitting-order";
import { type PecaPedida, pecasDe } from "./fit-question";
import { passoPrevio } from "./prerequisites";
import { enumera } from "../../i18n";

/**
 * Depth starts at 0 for the asked part, so a chain may be six parts deep; a seventh gives up. This
 * also ends prerequisites that ask for each other in a circle.
 */
const FUNDO_MAX = 5;
/**
 * Each pass may plan one direct prerequisite and then asks again, so a part can have seven of them
 * and still be placed on the eighth pass.
 */
const TENTATIVAS = 8;
const COMPLICADA = "Combinação de peças complicada demais.";

type Efeito = PlanoInstalar["efeitos"][number];

const nomeDe = (cat: string, id: string | undefined): string => part(cat, id)?.nome ?? id ?? "";

/**
 * True for a part that is set and is not the factory one. As a type guard it also lets callers
 * pass the id on as a plain string.
 */
const paga = (cat: string, id: string | undefined): id is string => !!id && !SERIE(cat, id);

/** The chain of parts towards the asked one, worked out on a build of its own. */
class Planejador {
  readonly passos: PassoDoPlano[] = [];
  /**
   * Stock units that earlier steps have claimed, keyed "cat:id". The stock itself is not touched
   * while planning, so this count keeps one unit from serving two steps.
   */
  private readonly reservadas = new Map<string, number>();

  /**
   * The build passed in is written to by poe, so the caller must hand over a copy.
   */
  constructor(
    private readonly car: string,
    private readonly b: Build,
  ) {}

  private naMao(cat: string, id: string): boolean {
    // With one unit in stock and none claimed, 1 > 0 means it is at hand; once a step has claimed
    // it, 1 > 1 fails and the next step buys. Factory parts need no stock.
    return SERIE(cat, id) || qtdEstoque(cat, id) > (this.reservadas.get(`${cat}:${id}`) ?? 0);
  }

  /** A double turbo asks for the intercooler, and the intercooler for a turbo: they go on together. */
  private vaiComIntercooler(cat: string, p: PecaPedida): boolean {
    // Matters only for the two double kinds, and only while no intercooler is fitted; otherwise
    // the usual check decides alone.
    if (cat !== "turbo" || (p.tipo !== "bi" && p.tipo !== "comp") || (this.b.ic && this.b.ic !== "none")) return false;
    const front = part("ic", "front");
    // Both halves must hold: the intercooler is refused on the build as it is, and the turbo would
    // pass if the intercooler were counted as present. If the intercooler could go on alone, it
    // becomes an ordinary prerequisite instead.
    return (
      !!front &&
      !!bloqueioInstalar(this.car, "ic", front, this.b) &&
      !bloqueioInstalar(this.car, cat, p, this.b, { comIc: true })
    );
  }

  /**
   * Records a step and applies it to the working build. A part from the stock is reserved and
   * costs 0; a bought one carries its catalogue price, or 0 where it has none.
   */
  private poe(cat: string, id: string, p: PecaPedida): void {
    const compra = !this.naMao(cat, id);
    if (!compra && !SERIE(cat, id)) {
      const chave = `${cat}:${id}`;
      this.reservadas.set(chave, (this.reservadas.get(chave) ?? 0) + 1);
    }
    this.passos.push({ cat, id, compra, preco: compra ? (p.preco ?? 0) : 0, nome: p.nome ?? id });
    // The next bloqueioInstalar must see this part as fitted, or visita would keep meeting the
    // same refusal.
    (this.b as unknown as Record<string, string>)[cat] = id;
    if (cat === "pneu" && ehAwd(this.b)) delete this.b.pneuL;
  }

  /** Plans a part with all that it needs; the refusal that stands in its way, or null. */
  visita(cat: string, id: string, fundo = 0): string | null {
    if (fundo > FUNDO_MAX) return COMPLICADA;
    const p: PecaPedida = part(cat, id) ?? { id };
    // The refusal is asked for again after each prerequisite, since meeting one need can bring up
    // the next. ProMod, for instance, asks for the tubs, then the tubular chassis, then the
    // suspension, one per pass.
    for (let i = 0; i < TENTATIVAS; i++) {
      const recusa = bloqueioInstalar(this.car, cat, p, this.b);
      const juntoComIc = !!recusa && this.vaiComIntercooler(cat, p);
      if (!recusa || juntoComIc) {
        this.poe(cat, id, p);
        // The turbo is already in the working build here, so the intercooler that follows is
        // checked against a car that has one.
        return juntoComIc ? this.visita("ic", "front", fundo + 1) : null;
      }
      const antes = passoPrevio(this.car, cat, p, this.b);
      // With no way forward, or one that leads back to this very part, the original refusal is the
      // answer; following it would only recurse.
      if (!antes || (antes.cat === cat && antes.id === id)) return recusa;
      const falha = this.visita(antes.cat, antes.id, fundo + 1);
      if (falha) return falha;
    }
    return COMPLICADA;
  }
}

const tipoDoTurbo = (id: string): string => part("turbo", id)?.tipo ?? "";

const sai = (cat: string, id: string, resto = ""): Efeito => ({
  cat,
  id,
  nome: nomeDe(cat, id),
  sai: true,
  nota: `sai e vai para o estoque${resto}`,
});

/** The exhaust header follows the turbo. */
function coletorQueEntra(car: string, b: Build, passos: readonly PassoDoPlano[]): Efeito | null {
  // A header that the plan fits as a step of its own is already listed there, so it is not
  // reported again as a consequence.
  if (passos.some(({ cat }) => cat === "coletorEsc")) return null;
  // Replays the steps on a copy, letting the header adjust after each turbo step, and compares the
  // result with the header fitted now. The part must be set before the adjustment, which reads the
  // new turbo from the build.
  const depois = { ...b };
  for (const { cat, id } of passos) {
    pecasDe(depois)[cat] = id;
    if (cat === "turbo") ajustaColetorEsc(car, depois, { estoque: true });
  }
  const id = depois.coletorEsc;
  if (id === b.coletorEsc) return null;
  return {
    cat: "coletorEsc",
    id,
    nome: nomeDe("coletorEsc", id),
    doEstoque: paga("coletorEsc", id),
    nota: paga("coletorEsc", b.coletorEsc) ? `o ${nomeSemNota("coletorEsc", b.coletorEsc)} vai para o estoque` : "",
  };
}

/** Consequences that are no steps of their own. */
function efeitosDe(car: string, b: Build, passos: readonly PassoDoPlano[]): Efeito[] {
  // A category can occur twice, as with the chassis going to tubular and then to ProMod; only the
  // last one is what the car ends up with.
  const novo = (cat: string): string | undefined => passos.findLast((passo) => passo.cat === cat)?.id;
  const efeitos: Efeito[] = [];
  const coletor = coletorQueEntra(car, b, passos);
  if (coletor) efeitos.push(coletor);

  const turbo = novo("turbo");
  // Reported only when the kind changes. A turbo of the same kind, or plain removal, adds no
  // effect here.
  if (turbo && turbo !== "none" && b.turbo !== "none" && tipoDoTurbo(turbo) !== tipoDoTurbo(b.turbo))
    efeitos.push(sai("turbo", b.turbo));
  const ecu = novo("ecu");
  if (ecu && !ecuAceita3Step(ecu) && paga("step3", b.step3))
    efeitos.push(sai("step3", b.step3, " (com módulo não precisa)"));
  const bomba = novo("bomba");
  // The old reservoir is tested against the new pump on a throwaway build. If the plan brings its
  // own reservoir, the old one is not judged.
  if (bomba && !novo("reserv") && paga("reserv", b.reserv) && !reservServe(b.reserv, { ...b, bomba }))
    efeitos.push(sai("reserv", b.reserv, " (não serve com esta bomba)"));
  if (turbo && paga("wgSaida", b.wgSaida) && !turboNoBuild({ ...b, turbo }))
    efeitos.push(sai("wgSaida", b.wgSaida, " (sem turbina não tem wastegate)"));
  if (turbo === "none" && paga("ic", b.ic)) efeitos.push(sai("ic", b.ic, " (não tem o que resfriar)"));
  if (novo("nitro") === "nao" && paga("aqNitro", b.aqNitro))
    efeitos.push(sai("aqNitro", b.aqNitro, " (é da garrafa de nitro)"));
  return efeitos;
}

/**
 * What it takes to fit a part: what goes on or comes off before it, what must be bought, and what follows from it.
 * Changes nothing.
 */
export function planoInstalar(car: string, cat: string, id: string, b = buildOf(car)): PlanoInstalar {
  // The copy keeps the build that was passed in unchanged, and efeitosDe below still needs it as
  // the state before the plan.
  const planejador = new Planejador(car, { ...b });
  const erro = planejador.visita(cat, id);
  const { passos } = planejador;
  const compras = passos.filter(({ compra }) => compra);
  return {
    erro,
    passos,
    extras: passos.slice(0, -1),
    compras,
    custo: compras.reduce((soma, { preco }) => soma + preco, 0),
    efeitos: erro ? [] : efeitosDe(car, b, passos),
  };
}

function conta({ extras, efeitos }: PlanoInstalar): void {
  const entram = efeitos.filter((efeito) => !efeito.sai);
  // The note was written for the plan, so "vai para" becomes "foi para" now that it has happened.
  // A header with a note reads "name (o old one foi para o estoque)".
  const trocados = [
    ...extras.map(({ nome }) => nome),
    ...entram.map(({ nome, nota }) => (nota ? `${nome} (${nota.replace("vai para", "foi para")})` : nome)),
  ];
  if (trocados.length) toast(`Também trocado: ${enumera(trocados)}`, "ok");
  for (const { nome, sai: saiu } of efeitos) if (saiu) toast(`${nome} saiu e foi para o estoque.`);
}

/**
 * Fits a plan whose purchases are paid. False when a step was refused: what was fitted stays, the rest waits in the
 * stock.
 */
export function executarPlano(car: string, plano: PlanoInstalar): boolean {
  for (const { cat, id, preco } of plano.compras) receberItem({ cat, id, pago: preco });
  const ultimo = plano.passos.length - 1;
  // every stops at the first refusal, so no later step is tried on a car that lacks an earlier
  // one. Only bought parts are given a condition of 100, and only the last step gets the axle and
  // is not silenced.
  const montou = plano.passos.every(({ cat, id, compra }, i) =>
    instalarPeca(car, cat, id, {
      plano: true,
      quieto: i < ultimo,
      ...(compra && { cond: 100 }),
      ...(i === ultimo && { eixo: plano.eixo }),
    }),
  );
  // After a refusal neither the messages nor the bodywork job are issued, though the steps before
  // it remain fitted.
  if (!montou) return false;
  conta(plano);
  registraObra(car, plano.passos);
  return true;
}
