/*
 * Draws the diamond window and the hub button that opens it. The page on show lives in `premAba`
 * of the tabs module, not here: `vaiPara` and the window's arguments write it, and the tab bar,
 * the balance line and `PAGINAS` read it at each render. Changing page therefore means storing the
 * new one first and redrawing after.
 */
import { abasDaJanela, mostraCaixa, abrir, barraDeAbas, janelaArgs, poeJanelaArgs, refresh } from "../../shell";
import { comSentido } from "../../i18n";
import { el, fill } from "../../platform";
import { ganchos, milhar } from "../../core";
import { painelVagasPremium } from "../../workshop";
import { listaDeConquistas } from "../achievements/achievements";
import { loginLiberado, loginPendente } from "../daily/login-calendar";
import { diamantes, ID_SALDO, textoSaldo } from "./diamonds";
import { telaGanhar } from "./earn-tab";
import { telaPinturas } from "./paints-tab";
import { vipAtivo, vipQuando } from "./pass";
import { painelVip } from "./pass-panel";
import { ABAS_PREMIUM, type AbaPremium, ehAbaPremium, poePremAba, premAba } from "./tabs";

/** A prize waits, and the player may be reminded of it. */
const lembraDoLogin = (): boolean => loginPendente() && loginLiberado();

/**
 * The `Record` type makes a tab without a page a compile error. Pages are functions, so only the
 * one on show is built.
 */
const PAGINAS: Readonly<Record<AbaPremium, () => HTMLElement>> = {
  vip: painelVip,
  ganhar: telaGanhar,
  estilo: telaPinturas,
  vagas: painelVagasPremium,
  conq: listaDeConquistas,
};

function vaiPara(aba: AbaPremium): void {
  poePremAba(aba);
  ganchos.somUi?.("mover");
  refresh();
}

function abas(): HTMLElement {
  const lista = Object.entries(ABAS_PREMIUM).map(
    ([aba, nome]) => [aba, [nome, aba === "ganhar" && lembraDoLogin() && el("i", { class: "pulso" })]] as const,
  );
  // `Object.entries` widens the keys to string; they come from `ABAS_PREMIUM`, so the cast holds.
  return barraDeAbas(lista, premAba, (aba) => vaiPara(aba as AbaPremium));
}

function saldo(): HTMLElement {
  // On the pass page itself the button is left out, as it would lead to where the player already
  // is.
  const vip = vipAtivo()
    ? el("span", { class: "chip ok" }, `VIP até ${vipQuando()}`)
    : premAba !== "vip" && el("button", { class: "btn", type: "button", onclick: () => vaiPara("vip") }, "Seja VIP");
  return el(
    "div",
    { class: "prem-saldo" },
    el(
      "span",
      { title: "Seus diamantes" },
      "💎 ",
      el("b", { class: "num prem-diamantes" }, milhar(diamantes())),
      " ",
      diamantes() === 1 ? comSentido("diamantes (só um)") : "diamantes",
    ),
    vip,
  );
}

/** Diamonds, the pass, what they buy, and the achievements. */
export function renderPremium(corpo: HTMLElement): void {
  // `aba` is used once and taken out of the arguments; left there, it would override the player's
  // choice of tab at the next render. This has to come before the tabs, balance and page are
  // built, since all three follow `premAba`.
  const { aba, ...resto } = janelaArgs;
  // A missing or unknown page leaves the last one in place.
  if (ehAbaPremium(aba)) poePremAba(aba);
  poeJanelaArgs(resto);
  mostraCaixa();
  fill(corpo, el("div", { class: "prem-topo" }, abasDaJanela(corpo, abas()), saldo()), PAGINAS[premAba]());
}

/** The hub's way there, with the balance. */
export const botaoDiamantes = (): HTMLElement =>
  el(
    "button",
    {
      id: "btn-diamantes",
      class: "btn conta",
      type: "button",
      title: "Diamantes e VIP",
      onclick: () => abrir("premium"),
    },
    el("small", null, vipAtivo() ? "VIP" : "Diamantes"),
    el("b", { id: ID_SALDO, class: "num" }, textoSaldo()),
    lembraDoLogin() && el("i", { class: "pulso" }),
  );
