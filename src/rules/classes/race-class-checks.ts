import { type Build, deUmaVez, ganchos, type Tune, fmt2 } from "../../core";
import { massaEixos, predictETEmPartes } from "../../sim";
import {
  biNoBuild,
  compNoBuild,
  ehRacing,
  ehTubular,
  POLEGADA,
  rotorDe,
  tipoSobre,
  tracaoDe,
  cilDe,
  famDe,
  motorDo,
  MOTORES,
  caixaCambio,
  caixaConv,
  caixaOriginal,
  forjadoCx,
  temIC,
  cabSerieDe,
  medDe,
  pneusTracao,
  valvDoCabecote,
} from "../../catalogue";
import { porModelo } from "../../core/unit-ids";
import { enumera } from "../../i18n/translator";

/**
 * What a car lacks for a race class, in the words that the player reads. An empty list: nothing.
 * The order of the texts is the order in which the event screens show them.
 */
export type Falta = string[];

/** The text when the requirement is not met. */
export const exige = (cumpre: boolean, texto: string): Falta => (cumpre ? [] : [texto]);

/** A head or an engine with more than two valves a cylinder. */
export const motor16v = (id: string, b: Build): boolean => !!valvDoCabecote(b.cabecote) || motorDo(id, b).valv > 2;

/** The national classes take a single exhaust turbine. */
export function turboCba(b: Build): Falta {
  if (compNoBuild(b)) return ["turbo (compressor por correia não vale)"];
  if (biNoBuild(b)) return ["turbina única (sem bi-turbo)"];
  return exige(tipoSobre(b) !== "comp", "turbina única (sem compound)");
}

/** `combVisto`: the class names its fuels, so nitromethane was already refused. */
export const semNitroCba = (b: Build, combVisto = false): Falta => [
  ...exige(!b.nitro || b.nitro === "nao", "sem óxido nitroso (nitro)"),
  ...exige(combVisto || b.comb !== "nitrometano", "sem nitrometano no combustível"),
];

export const cxCba = (b: Build, deRua: boolean, id: string): Falta => [
  ...exige(
    !caixaConv(b) || caixaOriginal(id, b),
    "câmbio manual (automático e 2 marchas só na Força Livre e no ProMod)",
  ),
  ...exige(!deRua || !forjadoCx(caixaCambio(b)), "câmbio de rua (sem o forjado de engate reto)"),
];

/** Rival builders add ballast while a text begins with "peso mínimo": no other text may. */
export function checaPeso(id: string, b: Build, t: Tune | null | undefined, min: number, minTras?: number): Falta {
  const me = massaEixos(id, b, t);
  return [
    ...exige(me.total >= min, `peso mínimo ${min} kg (está com ${Math.round(me.total)}; use lastro)`),
    ...exige(!minTras || me.r / me.total >= minTras, `pelo menos ${Math.round((minTras ?? 0) * 100)}% do peso atrás`),
  ];
}

const previstos = new Map<string, Previsto>();

/** The settings that move the predicted time; a change of any other reuses the stored one. */
const ACERTO_QUE_CONTA = [
  ...["final", "boostGear", "parafuso", "gearsComp", "lastro", "lastroPos", "suspD", "suspT", "altD", "altT"],
  ...["sus", "nitro", "ponto", "gic", "cx", "shift"],
] as (keyof Tune)[];

interface Previsto {
  et: number;
  vmax: number;
}

const chaveDaPrevisao = (id: string, b: Build, t: Tune): string =>
  [id, JSON.stringify(b), JSON.stringify(ACERTO_QUE_CONTA.map((campo) => t[campo]))].join("|");

/** `previsaoCache` with a pause every few milliseconds. */
export function* previsaoEmPartes(id: string, b: Build, t: Tune): Generator<void, Previsto> {
  const chave = chaveDaPrevisao(id, b, t);
  let previsto = previstos.get(chave);
  if (!previsto) {
    const { et, vmax } = yield* predictETEmPartes(id, b, t, "pista");
    previsto = { et, vmax };
    previstos.set(chave, previsto);
  }
  return previsto;
}

/** Predicted time (s) and top speed (m/s) over 201 m on the track, remembered until the page closes. */
export const previsaoCache = (...o: Parameters<typeof previsaoEmPartes>): Previsto => deUmaVez(previsaoEmPartes(...o));

/** The same, when it is known already. */
export const previsaoSabida = (id: string, b: Build, t: Tune): Previsto | undefined =>
  previstos.get(chaveDaPrevisao(id, b, t));

/** The best of each: no time asks for more. */
const protegido = (b: Build): boolean => b.gaiola === "b" && b.para === "duplo" && b.kitSeg === "completo";

/** Safety equipment that the car's own time asks for; `minimo` is a kit asked at any time. */
export function checaSeguranca(id: string, b: Build, t: Tune, minimo?: string): Falta {
  if (protegido(b)) return [];
  const vistoria = ganchos.segDoCarro?.(id, b, t, 201, minimo);
  if (vistoria) return vistoria.falta.map((f) => f.texto);
  const { et, vmax } = previsaoCache(id, b, t);
  const kmh = vmax * 3.6;
  const rapido = et < 7.5 || kmh > 170;
  const muitoRapido = et < 5.5 || kmh > 220;
  return [
    ...exige(!rapido || b.gaiola === "a" || b.gaiola === "b", `gaiola (anda ${fmt2(et)} s / ${Math.round(kmh)} km/h)`),
    ...exige(!muitoRapido || b.gaiola === "b", "gaiola modelo B"),
    ...exige(!rapido || (!!b.para && b.para !== "nao"), "paraquedas"),
  ];
}

const turboSo = (b: Build): Falta => (tipoSobre(b) === null ? ["turbo"] : turboCba(b));

const turbinaAte = (b: Build, rotor?: number): Falta => exige(!rotor || rotorDe(b) <= rotor, `turbina até ${rotor} mm`);

const pneusAceitos = (b: Build, aceitos: string[]): boolean => pneusTracao(b).every((p) => aceitos.includes(p));

const monobloco = (b: Build): Falta => exige(!ehTubular(b), "monobloco original (sem chassi tubular)");

const semBarra = (b: Build): boolean => !b.barra || b.barra === "nao";

export interface RegraDianteira {
  rotor?: number;
  blocoSerie?: boolean;
  cabecotes?: string[];
  pneus: string[];
  pneuTxt: string;
  largMin?: number;
  largMax?: number;
  combs?: string[];
  combTxt?: string;
  modulo?: boolean;
  /** No track weight reduction. */
  completo?: boolean;
  /** No dog box. */
  caixaRua?: boolean;
  peso: number;
  /** Minimum weight with more than two valves a cylinder. */
  peso16v?: number;
}

function cabecoteDianteira(id: string, b: Build, aceitos: string[]): Falta {
  if (motorDo(id, b).valv > 2) return ["motor 8 válvulas"];
  const aceito = aceitos.includes(b.cabecote) || (aceitos.includes("serie") && b.cabecote === cabSerieDe(id));
  return exige(aceito, aceitos.length === 1 ? "cabeçote original" : "cabeçote 8V original");
}

export function checaDianteira(b: Build, id: string, t: Tune, o: RegraDianteira): Falta {
  const { larg } = medDe(id, b, "T");
  const peso = o.peso16v && motor16v(id, b) ? o.peso16v : o.peso;
  return [
    ...exige(tracaoDe(id, b) === "fwd", "tração dianteira"),
    ...turboSo(b),
    ...turbinaAte(b, o.rotor),
    ...exige(!o.blocoSerie || !ehRacing(b), "bloco de série"),
    ...(o.cabecotes ? cabecoteDianteira(id, b, o.cabecotes) : []),
    ...exige(pneusAceitos(b, o.pneus), o.pneuTxt),
    ...exige(!o.largMax || larg <= o.largMax, `pneu até ${o.largMax} mm`),
    ...exige(!o.largMin || larg >= o.largMin, `pneu de pelo menos ${o.largMin} mm`),
    ...exige(!o.combs || o.combs.includes(b.comb), o.combTxt ?? ""),
    ...semNitroCba(b, !!o.combs),
    ...cxCba(b, !!o.caixaRua, id),
    ...exige(!o.modulo || (!!b.ecu && b.ecu !== "none"), "módulo programável"),
    ...exige(semBarra(b), "sem wheelie bar"),
    ...exige(b.fibra !== "frente", "frente original (só capô de fibra)"),
    ...monobloco(b),
    ...exige(!o.completo || b.peso !== "p150", "carro de rua completo (sem alívio de pista)"),
    ...checaPeso(id, b, t, peso, 0.28),
    ...checaSeguranca(id, b, t),
  ];
}

export interface RegraTraseira {
  rotor: number;
  blocoSerie?: boolean;
  metanol?: boolean;
  peso: number;
  /** Minimum weight with a competition block or billet internals. */
  pesoBillet: number;
}

export function checaTraseira(b: Build, id: string, t: Tune, o: RegraTraseira): Falta {
  const seis = cilDe(id, b) === 6;
  const soMetanol = !!o.metanol && seis;
  const billet = ehRacing(b) || b.internos.startsWith("billet");
  return [
    ...exige(tracaoDe(id, b) === "rwd", "tração traseira"),
    ...exige(seis, "motor 6 cilindros"),
    ...turboSo(b),
    ...turbinaAte(b, o.rotor),
    ...exige(!o.blocoSerie || !ehRacing(b), "bloco de ferro original"),
    ...exige(pneusAceitos(b, ["rua", "radial", "drag_radial"]), "drag radial (sem slick)"),
    ...exige(medDe(id, b, "T").larg <= 275, "pneu até 275 mm"),
    ...exige(!soMetanol || b.comb === "metanol", "metanol (6 cilindros)"),
    ...semNitroCba(b, soMetanol),
    ...cxCba(b, false, id),
    ...exige(semBarra(b), "sem wheelie bar (só motor traseiro)"),
    ...exige(b.fibra !== "frente", "frente original"),
    ...monobloco(b),
    ...checaPeso(id, b, t, billet ? o.pesoBillet : o.peso),
    ...checaSeguranca(id, b, t),
  ];
}

/** Engine families that the TST class takes in each rear-drive model. */
export const TST_MOTORES = porModelo<string[]>({
  chevette: ["ohc", "fam2", "fam1", "s151", "ap"],
  fusca: ["boxer", "ap"],
  imperial_cupe: ["s151"],
  imperial_rural: ["s151"],
});

function pneuTst(id: string, b: Build): Falta {
  if (!pneusAceitos(b, ["rua", "radial"])) return ["pneu radial de rua (sem drag radial e sem slick)"];
  const { larg, aro } = medDe(id, b, "T");
  return [
    ...exige(larg >= 185 && larg <= 225, "pneu de 185 a 225 mm"),
    ...exige(aro === 14 || aro === 15, "aro 14 ou 15"),
  ];
}

function motorTst(id: string, b: Build): Falta {
  const liberados = TST_MOTORES[id];
  if (!liberados || liberados.includes(famDe(id, b))) return [];
  return ["motor liberado: " + enumera(liberados.map((fam) => MOTORES[fam].nome))];
}

export function checaTst(b: Build, id: string, t: Tune): Falta {
  const traseira = tracaoDe(id, b) === "rwd";
  const quatro = cilDe(id, b) === 4;
  return [
    ...exige(traseira, "tração traseira"),
    ...exige(quatro, "motor 4 cilindros"),
    ...exige(!motor16v(id, b), "motor 8 válvulas"),
    ...(traseira && quatro ? motorTst(id, b) : []),
    ...turboSo(b),
    ...exige(rotorDe(b) <= 58, "turbina de indutor até 60,2 mm (a de 58 mm)"),
    ...exige(!temIC(b), "sem intercooler"),
    ...exige(b.comb === "metanol", "metanol"),
    ...semNitroCba(b, true),
    ...cxCba(b, true, id),
    ...pneuTst(id, b),
    ...exige(!ehRacing(b), "bloco original"),
    ...exige(b.cabecote !== "racing" && b.cabecote !== "x8", "cabeçote 8V original ou trabalhado"),
    ...exige(semBarra(b), "sem wheelie bar"),
    ...exige(b.fibra !== "frente", "frente original"),
    ...monobloco(b),
    ...checaPeso(id, b, t, 950),
    ...checaSeguranca(id, b, t),
  ];
}

/** The driven slick is taller than the class allows; a millimetre more for rounding. */
export const slickAlto = (id: string, b: Build, polegadas: number): boolean => {
  const { c, diam } = medDe(id, b, "T");
  return c === "slick" && diam > polegadas * POLEGADA + 1;
};
