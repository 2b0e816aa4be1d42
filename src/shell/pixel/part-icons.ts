/** Part categories whose parts share one picture: "assets/v2/parts/" + name + ".png". */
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
};

type RegraDeIcone = (id: string | null | undefined) => string | null;

const ASAS = ["chapa", "promod", "asa"];

/** Categories whose parts have pictures of their own; null leaves the choice to the later rules. */
export const ICONE_PECA_3D: Readonly<Record<string, RegraDeIcone>> = {
  farol: (id) => "farol_" + id,
  vidro: (id) => "vidro_" + id,
  reserv: (id) => "reserv_" + id,
  asa: (id) => (id && ASAS.includes(id) ? "asa_" + id : null),
  carroceria: (id) => (id && id !== "original" ? "funnycar" : null),
  saida: (id) => (id === "zoomies" ? "zoomies" : null),
  para: (id) => (id === "duplo" ? "paraquedas_duplo" : null),
};

/** Icons of exhaust outlets and headers that the workshop draws in code: part id → image data. */
export const CACHE_ICONE_SAIDA = new Map<string, string>();
export const CACHE_ICONE_COLETOR = new Map<string, string>();
