/*
 * Fetches what the week pays and the prizes the account has won, puts the won ones into the save
 * and tells the player. Taking and telling are separate steps: a prize is stored at once, while
 * its message waits in `premiosNovos` until the player is in the hub and free. Both requests are
 * spaced ten minutes apart.
 */
import { ADESIVOS } from "../../art";
import { sincronizar } from "../../career";
import type { RespostaDe } from "../../contract";
import { ganchos, linha, RQ_CONFIG, S } from "../../core";
import { el } from "../../platform";
import { salvarDaConta } from "../../save";
import { estaLivre, modalSemPedido, modo } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { chama } from "../account/connection";
import { abrir, aba, redesenha } from "../window/window";

type Premio = RespostaDe<"meus_premios">[number];

declare module "../../core/records" {
  interface Save {
    /** Weekly prizes that this game has taken, "week:class". */
    premiosVistos?: string[];
  }
}

/** The week's prizes, as the server tells them. */
export const PR = { dados: null as RespostaDe<"premio_info"> | null, em: Number.NEGATIVE_INFINITY, carregando: false };

const CADA_MS = 600_000;
/**
 * More than the 10 prizes asked for at a time, so a key isn't forgotten while its prize can still
 * be in the answer.
 */
const GUARDA = 60;

export async function carregarPremio(): Promise<void> {
  if (PR.carregando || performance.now() - PR.em < CADA_MS) return;
  PR.carregando = true;
  const r = await chama("premio_info", {});
  PR.carregando = false;
  // `em` stays as it was, so a failed request may be repeated at the next call.
  if (!r.data) {
    console.warn("[online] prêmio", r.falha);
    return;
  }
  Object.assign(PR, { dados: r.data, em: performance.now() });
  if (aba === "ranking") redesenha();
}

export const nomeAdesivo = (id: string): string => linha(ADESIVOS, id)?.nome ?? id;

/** "04/10" of a date that begins with year, month and day. */
export const diaMes = (data: string): string =>
  data.replace(/^\d{4}-(\d\d)-(\d\d).*$|.*/s, (_, m, d) => (m ? `${d}/${m}` : ""));

// ── prizes won ──

let _premiosEm = Number.NEGATIVE_INFINITY;
/** Taken, and still to be told. */
let premiosNovos: Premio[] = [];

/**
 * Only the waiting messages go; the prizes themselves are already in the save. `PR` stays as it
 * is.
 */
export function esquecePremios(): void {
  _premiosEm = Number.NEGATIVE_INFINITY;
  premiosNovos = [];
}

const chavePremio = ({ semana, categoria }: Premio): string => `${semana}:${categoria}`;

/** Takes the prizes that this game hasn't had: stickers at once, diamonds through the account's grants. */
export async function conferePremios(agora: number): Promise<void> {
  if (RQ_CONFIG.beta || agora - _premiosEm < CADA_MS) return;
  // Set before the request, so here a failure waits out the ten minutes too.
  _premiosEm = agora;
  const [conta, jogo] = [ESTADO.usuario?.id, S];
  const r = await chama("meus_premios", { p_limite: 10 });
  if (!r.data) console.warn("[online] meus prêmios", r.falha);
  // Account and save must be the same as before the wait, or the prizes would land in another
  // game.
  if (!Array.isArray(r.data) || ESTADO.usuario?.id !== conta || S !== jogo) return;
  const vistos = jogo.premiosVistos ?? [];
  const chegaram = r.data.filter((p) => !vistos.includes(chavePremio(p)));
  if (!chegaram.length) return;
  // Stickers that this game doesn't know, or already has, are passed over; the prize still counts
  // as taken.
  for (const id of chegaram.flatMap((p) => p.adesivos))
    if (linha(ADESIVOS, id) && !jogo.adesivos?.includes(id)) jogo.adesivos = [...(jogo.adesivos ?? []), id];
  // With 58 old keys and 4 new ones, the oldest 2 of the 62 drop out.
  jogo.premiosVistos = [...vistos, ...chegaram.map(chavePremio)].slice(-GUARDA);
  salvarDaConta();
  premiosNovos.push(...chegaram);
  mostraPremios();
  void sincronizar();
}

function frasePremio({ pos, categoria, semana, diamantes, adesivos, destaque }: Premio): string {
  // Two stickers at most are named.
  const [a, b] = adesivos.map(nomeAdesivo);
  const ganhou = `Você ficou em ${pos}º na ${categoria} na semana de ${diaMes(semana)} e ganhou ${diamantes} 💎`;
  const tudo = b ? `${ganhou} e os adesivos ${a} e ${b}.` : a ? `${ganhou} e o adesivo ${a}.` : `${ganhou}.`;
  return destaque ? `${tudo} Era a categoria em destaque: o bônus já está somado.` : tudo;
}

/** Tells of them when the player is back in town and nothing else is asked of him. */
export function mostraPremios(): void {
  if (!premiosNovos.length || modo !== "hub" || !estaLivre()) return;
  const premios = premiosNovos;
  // Emptied before the dialog opens, so that a later tick can't tell of the same prizes twice.
  premiosNovos = [];
  ganchos.somUi?.("vitoria");
  modalSemPedido(
    "Prêmio da semana",
    el(
      "div",
      { class: "pilha" },
      premios.map((p) => el("p", null, frasePremio(p))),
      el(
        "p",
        { class: "mut" },
        "Os diamantes entram no jogo pela sua conta. O adesivo está em Meus carros, em Adesivos.",
      ),
    ),
    [
      { t: "Ver o ranking", fn: () => abrir("ranking") },
      { t: "Fechar", pri: true },
    ],
  );
}
