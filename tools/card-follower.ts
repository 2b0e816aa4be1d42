/*
 * Carries out advice on a car by matching its sentence against two tables of patterns.
 * `fazOQueDiz` first tries `ORDENS`, whose entries name a value, a part or a number of presses; if
 * none of them matches, it tries `RUMOS`, which knows only a direction. Actions change the build
 * and tune in the `CarroDoAluno` they are given, or go through the workshop and the customer in
 * `S`. If the sentence also asks for a pull, a dyno sweep follows once the changes are in. Parts
 * or jets that can't be found or fitted throw, so advice that can't be followed doesn't pass
 * unnoticed.
 */
import { CAT, PARTS } from "../src/catalogue";
import { type Build, S, type Tune } from "../src/core";
import {
  guardaPuxada,
  paginaModuloDados,
  type PaginaEcu,
  valorNoMapa,
  bicosQueServem,
  bombasMaiores,
  gicleurs,
  vazaoDe,
} from "../src/dyno";
import { precoMecanico, trocaPecaCliente } from "../src/lessons";
import { instalarCaixa } from "../src/powertrain";
import { buildOf, climaDinamometro, mudaCorte, pagar, qtdEstoque, receberItem, remendarPneu } from "../src/save";
import { acertoSuspMecanico, compostoDe, dynoSweep, engineSpec, mapaBase, pressaoPolia } from "../src/sim";
import { compraAgora, compraEInstala, instalarPeca, pecasDe, planoInstalar } from "../src/workshop";

/** A car whose setup somebody changes who knows nothing but what the mentor's card says. */
export interface CarroDoAluno {
  id: string;
  b: Build;
  t: Tune;
  /**
   * Decides where another jet may come from in `mexeMistura`: the whole list of `gicleurs()` for a
   * customer's car, otherwise just the sizes in `S.gic.p`.
   */
  cliente: boolean;
}

/** Presses the module's key that steps all cells of a page's first map. */
function aperta({ id, b, t }: CarroDoAluno, pag: PaginaEcu, sinal: string, vezes: number): void {
  const [{ arr, o }] = paginaModuloDados(pag, id, b, t).mapas;
  // The minus in the patterns is the typographic "−", not a hyphen. Whatever isn't "+" counts as
  // down here.
  const k = sinal === "+" ? 1 : -1;
  // A press goes over all cells before the next one begins, so the second press starts from what
  // `valorNoMapa` left after the first. `o.n` takes precedence over the array's length as the
  // number of cells. The function returns nothing; its effect is what it writes into `arr`.
  for (let n = 0; n < vezes; n++)
    for (let i = 0; i < (o.n ?? arr.length); i++) arr[i] = valorNoMapa(o.tudo!(arr[i], k), arr[i], o);
}

/** Turns the distributor no further than it must. */
const ateAJanela = (ponto: number, lo: number, hi: number): number => Math.max(lo, Math.min(hi, ponto));

/**
 * Matches the displayed name exactly, so a different spelling on the card throws here instead of
 * passing on an undefined id.
 */
const idDe = (cat: string, nome: string): string => {
  const p = PARTS[cat].find((q) => q.nome === nome);
  if (!p) throw new Error(`${nome} isn't among the parts`);
  return p.id;
};

/** The next larger one that fits the customer's car, for somebody who isn't told which. */
function trocaPorMaior(cat: "bomba" | "bicos"): void {
  // Needs a customer on the bench: without `S.cliente` the destructuring throws.
  const { car, b } = S.cliente!;
  const { vazao } = engineSpec(car, b);
  // The order of the lists decides which part is the next one up: the first larger pump, or the
  // first injector whose flow is strictly above `vazao`. An injector that merely equals it is
  // passed over.
  const maior = cat === "bomba" ? bombasMaiores(car, b)[0] : bicosQueServem(car, b).find((p) => vazaoDe(p) > vazao);
  if (!maior) throw new Error(`no larger ${cat} for ${car}`);
  trocaPecaCliente(cat, maior.id);
}

/** Has the workshop fit a part, and pays for what it takes. */
export function montaNoCofre(id: string, onde: string, nome: string): void {
  // The card gives the category's displayed title, while the workshop wants its key. A title that
  // isn't in `CAT` throws in this destructuring.
  const [cat] = CAT.find(([, nomeDaCat]) => nomeDaCat === onde)!;
  const peca = idDe(cat, nome);
  // A gearbox goes its own way: one in stock is installed, otherwise it is bought. Other
  // categories are bought and installed in one step along the plan from `planoInstalar`.
  if (cat !== "caixa") compraEInstala(id, cat, peca, planoInstalar(id, cat, peca));
  else if (qtdEstoque(cat, peca)) instalarCaixa(id, peca);
  else compraAgora(id, peca);
  // None of the three calls above has its result looked at. Reading the build again catches a
  // refusal in whichever branch was taken.
  if (pecasDe(buildOf(id))[cat] !== peca) throw new Error(`${nome} can't be fitted`);
}

/**
 * `m` is the whole match, with the full text at index 0. That is why the actions skip the first
 * element and take their groups from index 1.
 */
type Ordem = readonly [quando: RegExp, faz: (c: CarroDoAluno, m: string[]) => void];

/**
 * Every entry that matches runs, in this order, so one sentence can set jet and timing together.
 * Patterns that would overlap exclude each other: `(?!uma maior)` keeps the entry for a named pump
 * away from "uma maior". For a timing window, "Ponto 10° → 14° a 16°" moves 10 to 14 and 18 to 16
 * but leaves 15 alone; without a second number, `hi` equals `lo` and the value is exact.
 */
const ORDENS: readonly Ordem[] = [
  [/^Calibragem /, ({ b, t }) => void (t.psi = compostoDe(b.pneu).ideal)],
  [/^Pneu furado: remende/, ({ id }) => void remendarPneu(id)],
  [/TUDO ([+−]) (\d+) vez(?:es)? no mapa principal/, (c, [, s, n]) => aperta(c, "inj", s, +n)],
  [/(?:Mapa principal|MAPA PRINCIPAL): TUDO ([+−]) (\d+) vez/, (c, [, s, n]) => aperta(c, "inj", s, +n)],
  [/TUDO ([+−]) (\d+) vez(?:es)? no ponto por rotação/, (c, [, s, n]) => aperta(c, "ign", s, +n)],
  [/^Mapa de injeção: TUDO ([+−]) (\d+)\./, (c, [, s, n]) => aperta(c, "inj", s, +n)],
  [/^Mapa de ignição: TUDO ([+−]) (\d+)\./, (c, [, s, n]) => aperta(c, "ign", s, +n)],
  [/mapa de injeção \(um toque em TUDO ([+−])\)/, (c, [, s]) => aperta(c, "inj", s, 1)],
  [/(?:Mapa de ignição|PONTO POR ROTAÇÃO): TUDO ([+−]) (\d+) vez/, (c, [, s, n]) => aperta(c, "ign", s, +n)],
  [/GERAR MAPA BASE/, ({ id, b, t }) => void mapaBase(id, b, t)],
  [/Troque o gicleur (?:principal )?\d+ pelo (\d+)/, ({ t }, [, g]) => void (t.gic = +g)],
  [/(?:: | e )gicleur (\d+)/, ({ t }, [, g]) => void (t.gic = +g)],
  [/Compre o gicleur principal (\d+)/, (_, [, g]) => receberItem({ cat: "gp", id: g })],
  [
    /Ponto (?:inicial: de )?\d+° (?:→|para) (\d+)°(?: a (\d+)°)?/,
    ({ t }, [, lo, hi = lo]) => void (t.ponto = ateAJanela(t.ponto, +lo, +hi)),
  ],
  [/(?:: | e )ponto (\d+)°/, ({ t }, [, p]) => void (t.ponto = +p)],
  [/^A bomba não dá conta: troque por uma maior/, () => trocaPorMaior("bomba")],
  [/^Bicos no limite.*: troque por bicos maiores/, () => trocaPorMaior("bicos")],
  [
    /^A bomba não dá conta: troque por (?!uma maior)(.+) no Cofre/,
    (_, [, nome]) => trocaPecaCliente("bomba", idDe("bomba", nome)),
  ],
  [
    /^Bicos no limite.*: troque por (?!bicos maiores)(.+) no Cofre/,
    (_, [, nome]) => trocaPecaCliente("bicos", idDe("bicos", nome)),
  ],
  [
    /Na Internet, em (Bomba de combustível|Bicos injetores): (.+) \(R\$/,
    (_, [, onde, nome]) => {
      const cat = onde === "Bicos injetores" ? "bicos" : "bomba";
      receberItem({ cat, id: idDe(cat, nome) });
    },
  ],
  [
    /((?:[^.]|\.\d)+) no estoque: instale no Cofre, em (Bomba de combustível|Bicos injetores)/,
    ({ id }, [, nome, onde]) => {
      // The name's pattern lets a full stop through only before a digit, so "1.6" stays whole
      // while the end of the previous sentence cuts the name off. The space after that full stop
      // is still captured, hence `trim()`.
      const cat = onde === "Bicos injetores" ? "bicos" : "bomba";
      if (!instalarPeca(id, cat, idDe(cat, nome.trim()))) throw new Error(`${nome} can't be fitted`);
    },
  ],
  [
    /^(Bomba de combustível|Bicos injetores|Wastegate|Módulo): troque por (.+)\.$/,
    ({ id }, [, onde, nome]) => montaNoCofre(id, onde, nome),
  ],
  [/De graça no Cofre, em ([^:]+): (.+)\.$/, ({ id }, [, onde, nome]) => montaNoCofre(id, onde, nome)],
  [/[Pp]onha (\d+) kg de lastro/, ({ t }, [, kg]) => void (t.lastro = +kg)],
  [/falta peso na frente/, ({ t }) => void (t.lastroPos = "frente")],
  [/baixe o shot para (\d+) cv/, ({ t }, [, cv]) => void (t.nitro = { ...t.nitro, shot: +cv })],
  [
    /suba o giro mínimo para ([\d.]+) rpm/,
    ({ t }, [, rpm]) => void (t.nitro = { ...t.nitro, rpmMin: Number(rpm.replace(".", "")) }),
  ],
  [/^Tire o lastro/, ({ t }) => void (t.lastro = 0)],
  [/baixe para ([\d.]+) rpm/, ({ t }, [, rpm]) => void mudaCorte(t, Number(rpm.replace(".", "")))],
  [
    /[Bb]aixe a pressão alvo para no máximo ([\d,]+) bar/,
    ({ t }, [, bar]) =>
      void (t.boostGear = t.boostGear.map((marcha) => Math.min(marcha, Number(bar.replace(",", "."))))),
  ],
  [/(?:Suba|[Bb]aixe) o parafuso da wastegate para (\d)/, ({ t }, [, v]) => void (t.parafuso = +v)],
  [
    /^A suspensão está sem acerto|^A frente sobe demais.* o mecânico/,
    ({ id, b, t }) => {
      // Payment comes before the work, so a car whose owner can't pay keeps its setup.
      if (!pagar(precoMecanico("susp", id, b, t))) throw new Error("no money for the mechanic");
      acertoSuspMecanico(id, b, t, { piloto: "assistido" });
    },
  ],
  [
    /[Ss]uba a pressão alvo para ([\d,]+) bar em todas as marchas/,
    ({ t }, [, bar]) => void (t.boostGear = t.boostGear.map(() => Number(bar.replace(",", ".")))),
  ],
  [
    /a polia de ([\d,]+) bar/,
    ({ id, b, t }, [, bar]) => {
      const e = engineSpec(id, b);
      // One step of the screw counts as a tenth of a bar. With 0.9 bar now and "1,2" on the card,
      // the difference times ten is just under 3 in floating point; rounding makes it 3 steps,
      // added to where the screw already stands.
      t.parafuso += Math.round(10 * (Number(bar.replace(",", ".")) - pressaoPolia(e, t)));
    },
  ],
  [/[Ss]uba a pressão no parafuso|polia menor no compressor/, ({ t }) => void t.parafuso++],
];

/** Presses or degrees: what somebody tries who is only told the direction. */
const AOS_POUCOS = 2;

/** Which way mixture and timing of a tune went last. */
const FOI = new WeakMap<Tune, Record<string, "+" | "−">>();

/** Who is sent back went too far: by half of it. */
function quanto({ t }: CarroDoAluno, oque: "mistura" | "ponto", sinal: "+" | "−"): number {
  const foi = FOI.get(t) ?? {};
  // Stored before the return, so the next call compares with this direction. The spread keeps the
  // other key, as mixture and timing have separate histories.
  FOI.set(t, { ...foi, [oque]: sinal });
  // A first move counts as going on in the same direction. The sequence +, +, −, − gives 2, 2, 1,
  // 2: only the turn itself is halved.
  return (foi[oque] ?? sinal) === sinal ? AOS_POUCOS : AOS_POUCOS / 2;
}

/**
 * With injection the map moves by `quanto` presses. With a carburettor one call moves one jet
 * size, and no direction is remembered.
 */
function mexeMistura(c: CarroDoAluno, sinal: "+" | "−"): void {
  if (engineSpec(c.id, c.b).injecao) {
    aperta(c, "inj", sinal, quanto(c, "mistura", sinal));
    return;
  }
  const { t } = c;
  const caixinha = c.cliente ? gicleurs() : S.gic.p;
  // Gives the neighbouring size only if the list is ascending: from 125 in 120, 125, 130, "+"
  // finds 130 and "−" finds 120. Both comparisons are strict, so the jet already fitted is never
  // chosen again.
  const novo = sinal === "+" ? caixinha.find((g) => g > t.gic) : caixinha.findLast((g) => g < t.gic);
  if (!novo) throw new Error(`no other jet than ${t.gic} at hand`);
  t.gic = novo;
}

function mexePonto(c: CarroDoAluno, sinal: "+" | "−"): void {
  // Asked before the branch, so the direction is remembered for a map and for a distributor alike.
  const graus = quanto(c, "ponto", sinal);
  // Without an ECU the distributor itself turns, held between 0 and 24 degrees: 23 plus 2 stops at
  // 24.
  if (c.b.ecu !== "none") aperta(c, "ign", sinal, graus);
  else c.t.ponto = ateAJanela(c.t.ponto + (sinal === "+" ? graus : -graus), 0, 24);
}

/**
 * Several patterns drop the first letter so that they match at the start of a sentence and within
 * it: "nriqueça" covers "Enriqueça" and "enriqueça".
 */
const RUMOS: readonly Ordem[] = [
  [/gicleur maior|Gicleur maior no|nriqueça/, (c) => mexeMistura(c, "+")],
  [/gicleur menor|Gicleur menor no|mpobreça/, (c) => mexeMistura(c, "−")],
  [/diante |ais avanço|onha avanço/, (c) => mexePonto(c, "+")],
  [/trase |ire (?:um pouco de )?(?:avanço|ponto)/, (c) => mexePonto(c, "−")],
];

const PUXE = /^Puxe|[Pp]uxe (?:de novo|o carro)/;

/** Does what a sentence says, to the letter; false when it asks for nothing that a hand can do. */
export function fazOQueDiz(c: CarroDoAluno, texto: string): boolean {
  const segue = (ordens: readonly Ordem[]): boolean => {
    // Matches are collected before any action runs. The result says whether something matched, not
    // whether a value changed.
    const ditas = ordens.flatMap(([quando, faz]) => {
      const m = quando.exec(texto);
      return m ? [() => faz(c, [...m])] : [];
    });
    for (const faz of ditas) faz();
    return ditas.length > 0;
  };
  // A direction counts only when no exact order matched; otherwise a sentence that gives both
  // would move the car twice.
  const fez = segue(ORDENS) || segue(RUMOS);
  if (!PUXE.test(texto)) return fez;
  // Comes after the changes, so that the stored pull shows the car as the sentence left it.
  guardaPuxada(c, dynoSweep(c.id, c.b, c.t, climaDinamometro()));
  return true;
}

/** The customer's car on the bench. */
export const doCliente = (): CarroDoAluno => {
  // `b` and `t` are the objects in `S.cliente` themselves, not copies, so what the orders write
  // lands on the customer's car.
  const { car, b, t } = S.cliente!;
  return { id: car, b, t, cliente: true };
};
