import { CARS } from "../../catalogue";
import { modeloDe, S } from "../../core";
import { entrarEvento, missaoFeita } from "../../events";
import { salvar } from "../../save";
import { toast } from "../../shell";
import { faltaNoCarro } from "../../workshop";
import { ativa, ativarMissao, estadoDe, posProgresso } from "../missions/missions";
import { classeDoCarro } from "../missions/objectives";
import { atoFechadoZd } from "./ladder-races";
import { type DegrauZardel, LIDER_ZARDEL, ZARDEL, zardelDe } from "./ladder-table";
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
  const { proximo } = estadoZardel();
  if (!proximo) return;
  for (const id of [S.cur, ...S.owned]) {
    if (classeDe(id) === proximo.cat) return;
    yield;
  }
}

export function carroParaZardel({ cat }: DegrauZardel): CarroNaEscada {
  const emUso = classeDe(S.cur);
  if (emUso === cat) return { ok: true, txt: "" };
  const outro = S.owned.find((id) => id !== S.cur && classeDe(id) === cat);
  const txt = outro
    ? `Este desafio é da categoria ${cat}. Troque para o ${CARS[modeloDe(outro)].nome}, que é ${cat}.`
    : `Falta um carro da categoria ${cat} na garagem${emUso ? ` (o carro em uso é ${emUso})` : ""}. A categoria aparece na ficha da Oficina.`;
  return { ok: false, txt };
}

export interface DegrauDoJogador {
  degrau: DegrauZardel;
  estado: "travado" | "aberto" | "vencido";
  /** Why it can't be challenged yet. */
  falta: string[];
}

export interface EstadoZardel {
  /** The bottom of the ladder first. */
  lista: DegrauDoJogador[];
  vencidos: number;
  /** The first open step. */
  proximo: DegrauZardel | null;
  /** The sticker is the player's. */
  adesivo: boolean;
}

const textoAtoZd = (n: number): string => (n < 35 ? `Termine o Ato ${n}.` : `Vença a Super Final (Ato ${n}).`);

export function estadoZardel(): EstadoZardel {
  const lista = ZARDEL.map((degrau, i): DegrauDoJogador => {
    if (zardelVenceu(degrau.id)) return { degrau, estado: "vencido", falta: [] };
    const antes = ZARDEL[i - 1];
    const falta = [
      !atoFechadoZd(S, degrau.abre) && textoAtoZd(degrau.abre),
      antes && !zardelVenceu(antes.id) && `Vença ${antes.nome}.`,
    ].filter((f): f is string => !!f);
    return { degrau, estado: falta.length ? "travado" : "aberto", falta };
  });
  return {
    lista,
    vencidos: lista.filter(({ estado }) => estado === "vencido").length,
    proximo: lista.find(({ estado }) => estado === "aberto")?.degrau ?? null,
    adesivo: temAdesivoZardel(),
  };
}

/** Races a member, once it is his turn. */
export function desafiarZardel(id: string): void {
  const degrau = zardelDe(id);
  if (!S || !degrau || estadoZardel().lista.find((d) => d.degrau === degrau)?.estado !== "aberto") return;
  if (!ativa(id)) posProgresso();
  if (!estadoDe(id)) ativarMissao(id);
  const { ok, txt } = carroParaZardel(degrau);
  if (ok) entrarEvento(id);
  else toast(txt, "pe");
}

/** Whoever beats the leader wins the team's sticker. */
export function premiosZardel(): void {
  if (!zardelVenceu(LIDER_ZARDEL) || temAdesivoZardel()) return;
  (S.adesivos ??= []).push("zardel");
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
