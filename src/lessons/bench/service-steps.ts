import { deUmaVez, S } from "../../core";
import { ajudaAcerto, type Encomenda, type PontoPuxada, puxadaConfere, type ResumoPuxada } from "../../save";
import { copia, type E, engineSpec } from "../../sim";
import type { Missao } from "../../rules";
import { ativas } from "../../story";
import {
  diagnosticoEmPartes,
  type Onde,
  ondeDaMistura,
  ondeDoPonto,
  type Problema,
  buscaGicleurEmPartes,
} from "../../dyno";
import { ajusteFinoEmPartes } from "./fine-settings";
import { type EstadoMistura, estadoMisturaEmPartes, type EstadoPonto, estadoPontoEmPartes } from "./mixture-and-timing";

/** After so many jobs the mentor names no numbers on the bench, unless the difficulty asks for them. */
export const SERVICOS_COM_NUMERO = 5;
/** The two customers whose cars the story teaches on. */
const CARROS_DE_AULA = ["enc_neide", "enc_avelino"];

export type IdPasso = "diag" | "ler" | "mistura" | "ponto" | "confirma" | "entrega";

export interface PassoServico {
  id: IdPasso;
  nome: string;
  feito: boolean;
}

/** What still keeps a fresh pull from its target. */
export type FalhaConfirma =
  | { pr: Problema; onde: Onde }
  /** The exact settings, and the direction alone for a player who finds them by ear. */
  | { pr?: undefined; fino: string; leitura: string; onde: Onde | null };

export interface EstadoServico {
  passos: readonly PassoServico[];
  /** Index of the current one. */
  atual: number;
  mis: EstadoMistura;
  pon: EstadoPonto;
  /** The stored pull, whether it still describes the car, and whether it met the target. */
  px: readonly PontoPuxada[] | null;
  conf: boolean;
  fim: boolean;
  /** The present setup, simulated. */
  s: ResumoPuxada;
  E: E;
  aula: boolean;
  /** The mentor names numbers; without them nobody knows what a change did until the next pull. */
  num: boolean;
  cego: boolean;
  falha: FalhaConfirma | null;
  /** The main jet that suits a carburettor best. */
  melhorGic: number | null;
}

export const tipoServico = ({ car, b }: Pick<Encomenda, "car" | "b">): "inj" | "carb" =>
  engineSpec(car, b).injecao ? "inj" : "carb";

/** The job is taught, with every number. */
export const ehAula = (c: Encomenda): boolean =>
  !!c.revisao || CARROS_DE_AULA.includes(c.key) || !S.flags[`aula_${tipoServico(c)}`];

/** The mentor names numbers for the customer's car, or for the player's. */
export function zeDaNumero(cliente: boolean): boolean {
  if (ajudaAcerto() === "tudo") return true;
  if (!cliente) return ativas().some(({ obj }) => obj.some(({ tipo }) => tipo === "acerto"));
  return !!S.cliente && (ehAula(S.cliente) || (S.stats.encomendas || 0) < SERVICOS_COM_NUMERO);
}

/** A mission that waits for a change of the player's own setup. */
const missaoDeAcerto = (): Missao | undefined =>
  ativas().find(({ id, obj }) => obj[S.mis[id].obj.indexOf(false)]?.tipo === "acerto");

export const aulaAcertoAtiva = (): boolean => !!missaoDeAcerto();

export const puxadaDoServico = ({ key }: Encomenda): readonly PontoPuxada[] | null => {
  const chave = `cliente:${key}`;
  return Object.hasOwn(S.puxada, chave) && S.puxada[chave]?.length ? S.puxada[chave] : null;
};

const SEM_CHANCE = "esse carro não chega lá com essas peças; devolva o carro ao cliente";
/** What would take other parts or more boost: a customer pays for pump and injectors only. */
const SO_DO_DONO = ["pressao", "pecas", "falha"];

/** The finer points, once nothing is plainly wrong any more. */
function* falhaEmPartes(
  { car, b, t, alvo }: Pick<Encomenda, "car" | "b" | "t" | "alvo">,
  { s, pon }: Pick<EstadoServico, "s" | "pon">,
): Generator<void, FalhaConfirma | null> {
  const { ok, problemas } = yield* diagnosticoEmPartes(car, b, t, alvo);
  // A pull by hand may miss what the car can do.
  if (ok) return null;
  const pr = problemas.find(({ k }) => !SO_DO_DONO.includes(k));
  if (pr) return { pr, onde: pr.onde };
  return (yield* ajusteFinoEmPartes(car, b, t, s, pon)) ?? { fino: SEM_CHANCE, leitura: SEM_CHANCE, onde: null };
}

/** Where a job stands. Marks it as read once the player went on from the diagnostic pull. */
export function* passosServicoEmPartes(c: Encomenda): Generator<void, EstadoServico> {
  const { car, alvo, ok } = c;
  // The player goes on setting the car meanwhile.
  const [b, t] = [{ ...c.b }, copia(c.t)];
  const px = puxadaDoServico(c);
  const conf = !!px && puxadaConfere(car, b, t, px);
  const mis = yield* estadoMisturaEmPartes(car, b, t);
  const pon = yield* estadoPontoEmPartes(car, b, t);
  const { E } = mis.s;
  const melhorGic = E.injecao || E.diesel ? null : (yield* buscaGicleurEmPartes(car, b, t)).melhor;
  const fim = conf && ok;
  if (px && !c.leu && (!conf || fim)) c.leu = true;
  const num = zeDaNumero(true);
  const cego = !num && !!px && !conf;
  const falha = conf && !ok ? yield* falhaEmPartes({ car, b, t, alvo }, { s: mis.s, pon }) : null;
  const passos: PassoServico[] = [
    { id: "diag", nome: "Diagnóstico", feito: !!px },
    { id: "ler", nome: "Leitura", feito: !!px && !!c.leu },
    { id: "mistura", nome: "Mistura", feito: fim || mis.ok || cego },
    { id: "ponto", nome: "Ponto", feito: fim || pon.ok || cego },
    { id: "confirma", nome: "Conferir", feito: fim },
    { id: "entrega", nome: "Entregar", feito: false },
  ];
  const atual = passos.findIndex(({ feito }) => !feito);
  return { passos, atual, mis, pon, px, conf, fim, s: mis.s, E, aula: ehAula(c), num, cego, falha, melhorGic };
}

export const passosServico = (c: Encomenda): EstadoServico => deUmaVez(passosServicoEmPartes(c));

/** What a fresh pull that missed its target still needs; null when there is none. */
export const falhaConfirma = (_: Encomenda, { falha }: EstadoServico): FalhaConfirma | null => falha;

/** Where the mixture is put right. */
export function ondeMistura(mis: EstadoMistura): Onde {
  if (!mis.ok && (mis.k === "bomba" || mis.k === "bicos")) return { j: "oficina", sel: mis.k };
  return ondeDaMistura(mis.s);
}

export const ondePonto = ({ s }: EstadoPonto): Onde => ondeDoPonto(s);
