/*
 * Holds the table of race classes: each id leads to display texts and a `checa` that lists what a
 * car lacks, in sentences shown to the player, where an empty list lets the car in. Open classes
 * build the list here from `exige` and catalogue queries. National ones mostly hand their limits
 * to the shared checkers of race-class-checks, and `nacional` wraps them so that they judge only a
 * known car. The lists are joined in display order, so moving a check changes what the player
 * reads first. `regraDe` is the lookup for ids that may be unknown.
 */
import { cvNaRegra } from "../power-limits";
import { type Build, ganchos, linha, milhar, type Tune } from "../../core";
import { comandoDe } from "../../sim";
import {
  compNoBuild,
  ehAwd,
  ehProMod,
  rotorDe,
  tipoSobre,
  tracaoDe,
  CARS,
  cilDe,
  famDe,
  caixaOriginal,
  ehCarroFC,
  ehDragster,
  pneusTracao,
} from "../../catalogue";
import {
  checaDianteira,
  checaPeso,
  checaSeguranca,
  checaTraseira,
  checaTst,
  exige,
  type Falta,
  motor16v,
  semNitroCba,
  slickAlto,
} from "./race-class-checks";
import { modeloDe } from "../../core/unit-ids";

/**
 * Nothing ties `desc` to `checa`: a limit such as a weight or a turbine size stands in both, so a
 * change to one needs the same change in the other.
 */
export interface Regra {
  nome: string;
  /** The rule in a paragraph; {car:id} markers become names when the catalogue is installed. */
  desc: string;
  /** What the car lacks to enter, in the game's words; empty: it may. */
  checa(b: Build, id: string | null | undefined, t: Tune): Falta;
  /** National class of the CBA: it judges only a known car. */
  cba?: true;
  /** Regional rule. */
  regional?: true;
  /** Usual elapsed times. */
  tempo?: string;
  /** Runs only over this distance, m. */
  dist?: 402;
}

/** National classes in display order. */
export const CATS_CBA = ["dtr", "dtc", "dtb", "dta", "fld", "tst", "ttb", "tta", "flt", "fc", "drg"];

/** cv that a Funny Car must exceed. */
export const CV_MIN_FC = 3500;

/**
 * Adapts a checker that needs a car id to the wider signature of `checa`. A null, undefined or
 * empty id gives an empty list, the same answer as for a car that meets everything, so callers
 * can't take it as proof that the car was judged.
 */
const nacional =
  (checa: (b: Build, id: string, t: Tune) => Falta): Regra["checa"] =>
  (b, id, t) =>
    id ? checa(b, id, t) : [];

/**
 * Any kind of forced induction fails, because `tipoSobre` must be null; `compNoBuild` only picks
 * the wording. The function also serves directly as the `checa` of the "aspirado" class, which
 * passes an id and a tune that it ignores.
 */
const aspirado = (b: Build): Falta => exige(tipoSobre(b) === null, compNoBuild(b) ? "sem compressor" : "sem turbo");

/**
 * Shared by the two classes that run only over 402 m. They don't add `semNitroCba`, which would
 * refuse the nitromethane allowed here.
 */
const metanolOuNitro = (b: Build): Falta =>
  exige(b.comb === "metanol" || b.comb === "nitrometano", "metanol ou nitrometano");

/**
 * Returns one text with both the required and the measured power: 3400 cv gives "mais de 3.500 cv
 * (o seu tem 3.400)".
 */
function forcaDoFC(b: Build, id: string, t: Tune): Falta {
  const cv = cvNaRegra(id, b, t);
  // The limit itself is not enough: 3500 cv is refused and 3501 passes, in line with the "mais de"
  // of the text.
  if (cv > CV_MIN_FC) return [];
  return [`mais de ${milhar(CV_MIN_FC)} cv (o seu tem ${milhar(cv)})`];
}

/**
 * One array shared by DT-C, DT-B and DT-R, so it must not be changed in place. Drag radials have
 * an id of their own, "drag_radial", and are therefore refused.
 */
const RUA_OU_RADIAL = ["rua", "radial"];

/**
 * The key is the class id. Every entry of `CATS_CBA` needs a row here, and "livre" must stay
 * because `regraDe` falls back to it. The type promises a rule for any string, so a direct lookup
 * with an unknown id compiles but yields undefined.
 */
export const REGRAS: Record<string, Regra> = {
  livre: {
    nome: "Livre",
    desc: "Vale tudo.",
    checa: () => [],
  },
  original: {
    nome: "Original",
    desc: "Carburador de série, sem turbo, comando de série, pneu de rua, câmbio original, sem nitro.",
    // Judges cars without an id too: the camshaft timing and gearbox lookups then get an empty
    // string, and the rest reads the build alone. One driven tyre other than "rua" is enough to
    // fail. As `semNitroCba` is called without its second argument, it refuses nitromethane as
    // well as nitrous oxide.
    checa: (b, id) => [
      ...exige(b.alim === "carb", "alimentação de série"),
      ...aspirado(b),
      ...exige(b.comando === "serie", "comando de série"),
      ...exige(!comandoDe(id ?? "", b).ativo, "comando no ponto de fábrica (polia em 0°)"),
      ...exige(
        pneusTracao(b).every((p) => p === "rua"),
        "pneu de rua",
      ),
      ...exige(caixaOriginal(id ?? "", b), "câmbio original"),
      ...semNitroCba(b),
    ],
  },
  street: {
    nome: "Street",
    desc: "Pneu de rua, radial ou drag radial, turbina até 58 mm, sem alívio de pista, sem metanol, sem nitro.",
    // Only the slick is refused by name, so any other tyre id passes. A rotor of exactly 58 mm is
    // accepted, and so is a car without a compressor, whose rotor counts as 0. Methanol needs its
    // own line because `semNitroCba` looks only at nitrous oxide and nitromethane.
    checa: (b) => [
      ...exige(!pneusTracao(b).includes("slick"), "sem slick"),
      ...exige(rotorDe(b) <= 58, "turbina até 58 mm"),
      ...exige(b.peso !== "p150", "sem alívio de pista"),
      ...exige(b.comb !== "metanol", "sem metanol"),
      ...semNitroCba(b),
    ],
  },
  aspirado: {
    nome: "Aspirado",
    desc: "Sem turbo e sem compressor (nitro e nitrometano valem).",
    checa: aspirado,
  },
  turbo: {
    nome: "Turbo",
    desc: "Precisa de turbo (compressor por correia não vale). Resto livre.",
    // A belt-driven compressor satisfies the first check, since `tipoSobre` isn't null, so the
    // second is needed to turn it away. Unlike `turboCba`, nothing here asks for a single turbine.
    checa: (b) => [
      ...exige(tipoSobre(b) !== null, "precisa de turbo"),
      ...exige(!compNoBuild(b), "turbo (compressor por correia não vale)"),
    ],
  },
  dtc: {
    nome: "DT-C",
    cba: true,
    tempo: "6,8–7,5 s",
    desc: "Dianteira turbo C: 4 cil. 8V original, turbina 47 mm de bucha, pneu radial de rua, metanol, módulo obrigatório, 910 kg. Câmbio manual.",
    checa: nacional((b, id, t) =>
      checaDianteira(b, id, t, {
        rotor: 47,
        blocoSerie: true,
        cabecotes: ["serie"],
        pneus: RUA_OU_RADIAL,
        pneuTxt: "pneu radial de rua",
        largMin: 165,
        largMax: 215,
        combs: ["metanol"],
        combTxt: "metanol",
        modulo: true,
        peso: 910,
      }),
    ),
  },
  dtb: {
    nome: "DT-B",
    cba: true,
    tempo: "6,2–7,5 s",
    desc: "Dianteira turbo B: 4 cil. 8V original (cabeçote pode ser trabalhado), bloco de série, turbina livre, pneu radial de rua, 910 kg. Câmbio manual.",
    checa: nacional((b, id, t) =>
      checaDianteira(b, id, t, {
        blocoSerie: true,
        cabecotes: ["serie", "preparado"],
        pneus: RUA_OU_RADIAL,
        pneuTxt: "pneu radial de rua",
        largMin: 165,
        largMax: 215,
        peso: 910,
      }),
    ),
  },
  dta: {
    nome: "DT-A",
    cba: true,
    tempo: "5,6–6,5 s",
    desc: 'Dianteira turbo A: bloco e cabeçote racing liberados, turbina livre, slick até 25×9", 910 kg (960 kg com 16V). Câmbio manual.',
    checa: nacional((b, id, t) => [
      ...checaDianteira(b, id, t, {
        pneus: ["rua", "radial", "slick"],
        pneuTxt: "slick ou radial",
        largMax: 229,
        peso: 910,
        peso16v: 960,
      }),
      ...exige(!slickAlto(id, b, 25), 'slick até 25"'),
    ]),
  },
  dtr: {
    nome: "DT-R",
    cba: true,
    regional: true,
    tempo: "7,5–9 s",
    desc: "Desafio Turbo de Rua (regulamento regional, PR/RS): carro de rua turbo, pneu de rua, turbina até 58 mm, sem metanol e sem alívio de pista. Câmbio manual de rua (sem o forjado de engate reto).",
    checa: nacional((b, id, t) =>
      checaDianteira(b, id, t, {
        rotor: 58,
        blocoSerie: true,
        cabecotes: ["serie"],
        pneus: RUA_OU_RADIAL,
        pneuTxt: "pneu de rua",
        combs: ["gas", "etanol"],
        combTxt: "gasolina ou etanol",
        completo: true,
        caixaRua: true,
        peso: 940,
      }),
    ),
  },
  tst: {
    nome: "TST",
    cba: true,
    tempo: "7,3–8,3 s",
    desc: "Traseira Street Turbo: 4 cil. 8V de tração traseira ({car:chevette} com OHC, Família II injetada ou a carburador, 151 ou AP; {car:fusca} com boxer ou AP), turbina até 60,2 mm de indutor, sem intercooler, metanol, pneu radial de rua 185–225 mm aro 14–15, 950 kg. Câmbio manual de rua (sem o forjado de engate reto).",
    checa: nacional(checaTst),
  },
  ttb: {
    nome: "TT-B",
    cba: true,
    tempo: "4,9–5,8 s",
    desc: "Traseira turbo B: 6 cil. de ferro original, turbina até 80 mm, drag radial até 275 mm, metanol, 1.300 kg. Câmbio manual.",
    checa: nacional((b, id, t) =>
      checaTraseira(b, id, t, { rotor: 80, blocoSerie: true, metanol: true, peso: 1300, pesoBillet: 1300 }),
    ),
  },
  tta: {
    nome: "TT-A",
    cba: true,
    tempo: "4,7–5,5 s",
    desc: "Traseira turbo A: 6 cil. com cabeçote racing liberado, turbina até 98 mm, drag radial até 275 mm, 1.255 kg (1.300 kg billet). Câmbio manual.",
    checa: nacional((b, id, t) => checaTraseira(b, id, t, { rotor: 98, peso: 1255, pesoBillet: 1300 })),
  },
  fld: {
    nome: "FLD",
    cba: true,
    tempo: "4,6–5,5 s",
    desc: "Força Livre Dianteira: monobloco, motor, turbina, compressor e nitro livres, slick, frente de fibra e wheelie bar liberadas. 770 kg turbo 8V (800 kg 16V).",
    checa: nacional((b, id, t) => [
      ...exige(tracaoDe(id, b) === "fwd", "tração dianteira"),
      ...checaPeso(id, b, t, motor16v(id, b) ? 800 : 770),
      ...checaSeguranca(id, b, t, "completo"),
    ]),
  },
  flt: {
    nome: "FLT",
    cba: true,
    tempo: "4,4–5,5 s",
    desc: 'Força Livre Traseira: motor, turbina, compressor e nitro livres, slick até 29,5×10,5", wheelie bar liberada. No jogo o 6 cil. e o V8 entram com 1.000 kg (o regulamento é para até 5 cil.).',
    checa: nacional((b, id, t) => [
      ...exige(tracaoDe(id, b) === "rwd", "tração traseira"),
      ...exige(!slickAlto(id, b, 29.5), 'slick até 29,5"'),
      ...checaPeso(id, b, t, cilDe(id, b) >= 6 ? 1000 : 720),
      ...checaSeguranca(id, b, t, "completo"),
    ]),
  },
  nitro: {
    nome: "Só nitro",
    desc: "Só carro com kit de óxido nitroso (nitro) instalado. Resto livre.",
    // A missing value and "nao" both mean that no kit is fitted; this is the reverse of the first
    // check in `semNitroCba`.
    checa: (b) => exige(!!b.nitro && b.nitro !== "nao", "precisa do kit de nitro"),
  },
  awd: {
    nome: "Só 4x4",
    desc: "Só carro com tração 4x4 (kit 4x4 integral). Resto livre.",
    // With an id, the drive is worked out from car and build together; without one, only the build
    // can be asked.
    checa: (b, id) => exige(id ? tracaoDe(id, b) === "awd" : ehAwd(b), "precisa de tração 4x4"),
  },
  promod: {
    nome: "ProMod",
    desc: "Só carro com o pacote ProMod (chassi tubular e carroceria de fibra). Resto livre.",
    // Reads the build alone, so the answer is the same with or without a car id.
    checa: (b) => exige(ehProMod(b), "precisa do pacote ProMod"),
  },
  fantasma: {
    nome: "Fantasma",
    desc: "Só o Soberano preto do Fantasma de Pedra Alta, o carro do Tio Beto em 1994.",
    // The two checks are independent, so another model in a game without the flag gets both texts.
    // `??` lets the car through only when the hook isn't installed or gives no value; a plain
    // false from it still refuses the car.
    checa: (_b, id) => [
      ...exige(modeloDe(id) === "soberano", "só o " + CARS.soberano.nome),
      ...exige(ganchos.marcaDoSave?.("h12_fantasma") ?? true, "só o Soberano do Fantasma (Ato 12)"),
    ],
  },
  fc: {
    nome: "FC",
    cba: true,
    dist: 402,
    tempo: "5,2–5,9 s nos 402 m",
    desc: 'Funny Car: o chassi tubular com a carroceria de fibra que levanta, V8 com mais de 3.500 cv, metanol ou nitrometano, slick de 36". Automático liberado. Só nos 402 m.',
    checa: nacional((b, id, t) => {
      // Decides which checks make sense. Any other car gets "só o Funny Car" and the fuel check,
      // but its power and safety aren't computed, as those texts would not help it to enter. For a
      // Funny Car, "completo" is the safety kit asked whatever its predicted time.
      const fc = ehCarroFC(id);
      return [
        ...(fc ? forcaDoFC(b, id, t) : ["só o Funny Car"]),
        ...metanolOuNitro(b),
        ...(fc ? checaSeguranca(id, b, t, "completo") : []),
      ];
    }),
  },
  drg: {
    nome: "DRG",
    cba: true,
    dist: 402,
    tempo: "5,0–5,8 s nos 402 m",
    desc: "Dragster de motor traseiro: só motor V8, com blower, turbina ou bi-turbo, metanol ou nitrometano, asa e wheelie bar liberadas. Automático liberado. Só nos 402 m.",
    checa: nacional((b, id, t) => {
      // Same pattern as the Funny Car: a car that isn't a dragster is told so and has its fuel
      // checked, while engine family and safety are left out. A dragster must have an engine of
      // the "v8" family; a cylinder count of eight is not what is tested.
      const dragster = ehDragster(id);
      return [
        ...(dragster ? exige(famDe(id, b) === "v8", "motor V8") : ["só dragster"]),
        ...metanolOuNitro(b),
        ...(dragster ? checaSeguranca(id, b, t, "completo") : []),
      ];
    }),
  },
};

/** The rule of that id, which may come from a stored game; of an unknown one, the free class. */
export const regraDe = (id = "livre"): Regra => linha(REGRAS, id) ?? REGRAS["livre"];
