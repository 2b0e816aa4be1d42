/*
 * Answers whether a part may go on a car as it is built now, with one sentence for the player or
 * null. General suitability is asked first; then the question is packed once and passed down a
 * single list of rules, where the first sentence wins. The rules see the build before the part is
 * written into it, so two parts that exclude each other need a rule from each side, or the order
 * of fitting would get round the ban. Unless a rule returns a sentence, the next one is asked.
 */
import { categoriaStreet } from "../../powertrain";
import {
  alimInj,
  CATS_DO_MOTOR,
  cabFluxoCruzado,
  canaisAmp,
  compNoBuild,
  ehITB,
  icCarro,
  limiteTurbina,
  part,
  soPista,
  turboNoBuild,
  carroCurto,
} from "../../catalogue";
import { type Build, ganchos } from "../../core";
import { BOMBAS_INJECAO } from "../../save";
import { compoundNoBuild, reservServe } from "../../sim";
import { type PecaPedida, type Pergunta, pergunta, primeiraRecusa, type Regra } from "./fit-question";
import { bloqueioEstrutura } from "./one-way-bodywork";
import { compativel } from "./suitability";

/** Heads that can carry the wildest camshaft. */
export const CABECOTES_DE_PONTA = ["racing", "v16", "v20"];

/**
 * True for a compressor too, since it sits in the same category as the turbos. A missing field and
 * "none" both mean aspirated.
 */
export const temSobre = (b: Build): boolean => !!b.turbo && b.turbo !== "none";
export const temModulo = (b: Build): boolean => !!b.ecu && b.ecu !== "none";
/**
 * This category writes its empty choice as "nao", not "none"; comparing with the wrong word would
 * make every car seem to have one.
 */
const temAmplificador = (b: Build): boolean => !!b.ampIgn && b.ampIgn !== "nao";
/**
 * The kind comes from the catalogue entry, so an id that isn't found there counts as no twin
 * turbo.
 */
const temBi = (b: Build): boolean => part("turbo", b.turbo)?.tipo === "bi";
const nitroSeco = (b: Build): boolean => !!part("nitro", b.nitro)?.seco;

/**
 * Asked before the other lists: parts that are fitted elsewhere, a car without an engine, a
 * missing module. The gearbox already on the car passes, with a missing field read as "serie".
 */
const NO_LUGAR_CERTO: readonly Regra[] = [
  ({ cat }) => cat === "motor" && "Motor completo se instala na Troca de motor.",
  ({ cat, p, b }) =>
    cat === "caixa" &&
    p.id !== (b.caixa || "serie") &&
    "Câmbio se instala na Oficina, em Câmbio (com o kit de adaptação).",
  ({ cat, b }) =>
    b.falta?.includes("motor") && CATS_DO_MOTOR.includes(cat) && "O carro está sem motor: instale um motor primeiro.",
  ({ p, b }) => p.req === "ecu" && !temModulo(b) && "Instale um módulo de injeção primeiro.",
  ({ cat, p, b }) => {
    // A tank that works with the present pump passes at once. Below, the id only picks the
    // sentence, and whatever is neither "cash" nor "surge" gets the one about two pumps.
    if (cat !== "reserv" || reservServe(p.id, b)) return null;
    if (p.id === "cash") return "O cash tank pede bomba elétrica: a bomba mecânica de série não puxa da caixa.";
    return p.id === "surge"
      ? "O surge tank pede a bomba de alta vazão."
      : "O surge tank duplo pede as duas bombas em paralelo.";
  },
];

/**
 * The hitch and the tubular chassis exclude each other: the hook speaks for the hitch, and the
 * second rule stops the chassis while a hitch is on. Without a hook installed the optional call
 * gives undefined, which is no refusal. The trailer is refused whatever the build.
 */
const REBOQUE: readonly Regra[] = [
  ({ id, cat, p, b }) => cat === "engate" && p.id !== "nao" && ganchos.motivoSemEngate?.(id, b),
  ({ cat, p, b }) =>
    cat === "chassi" &&
    (p.id === "tubular" || p.id === "promod") &&
    !!b.engate &&
    b.engate !== "nao" &&
    "Tire o engate de reboque antes: o chassi tubular não tem onde prender.",
  ({ cat }) =>
    cat === "carretinha" &&
    "A carretinha fica na garagem: não é peça de um carro só. Ela serve a qualquer carro seu com engate.",
];

/**
 * The "weber" pair and forced induction are barred from both sides, so neither can slip in by
 * being fitted first. The second sentence names the compressor or the turbine, whichever the car
 * has.
 */
const CARBURADOR_LATERAL: readonly Regra[] = [
  ({ cat, p, b }) =>
    cat === "turbo" &&
    p.id !== "none" &&
    b.alim === "weber" &&
    "O par de carburadores laterais é para aspirado: com turbo ou compressor, use o carburador duplo progressivo ou a injeção.",
  ({ cat, p, b }) =>
    cat === "alim" &&
    p.id === "weber" &&
    temSobre(b) &&
    `Tire ${compNoBuild(b) ? "o compressor" : "a turbina"} antes: o par de carburadores laterais é para aspirado.`,
];

const FAISCA_PRO: readonly Regra[] = [
  ({ cat, p, b, familia: { cil } }) => {
    // Taking the amplifier off is free; the demands below are only for fitting one.
    if (cat !== "ampIgn" || p.id === "nao") return null;
    // Coils, then module, then channels: the player hears of one missing thing at a time, and the
    // channel count matters only once the other two are there.
    if (b.ign !== "bobinas")
      return "O Faísca Pro amplifica a faísca de cada bobina: instale as bobinas individuais antes.";
    if (!temModulo(b)) return "O Faísca Pro é comandado pelo módulo: instale um módulo de injeção antes.";
    // The count must match exactly; an amplifier with channels to spare is refused as well.
    return (
      p.canais !== canaisAmp(cil) &&
      `Este é de ${p.canais} canais e o motor tem ${cil} cilindros: um canal por cilindro.`
    );
  },
  ({ cat, p, b }) => {
    // The other side of the rule above: while an amplifier is on, its coils and its module have to
    // stay. Swapping one module for another still passes, because only "none" is refused.
    if (!temAmplificador(b)) return null;
    if (cat === "ign" && p.id !== "bobinas")
      return "Tire o Faísca Pro antes: ele só funciona com as bobinas individuais.";
    return cat === "ecu" && p.id === "none" && "Tire o Faísca Pro antes: ele é comandado pelo módulo.";
  },
];

/** Why the model has no place for that kind of intercooler. */
function semLugarParaIC({ id, cat, p }: Pergunta): string | false {
  // Removal needs no room. Whether the engine can do without the intercooler is asked in another
  // list.
  if (cat !== "ic" || p.id === "none") return false;
  // Comes before the look at single places, so these cars refuse every kind with the same reason.
  if (soPista(id))
    return `Não há lugar para intercooler no ${carroCurto(id)}: o compressor fica em cima do motor, e o ar entra direto.`;
  const lugar = icCarro(id);
  // Each kind has its own place, so a car may refuse "front" and still take "cofre" or "aragua".
  switch (p.id) {
    case "cofre":
      return !lugar.cofre && `Não cabe dentro do cofre do ${carroCurto(id)}: é apertado demais. Use o frontal.`;
    case "front":
      return (
        !lugar.front &&
        `O ${carroCurto(id)} tem o motor atrás: o cano até o para-choque da frente não compensa. Use o de dentro do cofre ou o ar-água.`
      );
    case "aragua":
      return !lugar.aragua && `Não tem lugar para o reservatório de gelo no ${carroCurto(id)}.`;
    case "fabrica":
      return !lugar.fabrica && `O ${carroCurto(id)} não sai de fábrica com intercooler.`;
    // A kind without a case here isn't refused for lack of room.
    default:
      return false;
  }
}

/**
 * Room comes before the demand for a turbo: a car that can't hold the intercooler shouldn't send
 * the player off to buy a turbo first. Nitromethane and the injection pumps are refused here on a
 * carburettor, and the last rule keeps them from being left on one.
 */
const ALIMENTACAO: readonly Regra[] = [
  semLugarParaIC,
  ({ cat, p, b }) =>
    cat === "ic" &&
    p.id !== "none" &&
    !temSobre(b) &&
    "Intercooler só com turbo ou compressor: no aspirado não tem ar quente de pressão para resfriar.",
  ({ cat, p, b }) =>
    cat === "aqNitro" &&
    p.id !== "nao" &&
    (!b.nitro || b.nitro === "nao") &&
    "O aquecedor é da garrafa de nitro: instale o kit de nitro antes.",
  ({ cat, p, b }) =>
    cat === "comb" &&
    p.id === "nitrometano" &&
    !alimInj(b.alim) &&
    "Nitrometano só com injeção: o carburador não dá a vazão nem o controle da mistura. Instale o kit de injeção ou as borboletas.",
  ({ cat, p, b }) =>
    cat === "bomba" &&
    BOMBAS_INJECAO.includes(p.id) &&
    !alimInj(b.alim) &&
    "Essa bomba alimenta injeção: no carburador a agulha da cuba não segura essa vazão. Instale o kit de injeção antes.",
  ({ cat, p, b }) => {
    // Only a change to a feed without injection goes on. The fuel is named before the pump, so a
    // car with both reads about the pump after the fuel is changed.
    if (cat !== "alim" || alimInj(p.id)) return null;
    if (b.comb === "nitrometano") return "Com nitrometano o carro precisa de injeção: troque o combustível antes.";
    return BOMBAS_INJECAO.includes(b.bomba) && "Com essa bomba o carro precisa de injeção: troque a bomba antes.";
  },
];

const SOBREALIMENTACAO: readonly Regra[] = [
  ({ cat, p, b }) =>
    cat === "alim" && ehITB(p.id) && temSobre(b) && `Tire ${compNoBuild(b) ? "o compressor" : "a turbina"} antes.`,
  ({ cat, p, b, comIc }) => {
    // With `comIc` the intercooler is promised as the next step. Without that exception the two
    // could never be fitted, as the intercooler itself is refused on an aspirated engine.
    if (cat !== "turbo" || comIc || (b.ic && b.ic !== "none")) return null;
    if (p.tipo === "bi") return "O bi-turbo pede o intercooler (os canos das duas turbinas passam por ele).";
    return p.tipo === "comp" && "O compound pede o intercooler (o ar sai muito quente das duas turbinas em série).";
  },
  ({ cat, p, b }) => {
    // Keeps the promise afterwards: the intercooler can be swapped for another, but not taken off
    // under a twin turbo or a compound.
    if (cat !== "ic" || p.id !== "none") return null;
    if (temBi(b)) return "O bi-turbo precisa do intercooler.";
    return compoundNoBuild(b) && "O compound precisa do intercooler.";
  },
];

/**
 * Module, injectors and feed hold each other in place. The module can't leave under injection, so
 * the feed has to be changed first.
 */
const INJECAO: readonly Regra[] = [
  ({ cat, p, b }) => cat === "ecu" && p.id === "none" && alimInj(b.alim) && "A injeção precisa de módulo.",
  ({ cat, p, b }) => {
    // The two flags must agree. A turbo header on an aspirated car is true against false and is
    // refused; a plain header without the flag counts as false and passes there. Since a turbo
    // header can't be fitted ahead of its turbine, the header is changed together with the turbo.
    if (cat !== "coletorEsc" || !!p.turbo === turboNoBuild(b)) return null;
    return p.turbo
      ? "Coletor de turbo: só serve com turbina (ao instalar a turbina, o coletor de turbo entra junto)."
      : "Com turbo só serve coletor de turbo: para usar este, tire a turbina antes.";
  },
  ({ cat, p, b }) => {
    if (cat !== "bicos") return null;
    // Under injection any real set of injectors passes, and only the empty choice is refused.
    // Without it the reverse holds, except that "dz" accepts both.
    if (alimInj(b.alim)) return p.id === "nenhum" && "A injeção precisa de bicos.";
    return (
      p.id !== "nenhum" &&
      b.alim !== "dz" &&
      "Carburado não usa bico injetor: o combustível entra pelo gicleur. Para usar bicos, instale o kit de injeção."
    );
  },
  ({ p, b }) => p.req === "inj" && b.alim !== "inj" && "Esse coletor é para o kit de injeção (corpo + flauta).",
];

/**
 * Mostly pairs seen from both sides: the 310° camshaft and its heads, the crossed manifold and
 * crossflow heads, the dry nitro kit and injection. A manifold other than the original allows no
 * feed but "inj", so even another kind of injection is refused until it is changed back.
 */
const CABECOTE_E_ADMISSAO: readonly Regra[] = [
  ({ cat, p, b }) =>
    cat === "comando" &&
    p.id === "c310" &&
    !CABECOTES_DE_PONTA.includes(b.cabecote) &&
    "O roletado 310° pede cabeçote racing, 16V ou 20V.",
  ({ cat, p, b }) =>
    cat === "cabecote" && !CABECOTES_DE_PONTA.includes(p.id) && b.comando === "c310" && "Tire o comando 310° antes.",
  ({ cat, p, b }) =>
    cat === "coletor" &&
    p.id === "cruzado" &&
    cabFluxoCruzado(b.cabecote) &&
    "O cabeçote de fluxo cruzado já tem a admissão do outro lado: use o plenum.",
  ({ cat, p, b }) =>
    cat === "cabecote" &&
    cabFluxoCruzado(p.id) &&
    b.coletor === "cruzado" &&
    "O coletor por cima da tampa sai antes (vai para o estoque): o cabeçote de fluxo cruzado já põe a admissão do outro lado.",
  ({ cat, p, b }) =>
    cat === "alim" &&
    p.id !== "inj" &&
    !!b.coletor &&
    b.coletor !== "original" &&
    "Volte o coletor de admissão para o original antes.",
  ({ cat, p, b }) =>
    cat === "tracao" &&
    p.id === "awd" &&
    !!b.barra &&
    b.barra !== "nao" &&
    "Tire a wheelie bar antes: no 4x4 a frente também puxa.",
  ({ cat, p, b }) =>
    cat === "nitro" &&
    p.seco &&
    !alimInj(b.alim) &&
    "O kit seco usa os bicos da injeção para o combustível do nitro: precisa de injeção com módulo.",
  ({ cat, p, b }) =>
    cat === "alim" &&
    !alimInj(p.id) &&
    nitroSeco(b) &&
    "O kit de nitro seco usa os bicos da injeção: tire ele antes (ou use o kit úmido).",
];

/** The compressor wheel is larger than the bay takes. */
export const naoCabeNoCofre = (id: string, p: PecaPedida, b: Build): boolean => (p.rotor ?? 0) > limiteTurbina(id, b);

/**
 * The radiator rule tests the car as if the radiator were already gone, because its category has
 * to be judged by the build that would result.
 */
const ESPACO: readonly Regra[] = [
  ({ id, cat, p, b }) => bloqueioEstrutura(id, cat, p, b),
  ({ id, cat, p, b }) =>
    cat === "radiador" &&
    p.id === "nenhum" &&
    categoriaStreet(id, { ...b, radiador: "nenhum" }) &&
    "Sem radiador só vale nas categorias de pista: carro de categoria Street precisa do radiador.",
  ({ cat, b }) =>
    cat === "press" &&
    !temSobre(b) &&
    "A pressurização é dos canos da turbina ou do compressor: esse motor é aspirado.",
  ({ id, cat, p, b }) => {
    // A wheel exactly as large as the limit still fits, and a part without a rotor size is never
    // refused here.
    if (cat !== "turbo" || !naoCabeNoCofre(id, p, b)) return null;
    // The middle of the sentence, shared by both endings: one turbine of 98 mm takes the singular,
    // a pair takes the plural and is told to choose a smaller kit.
    const cabe = `no cofre do ${carroCurto(id)}: com a lata original cabe até ${limiteTurbina(id, b)} mm. Corte a lata do cofre (Oficina, em Turbo e escape) ou escolha`;
    return p.tipo === "bi"
      ? `As turbinas de ${p.rotor} mm não cabem ${cabe} um kit menor.`
      : `A turbina de ${p.rotor} mm não cabe ${cabe} uma menor.`;
  },
];

/**
 * The order is what the player notices. On a car with the "weber" pair, a turbine that is also too
 * large is refused for the carburettors first, and its size comes up only after they are gone. A
 * new rule belongs where its sentence is the most useful first answer.
 */
const REGRAS: readonly Regra[] = [
  ...NO_LUGAR_CERTO,
  ({ cat, p, b }) => cat === "turbo" && p.id !== "none" && ehITB(b.alim) && "Borboletas individuais são para aspirado.",
  ...REBOQUE,
  ...CARBURADOR_LATERAL,
  ...FAISCA_PRO,
  ...ALIMENTACAO,
  ...SOBREALIMENTACAO,
  ...INJECAO,
  ...CABECOTE_E_ADMISSAO,
  ...ESPACO,
];

/** Why the part may not be fitted now, on this build: one sentence, or null. */
export const bloqueioInstalar = (
  id: string,
  cat: string,
  peca: PecaPedida,
  b: Build,
  o: { comIc?: boolean } = {},
): string | null => compativel(id, cat, peca, b) ?? primeiraRecusa(REGRAS, pergunta(id, cat, peca, b, !!o.comIc));
