/*
 * Decides whether a part can belong on a car and engine at all, apart from what else has to be
 * fitted first. compativel builds one Pergunta with the car, part, build and engine family, and
 * passes it through four tables of small rules joined into REGRAS. A rule answers with the
 * sentence shown to the player, or with a false value when it has nothing against the part. Engine
 * swaps take a path of their own before the tables. Without a build from the caller the stored one
 * is read, or the default when the car has none.
 */
import { motivoCaixa, motivoDiesel } from "../../powertrain";
import { CATS_SO_AGUA, ecuAceita3Step, reservVale } from "../../sim";
import { dadosVisuais } from "../../art";
import {
  aceitaAerofolio,
  acionamentoDe,
  CARS,
  defaultBuild,
  ehAwd,
  motivoCarroPista,
  motivoSemSaida,
  motorDeFam,
  nomesAerofolio,
  podeReceber,
  saidaDoEscape,
  turboNoBuild,
} from "../../catalogue";
import { type Build, S } from "../../core";
import { tr } from "../../i18n";
import { type PecaPedida, type Pergunta, pergunta, primeiraRecusa, type Regra } from "./fit-question";

/**
 * Some family names end in a full stop, and the sentences add their own; without this the message
 * would close with two.
 */
const semPonto = (nome: string): string => nome.replace(/\.$/, "");

const nomeFamilia = ({ familia }: Pergunta): string => semPonto(familia.nome);

/** Body, cooling, fuel system and what the whole car is. */
const DO_CARRO: readonly Regra[] = [
  ({ id, cat, p }) => motivoCarroPista(id, cat, p),
  ({ cat, familia }) =>
    CATS_SO_AGUA.includes(cat) &&
    familia.refrig === "ar" &&
    `O ${familia.nome} é refrigerado a ar: não tem água, radiador nem mangueira.`,
  ({ cat, fam, familia }) => {
    // The drive is looked up first because the message names it. Engines whose drive is "correia"
    // pass, and so does every category other than the belt.
    const acionamento = acionamentoDe(fam);
    return (
      cat === "correia" &&
      acionamento !== "correia" &&
      `O ${familia.nome} aciona o comando por ${acionamento}: não tem correia dentada.`
    );
  },
  ({ id, cat, p }) =>
    cat === "asa" && p.id !== "nao" && !aceitaAerofolio(id) && `Aerofólio só nestes carros: ${nomesAerofolio()}.`,
  ({ cat, p, b }) =>
    cat === "reserv" &&
    p.id !== "serie" &&
    !reservVale(b) &&
    "Com a bomba de competição o combustível vem da célula dela: não precisa de reservatório.",
  ({ cat, p, b }) =>
    cat === "wgSaida" &&
    p.id !== "junto" &&
    !turboNoBuild(b) &&
    "Só com turbina: blower e compressor centrífugo não têm wastegate, e o aspirado não tem pressão para aliviar.",
  ({ p, familia }) => p.diesel && !familia.diesel && "Só serve em motor a diesel.",
  ({ id, cat, p, b, familia }) => familia.diesel && motivoDiesel(id, cat, p, b, familia),
];

/** Cylinders and engine families that the part names. */
const DO_MOTOR: readonly Regra[] = [
  ({ p, familia }) => p.s6 && familia.cil === 6 && familia.layout === "v" && "Só serve no seis cilindros em linha.",
  ({ p, familia }) => p.s4 && familia.cil !== 4 && "Só serve no motor de 4 cilindros.",
  ({ p, familia }) => p.s6 && familia.cil !== 6 && "Só serve no motor de 6 cilindros.",
  ({ p, familia }) => p.s8 && familia.cil !== 8 && "Só serve no V8.",
  ({ p, fam }) =>
    p.fams && !p.fams.includes(fam) && `Só serve no ${p.fams.map((f) => motorDeFam(f).nome).join(tr(" e no "))}.`,
  (q) => {
    // A part without an exclusion list, or one whose list does not name this family, is accepted
    // by this rule.
    if (!q.p.nao?.includes(q.fam)) return null;
    // The V8 gets its own sentence because it points to what the player can use instead; the
    // others just get the family's name.
    return q.fam === "v8"
      ? "Não serve no V8: no V8 o de série já é o quádruplo (use os dois quádruplos)."
      : `Não serve no ${nomeFamilia(q)}.`;
  },
];

/**
 * Only parts marked semHatch are concerned, so every other part passes without the car being
 * looked at.
 */
function semTraseiraPropria({ id, p }: Pergunta): boolean {
  // Either a rear engine or a hatch in the car's drawing data rules the part out. A car missing
  // from both tables counts as having neither, so it is not refused here.
  return !!p.semHatch && (CARS[id]?.pos === "traseira" || !!dadosVisuais(id)?.hatch);
}

/** Drive, tail and suspension of the model. */
const DA_TRACAO: readonly Regra[] = [
  ({ id, p }) => p.fam && p.fam !== CARS[id]?.kind && `É para tração ${p.fam === "fwd" ? "dianteira" : "traseira"}.`,
  (q) =>
    semTraseiraPropria(q) &&
    "Só em sedã, cupê e picape de motor dianteiro: no hatch, na perua e no Besouro a traseira é outra.",
  ({ cat, p, b }) =>
    cat === "barra" &&
    p.id !== "nao" &&
    ehAwd(b) &&
    "Wheelie bar não vai no 4x4: a frente também puxa (tire o kit 4x4 antes).",
  ({ cat, p, b }) =>
    cat === "pneu" && p.id === "magrela" && ehAwd(b) && "No 4x4 o eixo livre também puxa: sem magrela.",
  ({ id, cat, p }) =>
    cat === "suspR" &&
    p.rwd &&
    CARS[id]?.kind !== "rwd" &&
    (p.id === "link4" ? "A barra de 4 links é para tração traseira." : "Ladder bar é para tração traseira."),
];

/** Categories with rules of their own. */
const DA_CATEGORIA: readonly Regra[] = [
  ({ cat, p, fam }) =>
    cat === "bloco" &&
    p.motor !== undefined &&
    p.motor !== fam &&
    `É de outro motor (${motorDeFam(p.motor).nome}). Para mudar de motor, use a Troca de motor.`,
  (q) => q.cat === "cabecote" && !q.familia.cabecotes.includes(q.p.id) && `Não serve no ${nomeFamilia(q)}.`,
  ({ cat, p, fam, familia }) => {
    // Only the crossflow manifold is judged; the other manifolds pass at once.
    if (cat !== "coletor" || p.id !== "cruzado") return null;
    // Asked before the general case, so that the V8 gets the explanation that fits its layout.
    // Both sentences lead to the plenum.
    if (fam === "v8") return "O V8 já tem a admissão no meio do V e o escape para fora: use o plenum.";
    // A head that already has intake and exhaust on opposite sides gains nothing from this
    // manifold; a family without that layout passes.
    return familia.cruzado && `O ${familia.nome} já tem admissão e escape em lados opostos: use o plenum.`;
  },
  ({ id, cat, p, b }) => cat === "saida" && motivoSemSaida(id, b, saidaDoEscape({ saida: p.id })),
  ({ cat, p, b }) =>
    cat === "relTurbo" && p.turbo && b.turbo === "none" && "Só marca com turbo ou compressor: instale a turbina antes.",
  ({ cat, p, familia }) =>
    cat === "relGiro" &&
    p.id !== "nao" &&
    !p.diesel &&
    familia.diesel &&
    "A escala não serve no diesel, que corta antes dos 6.000 rpm: use o Carcará Diesel 6 mil.",
  ({ cat, p, b }) =>
    cat === "step3" &&
    p.id !== "nao" &&
    !ecuAceita3Step(b.ecu) &&
    "Só para carro sem módulo ou com o Módulo 1: o Módulo 2 e o 3 já têm 2-step.",
  ({ id, cat, p }) => cat === "caixa" && motivoCaixa(id, p.id),
];

/**
 * The order sets which objection comes first when several apply: the car as a whole, then the
 * engine, then drive and suspension, and last the rules of single categories. A new rule belongs
 * in the table whose place gives the most useful sentence.
 */
const REGRAS: readonly Regra[] = [...DO_CARRO, ...DO_MOTOR, ...DA_TRACAO, ...DA_CATEGORIA];

/** Read as stored: asking must not create or repair a build. */
const montagemGuardada = (id: string): Build => (S && Object.hasOwn(S.builds, id) ? S.builds[id] : defaultBuild(id));

/** Whether the part suits this car and engine at all: a refusal in one sentence, or null. */
export function compativel(id: string, cat: string, peca: PecaPedida, b: Build = montagemGuardada(id)): string | null {
  // A whole engine is judged only by whether the car can receive it. The rules below compare a
  // part with the engine now fitted, which is the one that would leave. A part without a motor
  // value is asked about as an empty name.
  if (cat === "motor") return podeReceber(id, peca.motor ?? "") ? null : `Não cabe no ${CARS[id]?.nome ?? id}.`;
  // The engine family comes from the build given here, so the same part can be accepted before an
  // engine swap and refused after it. Callers that plan ahead should pass the build they have in
  // mind.
  return primeiraRecusa(REGRAS, pergunta(id, cat, peca, b));
}
