/*
 * Publishes the functions and constants of the wallet, and of the driver, daily and achievement
 * modules beside it, on the shared ganchos object. Code elsewhere can then reach them through
 * ganchos without importing these modules, but only after instalaCarteira has run.
 */
import { ganchos } from "../../core";
import { conquistaEvento } from "../achievements/achievements";
import { botaoDesafios, diarioEvento } from "../daily/challenges";
import { notaHoraServidor } from "../daily/game-clock";
import { loginLiberado, modalLogin } from "../daily/login-calendar";
import { blocoNivel, ganharXp } from "../driver/level";
import { fantasmaDe, posFantasma, salvarFantasma } from "../driver/record-ghost";
import { bonusPassada } from "../driver/run-bonus";
import { DIA_CONSERTO, diamantes, ganharDiamantes, gastarDiamantes } from "./diamonds";
import { aplicarExclusivos, comprarPintura, PINTURAS_EXCL } from "./exclusive-paints";
import { diamantesLiberar, liberarComDiamantes } from "./part-unlock";
import { vipAtivo } from "./pass";
import { botaoDiamantes, renderPremium } from "./window";

/** Diamonds, the pass, experience, challenges and achievements: what playing pays besides money. */
export function instalaCarteira(): void {
  // Shorthand keys make each local name the hook's name, so renaming an import here renames the
  // hook. The satisfies check rejects a name or type that ganchos doesn't declare, but being
  // Partial it doesn't notice one left out.
  Object.assign(ganchos, {
    DIA_CONSERTO,
    PINTURAS_EXCL,
    aplicarExclusivos,
    blocoNivel,
    bonusPassada,
    botaoDesafios,
    botaoDiamantes,
    comprarPintura,
    conquistaEvento,
    diamantes,
    diamantesLiberar,
    diarioEvento,
    fantasmaDe,
    ganharDiamantes,
    ganharXp,
    gastarDiamantes,
    liberarComDiamantes,
    loginLiberado,
    modalLogin,
    notaHoraServidor,
    posFantasma,
    renderPremium,
    salvarFantasma,
    vipAtivo,
  } satisfies Partial<typeof ganchos>);
}
