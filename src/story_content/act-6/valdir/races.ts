/*
 * Valdir's two races and the tuning job that follows them. The races name their rivals and scenes
 * by key, while the job takes PECAS_VALDIR itself, so the car on the bench follows the car on the
 * track.
 */
import type { LinhaEncomenda } from "../../../story";
import type { EventoHistoria } from "../../../events";
import { PECAS_VALDIR } from "./rivals";

export const EVENTOS_VALDIR: Record<string, EventoHistoria> = {
  vd_kelly: {
    titulo: "Kelly, de carteira assinada",
    desc: "Melhor de três contra a reação mais rápida da cidade, num {car:fernao} pago pelo Doutor Valdir.",
    local: "pista",
    rival: "kelly3",
    regras: "livre",
    formato: "serie",
    vitorias: 2,
    et: 6.6,
    inscricao: 1000,
    premio: 12_000,
    famaPista: 15,
    antes: "vd_kelly_antes",
    vitoria: "vd_kelly_vitoria",
    derrota: "vd_kelly_derrota",
    entre: "kelly",
  },
  vd_valdir: {
    titulo: "O Doutor ao volante",
    desc: "À noite, na pista do Festival, contra o Doutor Valdir em pessoa.",
    local: "pista",
    rival: "valdir2",
    regras: "livre",
    formato: "unica",
    et: 6.2,
    cenario: "festival",
    noite: true,
    inscricao: 2000,
    premio: 20_000,
    famaPista: 20,
    antes: "vd_valdir_antes",
    vitoria: "vd_valdir_vitoria",
    derrota: "vd_valdir_derrota",
  },
};

/**
 * The spread makes a copy, so ampIgn is added for the job alone and the raced car stays without
 * it. injMul 0.84 leaves 16 percent less fuel. The 950 and 15,000 are also spoken in the scenes.
 */
export const ENCOMENDA_VALDIR: LinhaEncomenda = {
  cliente: "Doutor Valdir",
  char: "valdir",
  car: "imperial_cupe",
  paint: "azul",
  // The coils alone don't fire at this boost: whoever raced it knew that.
  pecas: { ...PECAS_VALDIR, ampIgn: "fp6" },
  estrago: { ecu: { injMul: 0.84, ignAdd: 7 } },
  alvo: { cv: 950, limpo: true },
  premio: 15_000,
};
