/*
 * Puts the mentor's functions for bench, shop and hub into the shared hook table, through which
 * other rooms call them without importing them. Two entries are wrapped to fit what their callers
 * expect; the rest go in as they are. Replayed lessons and one scene are then set up outside the
 * table.
 */
import { ganchos } from "../core";
import { CENAS } from "../events";
import { pecasCliente } from "./bench/client-parts";
import { instalaReverAula } from "./bench/lesson-replay";
import { alvoAulaCofre, gicleursBancada } from "./bench/service-action";
import { cartaoServico, notaServicoModulo } from "./bench/service-card";
import { servicoAgora } from "./bench/service-now";
import { aulaAcertoAtiva, falhaConfirma, zeDaNumero } from "./bench/service-steps";
import { dicaGicleur, dicaPonto, gicleurParaProvar } from "./bench/workshop-hints";
import { gicleurParaTrocar } from "./next-step/stored-parts";
import { gerarServico } from "./client-jobs/job-of-the-day";
import { botoesMotoboy, precoMecanico } from "./labour/mechanic-prices";
import { faltaDinheiro } from "./next-step/short-of-money";
import { outraPorta } from "./next-step/other-door";
import { barraPassos } from "./next-step/ways";
import { caixaAcertoVorara, CENA_BIA } from "./paid-tune/tune-offer";
import { CENA_CHAMA_BIA } from "./paid-tune/tuner-lines";
import { oQueFaltou } from "./post-race/lost-race";
import { blocoListaZe, porquesLista, selosLista } from "./shopping-list/list-box";
import { itensListaZe } from "./shopping-list/list-items";

/** The mentor at bench, shop and hub. After the events: a lesson played again ends their bench job without pay. */
export function instalaTutor(): void {
  // The type check refuses a name that is no declared hook, but a forgotten one passes, and its
  // callers quietly fall back to their default.
  Object.assign(ganchos, {
    alvoAulaCofre,
    aulaAcertoAtiva,
    barraPassos,
    blocoListaZe,
    botoesMotoboy,
    caixaAcertoVorara,
    cartaoServico,
    dicaGicleur,
    // The lesson's jet goes first. Without one, only the player's own car gets a second
    // suggestion; a customer's car gets undefined.
    gicleurParaProvar: (c) => gicleurParaProvar(c) ?? (c.cliente ? undefined : gicleurParaTrocar()),
    dicaPonto,
    falhaConfirma,
    faltaDinheiro,
    gerarServico,
    gicleursBancada,
    itensListaZe,
    notaServicoModulo,
    oQueFaltou,
    outraPorta,
    // The hook promises null while the steps are being worked out, so undefined is turned into it.
    passosServico: (c) => servicoAgora(c) ?? null,
    pecasCliente,
    precoMecanico,
    selosLista,
    porquesLista,
    zeDaNumero,
  } satisfies Partial<typeof ganchos>);
  instalaReverAula();
  CENAS[CENA_BIA] = CENA_CHAMA_BIA;
}
