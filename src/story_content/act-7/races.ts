/*
 * The three races of act 7 and its knockout bracket, as data that points to rivals and scenes by
 * key. Everything is fixed except the fee of the final, which depends on a choice kept in S.
 */
import { S } from "../../core";
import type { EliminatoriaHistoria, EventoHistoria } from "../../events";

const INSCRICAO_DA_FINAL = 3000;

export const EVENTOS_7: Record<string, EventoHistoria> = {
  q7_bia402: {
    titulo: "A outra metade da reta",
    desc: "Quatrocentos e dois metros ao lado da Bia, para conhecer o fim da pista nova.",
    local: "pista",
    rival: "bia2",
    regras: "livre",
    dist: 402,
    et: 6.2,
    inscricao: 0,
    premio: 8000,
    famaPista: 8,
    antes: "q7_bia_antes",
    vitoria: "q7_bia_vitoria",
    derrota: "q7_bia_derrota",
  },
  q7_lazaro: {
    titulo: "Três buzinas",
    desc: "Largada rolando na avenida: os dois andando, e só vale acelerar na terceira buzina.",
    local: "rua",
    rival: "lazaro2",
    regras: "livre",
    et: 6.9,
    rolando: true,
    cenario: "avenida",
    noite: true,
    inscricao: 0,
    premio: 9000,
    famaRua: 15,
    antes: "q7_lz_antes",
    vitoria: "q7_lz_vitoria",
    derrota: "q7_lz_derrota",
  },
  q7_final: {
    titulo: "Final do quarto de milha",
    desc: "A vaga da cidade contra o convite do Doutor Valdir. Quatrocentos e dois metros, à noite.",
    local: "pista",
    rival: "valdir3",
    regras: "livre",
    dist: 402,
    et: 5.5,
    cenario: "quarto",
    noite: true,
    // The sponsor pays it.
    get inscricao() {
      // A getter, so the fee follows the save at each read: 0 once q7_adesivo is set, otherwise
      // 3,000. A plain value would be fixed at load, before the player has chosen. The ?. lets it
      // be read while S is still empty, which gives the full fee. Spreading this event into
      // another object would freeze the fee at that moment.
      return S?.flags["q7_adesivo"] ? 0 : INSCRICAO_DA_FINAL;
    },
    premio: 40_000,
    famaPista: 40,
    antes: "q7_final_antes",
    vitoria: "q7_final_vitoria",
    derrota: "q7_final_derrota",
  },
};

/**
 * Seven rivals and the player make eight, which gives the three rounds of the text: 8, 4, 2.
 * pilotos uses rival keys, but falas uses the char of each driver, so farol7 speaks under farol. A
 * replaced driver needs both entries changed.
 */
export const ELIMINATORIA_7: EliminatoriaHistoria = {
  titulo: "Eliminatória de Pedra Alta",
  desc: "Oito pilotos de Pedra Alta, três baterias numa noite e uma vaga no quarto de milha.",
  local: "pista",
  regras: "livre",
  dist: 201,
  inscricao: 2000,
  premio: 25_000,
  famaPista: 15,
  noite: true,
  pilotos: [
    ["rafa7", 6.2],
    ["galego7", 6.45],
    ["farol7", 6.3],
    ["kelly3", 5.95],
    ["bia2", 5.9],
    ["marcao3", 5.8],
    ["lazaro2", 5.7],
  ],
  antes: "q7_elim_antes",
  vitoria: "q7_elim_vitoria",
  derrota: "q7_elim_derrota",
  falas: {
    rafa: "Alguém tem uma correia, mano? Serve de qualquer carro!",
    galego: "Tem peça minha em três carros.",
    farol: "Vim empurrando desde a fila, pra não esquentar.",
    kelly: "Discurso? Depois. Troquei as velas agora.",
    bia: "Simulei essa bateria 41 vezes e você ganhou 21. Em nenhuma eu tava com frio.",
    marcao: "A zona norte veio torcer, {apelido}! São três, com o motorista do ônibus!",
    lazaro: "Na avenida ninguém dava café pra quem perdia.",
  },
};
