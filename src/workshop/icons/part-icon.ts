import { iconeCaixa, iconeNitro } from "../../powertrain";
import { adiantaIconeAero, iconeAero, previewCarro, iconeRoda } from "../../art";
import { CARS, defaultBuild, ehITB, part, saidaDoEscape } from "../../catalogue";
import { type Build, linha, S } from "../../core";
import { iconeRelogio, iconeTresStep } from "../../instruments";
import { iconeColetorEsc, iconeSaida } from "./exhaust-icons";

const BICOS_DIESEL: Readonly<Record<string, string>> = {
  dzb_serie: "bico_diesel",
  dzb_30: "bico_diesel_verde",
  dzb_60: "bico_diesel_azul",
  dzb_100: "bico_diesel_vermelho",
};

const BOMBAS_DIESEL: Readonly<Record<string, string>> = {
  dzm_serie: "bomba_rotativa",
  dzm_p: "bomba_linha",
  dzm_pista: "bomba_linha",
};

/** Categories in which parts have a picture each: its name, or nothing for the parts that share one. */
const ICONE_PECA_3D: Readonly<Record<string, (id: string) => string | undefined | false>> = {
  alim: (id) => (id === "dz" ? "bico_diesel" : ehITB(id) && "borboletas"),
  bicos: (id) => BICOS_DIESEL[id],
  bomba: (id) => BOMBAS_DIESEL[id] ?? (id.startsWith("cra_") && "bomba_alta"),
  turbo: (id) => (id.startsWith("cp") ? "compound" : /^bl(ower|w)/.test(id) && "blower"),
  press: (id) => id === "silicone" && "mangueira",
  farol: (id) => `farol_${id}`,
  vidro: (id) => `vidro_${id}`,
  reserv: (id) => `reserv_${id}`,
  asa: (id) => ["chapa", "promod", "asa"].includes(id) && `asa_${id}`,
  carroceria: (id) => id !== "original" && "funnycar",
  saida: (id) => saidaDoEscape({ saida: id }).fim === "zoomies" && "zoomies",
  para: (id) => id === "duplo" && "paraquedas_duplo",
};

/** One picture for a whole category. */
export const ICONE_CAT: Readonly<Record<string, string>> = {
  bloco: "bloco",
  cabecote: "cabecote",
  tampa: "tampa",
  volante: "volante",
  coletor: "coletor",
  comb: "galao",
  cambio: "cambio",
  dif: "dif",
  tracao: "tracao",
  suspF: "coilover",
  suspR: "susp_traseira",
  caixaAr: "caixa_ar",
  barra: "wheelie",
  chassi: "chassi",
  freio: "freio",
  para: "paraquedas",
  gaiola: "gaiola",
  cinto: "cinto",
  banco: "banco",
  extintor: "extintor",
  chave: "chave_geral",
  fibra: "fibra",
  kitSeg: "cinto",
  correia: "correia",
  aguaMet: "agua_metanol",
  modDiesel: "modulo_diesel",
  radiador: "radiador",
  ventoinha: "ventoinha",
  liquido: "liquido",
  mangueiras: "mangueira",
  bombaAgua: "bomba_agua",
  oleo: "oleo",
  bombaOleo: "bomba_oleo",
  carter: "carter",
  radOleo: "radiador_oleo",
  respiro: "respiro",
  engate: "engate",
  carretinha: "carretinha",
};

/** Picture names of the catalogue that go by another one today. */
const ICONE_ANTIGO: Readonly<Record<string, string>> = {
  bico_verde: "bico",
  bico_azul: "bico",
  bico_vermelho: "bico",
  engrenagem: "cambio",
  mola: "coilover",
  peso: "alivio",
};

export const fotoDePeca = (nome: string): string => `assets/v2/parts/${nome}.png`;

/** Categories whose picture is the car itself, with a visual kit. */
export const mostraOCarro = (cat: string): boolean => cat === "visual" || cat === "peso";

export function carroComKit(id: string, carro: string): Build {
  const b = S && Object.hasOwn(S.builds, carro) ? S.builds[carro] : defaultBuild(carro);
  return { ...b, visual: id === "prep" ? "prep" : "serie" };
}

const kitVisual = (id: string, carro: string): string => previewCarro(carro, carroComKit(id, carro));

/** Categories whose parts are shown on a car. */
const AERO = ["asa", "spoiler", "saia", "tomada"] as const;

/** Pictures that show what a part looks like by its id. Undefined: it isn't drawn. */
const DESENHOS: Readonly<Record<string, (id: string, carro: string) => string | undefined>> = {
  saida: iconeSaida,
  coletorEsc: iconeColetorEsc,
  step3: (id) => (id === "nao" ? undefined : iconeTresStep()),
  relTurbo: (id) => iconeRelogio("relTurbo", id),
  relOleo: (id) => iconeRelogio("relOleo", id),
  relComb: (id) => iconeRelogio("relComb", id),
  relLambda: (id) => iconeRelogio("relLambda", id),
  relGiro: (id) => iconeRelogio("relGiro", id),
  roda: (id) => iconeRoda(id, "rua"),
  estepe: () => iconeRoda("aco", "rua"),
  pneu: (id) => iconeRoda("estrela5", id === "slick" || id === "drag_radial" ? id : "rua"),
  peso: kitVisual,
  visual: kitVisual,
  ...Object.fromEntries(AERO.map((cat) => [cat, (id: string, carro: string) => iconeAero(cat, id, carro)])),
  nitro: (id) => iconeNitro("nitro", id),
  aqNitro: (id) => iconeNitro("aqNitro", id),
  caixa: (id) => iconeCaixa(id),
};

/** Ids also come from saves: only one of the catalogue names a file. */
const propriaDe = (cat: string, id: string): string | undefined | false =>
  !!part(cat, id) && id !== "nao" && linha(ICONE_PECA_3D, cat)?.(id);

const ondeMostra = (carro?: string | null): string => (carro && carro in CARS ? carro : "fernao");

/** `iconeParte` in parts: the car that a part is shown on takes several frames to paint. */
export function* iconeEmPartes(cat: string, id: string, carro: string): Generator<void, string> {
  const aero = !propriaDe(cat, id) && AERO.find((c) => c === cat);
  if (aero) yield* adiantaIconeAero(aero, id, ondeMostra(carro));
  return iconeParte(cat, id, carro);
}

/**
 * Picture of a part as an image address; "" while the art that it is drawn from loads. The car matters to parts that
 * are shown on it.
 */
export function iconeParte(cat: string, id: string, carro?: string | null): string {
  const propria = propriaDe(cat, id);
  if (propria) return fotoDePeca(propria);
  const desenho = linha(DESENHOS, cat)?.(id, ondeMostra(carro));
  if (desenho !== undefined) return desenho;
  const nome = linha(ICONE_CAT, cat) ?? part(cat, id)?.icone ?? "polia";
  return fotoDePeca(linha(ICONE_ANTIGO, nome) ?? nome);
}
