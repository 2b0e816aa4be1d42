/*
 * Fills the settings box by looking the system's category up in a table of functions, which add
 * their own controls through the context they get. Diesel controls, cage colours, bodywork text
 * and paint shortcuts are tested separately, so one category can collect several blocks, in the
 * order of the calls.
 */
import { painelSaidaLateral } from "../../panels/side-exit-panel";
import { coresGaiolaUi } from "../../inspection/cage-colours";
import { painelEstrutura } from "../../panels/structure-panel";
import { painelSuspensao } from "../../panels/suspension-panel";
import { acertoBarra, acertoPeso, ATALHOS_PINTURA, CATS_CARROCERIA, textoCarroceria, textoFreio } from "./bodywork";
import { acertoCompressor, acertoWastegate } from "./boost";
import { acertoDiferencial, acertoEmbreagem, acertoMarchas } from "./driveline";
import { acertoAlimentacao, acertoBombaEBicos, acertoDiesel, acertoReservatorio, CATS_DO_DIESEL } from "./fuel";
import { acertoIgnicao } from "./ignition";
import type { AcertoOf } from "./setting";
import { acertoPneus } from "./tyres";
import { acertoRodas } from "./wheels";

type Regra = (c: AcertoOf) => void;

/**
 * Makes a rule add nothing when `cliente` is set. Rules that stand bare in the table run for those
 * cars too and have to make the distinction themselves.
 */
const soDoJogador =
  (regra: Regra): Regra =>
  (c) => {
    if (!c.cliente) regra(c);
  };

/** What each system lets the player set. */
const REGRAS_DE_ACERTO: Readonly<Record<string, Regra>> = {
  alim: acertoAlimentacao,
  reserv: acertoReservatorio,
  bomba: acertoBombaEBicos,
  bicos: acertoBombaEBicos,
  ign: acertoIgnicao,
  turbo: acertoCompressor,
  wg: acertoWastegate,
  saida: soDoJogador(painelSaidaLateral),
  emb: soDoJogador(acertoEmbreagem),
  cambio: acertoMarchas,
  dif: acertoDiferencial,
  suspF: soDoJogador(painelSuspensao),
  suspR: soDoJogador(painelSuspensao),
  caixaAr: soDoJogador(painelEstrutura),
  chassi: soDoJogador(painelEstrutura),
  pneu: acertoPneus,
  roda: acertoRodas,
  barra: acertoBarra,
  peso: acertoPeso,
  freio: textoFreio,
};

/** Fills the settings box of a system. */
export function poeAcertos(c: AcertoOf): void {
  const { cat, e, cliente, b, refresh, add } = c;
  if (e.diesel && CATS_DO_DIESEL.includes(cat)) acertoDiesel(c);
  if (Object.hasOwn(REGRAS_DE_ACERTO, cat)) REGRAS_DE_ACERTO[cat](c);
  // On the player's own car `chassi` has already got the structure panel from the table; `gaiola`
  // has no rule there and gets these colours, then its text.
  if (!cliente && (cat === "gaiola" || cat === "chassi")) add(coresGaiolaUi(b, refresh));
  if (CATS_CARROCERIA.includes(cat)) textoCarroceria(c);
  if (Object.hasOwn(ATALHOS_PINTURA, cat)) add(ATALHOS_PINTURA[cat]());
}
