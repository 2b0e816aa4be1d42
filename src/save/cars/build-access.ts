import { correiaPara } from "../../sim";
import { type Build, extensivel, ganchos, S } from "../../core";
import { paraOEstoque, SERIE } from "./stock";
import { devolveFunnyCarMontado } from "../repairs/funny-car";
import { foraDaRealidade, guardaAerofolio, guardaRealidade, migraRelogios } from "../repairs/impossible-builds";
import {
  AERO_LIGADO,
  aceitaAerofolio,
  CATS_AERO,
  defaultBuild,
  normComb,
  alimInj,
  ehAwd,
  turboNoBuild,
  CARS,
  turbinaCabe,
  cilDe,
  normSaida,
  normColetorEsc,
  caixaCambio,
  part,
  motivoCarroPista,
} from "../../catalogue";

/** What a category holds when an older save left it empty. */
const PADRAO_VAZIO = Object.entries({
  para: "nao",
  gaiola: "nao",
  fibra: "original",
  cabecote: "serie",
  tampa: "original",
  polias: "serie",
  coletor: "original",
  volante: "serie",
  barra: "nao",
  saida: "traseira",
  step3: "nao",
  asa: "nao",
  spoiler: "nao",
  saia: "nao",
  tomada: "nao",
  tracao: "serie",
  cinto: "nao",
  banco: "serie",
  extintor: "nao",
  chave: "nao",
  caixaAr: "serie",
  chassi: "monobloco",
  farol: "serie",
  vidro: "serie",
  nitro: "nao",
  aqNitro: "nao",
  caixa: "serie",
  modDiesel: "nao",
  avanco: "serie",
  aguaMet: "nao",
});

function completaBuild(id: string, b: Build): void {
  if (!part("relGiro", b.relGiro)) b.relGiro = "nao";
  b.ampIgn ??= "nao";
  b.estepe ??= "nao";
  if (!b.correia) b.correia = correiaPara(id, b);
  b.lata ??= turbinaCabe(id, { ...b, lata: "original" }) ? "original" : "cortada";
  ganchos.padraoArref?.(id, b);
}

/** Parts that left the game, or that no real car could run together. */
function tiraImpossiveis(id: string, b: Build): void {
  if (b.fibra === "funnycar") devolveFunnyCarMontado(id, b);
  const corpo = part("carroceria", b.carroceria);
  if (!corpo || motivoCarroPista(id, "carroceria", corpo)) b.carroceria = CARS[id]?.serie?.carroceria ?? "original";
  if (foraDaRealidade(b)) guardaRealidade(id, b);
  if (b.relTurbo === undefined || b.relLambda === undefined) migraRelogios(b);
}

function acertaPecasSoltas(b: Build): void {
  if (!part("engate", b.engate)) b.engate = "nao";
  delete b.carretinha;
  if (!part("reserv", b.reserv)) b.reserv = "serie";
  // The thin front tyre can't pull.
  if (ehAwd(b) && b.pneuL === "magrela") delete b.pneuL;
  if (!part("wgSaida", b.wgSaida) || (b.wgSaida !== "junto" && !turboNoBuild(b))) b.wgSaida = "junto";
}

function acertaCombustivel(id: string, b: Build): void {
  const bicoSemInjecao = b.bicos !== "nenhum" && !alimInj(b.alim);
  if (!b.bomba || bicoSemInjecao || b.bicos === "b16x160") normComb(b, cilDe(id, b));
}

function preencheVazios(b: Build): void {
  if (!b.suspF) {
    b.suspF = b.suspR = b.susp || "serie";
    delete b.susp;
  }
  const pecas = b as unknown as Record<string, string | undefined>;
  for (const [cat, padrao] of PADRAO_VAZIO) pecas[cat] ||= padrao;
  b.caixa = caixaCambio(b);
}

/** An exit that the engine no longer allows comes off, or is exchanged for one that it does. */
function acertaSaida(id: string, b: Build): void {
  const { saida } = b;
  if (normSaida(id, b).saida === saida) return;
  if (SERIE("saida", b.saida)) paraOEstoque(id, "saida", saida);
  else ganchos.marcaPago?.(id, "saida", b.saida, ganchos.pagoQueSai?.(id, "saida", saida).pago ?? 0);
}

function acertaAero(id: string, b: Build): void {
  if (!AERO_LIGADO) {
    const pecas = b as unknown as Record<string, string>;
    for (const cat of CATS_AERO) pecas[cat] = "nao";
  }
  const asa = part("asa", b.asa);
  if (!asa || asa.oculto) b.asa = "nao";
  if (b.asa !== "nao" && !aceitaAerofolio(id)) guardaAerofolio(id, b);
}

/**
 * The parts fitted to one of the player's cars: the live record of the save, made on first use and repaired in
 * place. Callers change it and then save; previews and predictions copy it first.
 */
export const buildOf = extensivel((id: string): Build => {
  const b = Object.hasOwn(S.builds, id) ? S.builds[id] : (S.builds[id] = defaultBuild(id));
  completaBuild(id, b);
  tiraImpossiveis(id, b);
  acertaPecasSoltas(b);
  acertaCombustivel(id, b);
  preencheVazios(b);
  acertaSaida(id, b);
  if (!b.coletorEsc) normColetorEsc(id, b);
  acertaAero(id, b);
  return b;
});
