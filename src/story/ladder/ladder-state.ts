import { CARS } from "../../catalogue";
import { modeloDe, S } from "../../core";
import { entrarEvento, missaoFeita } from "../../events";
import { salvar } from "../../save";
import { toast } from "../../shell";
import { faltaNoCarro } from "../../workshop";
import { ativa, ativarMissao, estadoDe, posProgresso } from "../missions/missions";
import { classeDoCarro } from "../missions/objectives";
import { atoFechadoZd } from "./ladder-races";
import { ADESIVO_ZARDEL, type DegrauZardel, LIDER_ZARDEL, ZARDEL, ZARDEL_NOME, zardelDe } from "./ladder-table";
import { temAdesivoZardel } from "./member-look";

/** How far the player is with the rival team. */
interface ProgressoZardel {
  /** Day on which each member was beaten. */
  venc: Record<string, number>;
  /** Races against each; a best of three counts once. */
  tent: Record<string, number>;
  /** Day on which the team's sticker was won. */
  adesivo?: number;
}

declare module "../../core/records" {
  interface Save {
    zardel?: ProgressoZardel;
  }
}

const hoje = (): number => S.dia || 1;

/** The record of the loaded game: missions done before there was one count too. */
export function zardelSave(): ProgressoZardel {
  const z = (S.zardel ??= { venc: {}, tent: {} });
  for (const { id } of ZARDEL) if (missaoFeita(S, id) && !Object.hasOwn(z.venc, id)) z.venc[id] = hoje();
  return z;
}

export const zardelVenceu = (id: string): boolean => !!S && Object.hasOwn(zardelSave().venc, id);

/** Whether the current car may race a member, and what to do when it may not. */
export interface CarroNaEscada {
  ok: boolean;
  /** Class that the race asks for, and that of the car in use. */
  cat: string;
  emUso: string | undefined;
  /** Another car of the garage that has it. */
  outro: string | undefined;
  /** Empty when the car may race. */
  txt: string;
}

/** The class of a car that could race; a class that can't be worked out is none. */
function classeDe(unidade: string): string | undefined {
  if (!(unidade in CARS) || faltaNoCarro(unidade).length) return undefined;
  try {
    return classeDoCarro(unidade);
  } catch {
    return undefined;
  }
}

/** Works out the classes that `carroParaZardel` asks for, one car at a time: they are remembered. */
export function* carrosParaZardel(): Generator<void> {
  const proximo = degrausZardel().find(aberto);
  if (!proximo) return;
  for (const id of [S.cur, ...S.owned]) {
    if (classeDe(id) === proximo.cat) return;
    yield;
  }
}

/** How the current car suits the race against a member; null for nobody of the team. */
export function carroParaZardel(id: string): CarroNaEscada | null {
  const cat = zardelDe(id)?.cat;
  if (!S || !cat) return null;
  const emUso = classeDe(S.cur);
  if (emUso === cat) return { ok: true, cat, emUso, outro: undefined, txt: "" };
  const outro = S.owned.find((unidade) => unidade !== S.cur && classeDe(unidade) === cat);
  const txt = outro
    ? `Este desafio é da categoria ${cat}. Troque para o ${CARS[modeloDe(outro)].nome}, que é ${cat}.`
    : `Falta um carro da categoria ${cat} na garagem${emUso ? ` (o carro em uso é ${emUso})` : ""}. A categoria aparece na ficha da Oficina.`;
  return { ok: false, cat, emUso, outro, txt };
}

/** One step of the ladder, as the player finds it. */
export interface DegrauDoJogador
  extends Pick<DegrauZardel, "id" | "papelTxt" | "nome" | "car" | "cat" | "dist" | "premio" | "fama" | "abre"> {
  /** From 1, at the bottom. */
  ordem: number;
  /** Key of the member's role. */
  papel: string;
  numero: number;
  formato: "serie" | "unica";
  estado: "travado" | "aberto" | "vencido";
  /** Why it can't be challenged yet. */
  falta: string[];
  /** Races against the member. */
  tentativas: number;
}

export interface EstadoZardel {
  equipe: string;
  /** The bottom of the ladder first. */
  lista: DegrauDoJogador[];
  vencidos: number;
  /** The first open step. */
  proximo: string | null;
  completa: boolean;
  /** The sticker is the player's. */
  adesivo: boolean;
  /** How the current car suits the next race. */
  carro: CarroNaEscada | null;
}

const textoAtoZd = (n: number): string => (n < 35 ? `Termine o Ato ${n}.` : `Vença a Super Final (Ato ${n}).`);

const aberto = ({ estado }: DegrauDoJogador): boolean => estado === "aberto";

function oQueFalta(i: number): string[] {
  const { abre } = ZARDEL[i];
  const antes = ZARDEL[i - 1];
  return [
    !atoFechadoZd(S, abre) && textoAtoZd(abre),
    antes && !zardelVenceu(antes.id) && `Vença ${antes.nome}.`,
  ].filter((f): f is string => !!f);
}

/** The ladder's steps, the lowest first. */
export const degrausZardel = (): DegrauDoJogador[] =>
  ZARDEL.map(({ id, papelTxt, nome, num, car, cat, dist, serie, premio, fama, abre }, i) => {
    const vencido = zardelVenceu(id);
    const falta = vencido ? [] : oQueFalta(i);
    return {
      ...{
        id,
        ordem: i + 1,
        papel: id.slice("zd_".length),
        papelTxt,
        nome,
        numero: num,
        car,
        cat,
        dist,
        premio,
        fama,
        abre,
        falta,
      },
      formato: serie ? "serie" : "unica",
      estado: vencido ? "vencido" : falta.length ? "travado" : "aberto",
      tentativas: (S && zardelSave().tent[id]) || 0,
    };
  });

export function estadoZardel(): EstadoZardel {
  const lista = degrausZardel();
  const vencidos = lista.filter(({ estado }) => estado === "vencido").length;
  const proximo = lista.find(aberto)?.id ?? null;
  return {
    ...{ equipe: ZARDEL_NOME, lista, vencidos, proximo },
    completa: vencidos === lista.length,
    adesivo: temAdesivoZardel(),
    carro: proximo ? carroParaZardel(proximo) : null,
  };
}

/** Races a member, once it is his turn. */
export function desafiarZardel(id: string): void {
  if (!S || !degrausZardel().some((d) => d.id === id && aberto(d))) return;
  if (!ativa(id)) posProgresso();
  if (!estadoDe(id)) ativarMissao(id);
  const carro = carroParaZardel(id);
  if (carro?.ok) entrarEvento(id);
  else if (carro) toast(carro.txt, "pe");
}

/** Whoever beats the leader wins the team's sticker. */
export function premiosZardel(): void {
  if (!zardelVenceu(LIDER_ZARDEL) || temAdesivoZardel()) return;
  (S.adesivos ??= []).push(ADESIVO_ZARDEL);
  zardelSave().adesivo = hoje();
  salvar();
  toast("Adesivo da equipe Zardel liberado: está em Meus carros, nos adesivos.", "ok");
}

/** Books a race against a member. */
export function contaZardel(id: string, venceu: boolean): void {
  const { tent, venc } = zardelSave();
  tent[id] = (tent[id] || 0) + 1;
  if (venceu) venc[id] ??= hoje();
}

/** The card hangs on the board from the first act on. */
export const zardelNoQuadro = (): boolean => !!S && (!!S.flags["ato1"] || S.ato >= 1);
