import { el } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { salvar } from "../../save";
import { modal, refresh } from "../../shell";
import { missaoFeita } from "../../events";
import { ganharDiamantes } from "../wallet/diamonds";
import { vipAtivo } from "../wallet/pass";
import { hojeReal, relogioJogo, textoData } from "./game-clock";

declare module "../../core/records" {
  interface Save {
    /** Date of the last prize for coming back, and which of the seven it was. */
    login?: { ultimo: string; seq: number };
  }
}

export interface PremioLogin {
  din?: number;
  dia?: number;
}

export const LOGIN_PREMIOS: readonly PremioLogin[] = [
  { din: 500 },
  { dia: 3 },
  { din: 1000 },
  { dia: 5 },
  { din: 2000 },
  { dia: 8 },
  { din: 3000, dia: 20 },
];

/** Diamonds that the pass adds to every day. */
export const LOGIN_VIP = 5;

export const loginPendente = (): boolean => !!S && S.login?.ultimo !== hojeReal();

/** The prize may be offered: a new player first plays. */
export const loginLiberado = (): boolean =>
  !S?.criado || missaoFeita(S, "p1") || textoData(new Date(S.criado)) !== hojeReal();

/** Today's place in the calendar, from 0. */
export function proximoLogin(): number {
  const ontem = new Date(relogioJogo());
  ontem.setDate(ontem.getDate() - 1);
  return S.login?.ultimo === textoData(ontem) ? S.login.seq % LOGIN_PREMIOS.length : 0;
}

/** The diamonds of a day, with those of the pass. */
export const diamantesDoDia = (k: number): number => (LOGIN_PREMIOS[k].dia ?? 0) + (vipAtivo() ? LOGIN_VIP : 0);

function pega(k: number): void {
  // Taken meanwhile, or midnight has passed.
  if (loginPendente() && proximoLogin() === k) {
    S.login = { ultimo: hojeReal(), seq: k + 1 };
    S.money += LOGIN_PREMIOS[k].din ?? 0;
    ganharDiamantes(diamantesDoDia(k), "do login de hoje");
    ganchos.somUi?.("vitoria");
    salvar();
  }
  refresh();
}

function casa({ din, dia }: PremioLogin, i: number, hoje: number): HTMLElement {
  const premio = [dia && `${dia} 💎`, din && brl(din)].filter(Boolean).join(" + ");
  return el(
    "div",
    {
      class: i < hoje ? "caixa login-dia feito" : i === hoje ? "caixa login-dia hoje" : "caixa login-dia",
      ...(i === hoje && { "aria-current": "date" }),
    },
    el("small", null, `Dia ${i + 1}`, i < hoje && " ✓"),
    el("b", { class: "num" }, premio),
  );
}

/** Today's prize, while it is there to be taken. */
export function modalLogin(mostra = modal): void {
  if (!loginPendente()) return;
  const k = proximoLogin();
  const corpo = el(
    "div",
    { class: "pilha" },
    el(
      "p",
      { class: "mut" },
      "Entre todo dia para subir no calendário. O 7º dia paga 20 💎. Se faltar um dia, volta para o dia 1.",
    ),
    el(
      "div",
      { class: "login-dias" },
      LOGIN_PREMIOS.map((p, i) => casa(p, i, k)),
    ),
    vipAtivo() && el("div", null, el("span", { class: "chip ok" }, `VIP: +${LOGIN_VIP} 💎 extras hoje`)),
  );
  mostra("Prêmio de hoje", corpo, [{ t: "Pegar", pri: true, fn: () => pega(k) }]);
}
