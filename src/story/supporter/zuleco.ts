/*
 * Adds one customer job and the mission built around it, with a dyno scene before the work and
 * another after it. Loading the module only builds the scene table; the rest happens when
 * instalaZuleco hands everything to juntaBloco and then links the mission. Order, scenes and
 * mission find each other by string id.
 */
import { txtCarros } from "../../catalogue";
import { ENCOMENDAS } from "../../events";
import { juntaBloco, ligaMissao } from "../assembly/add-block";
import type { CarroEmCena, LinhaCena } from "../../characters";

const ENCOMENDA = "enc_zuleco";
const MISSAO = "ap_zuleco";

/** His car on the stage. */
function carroZuleco(): CarroEmCena {
  // The order is looked up when the function is called, not when the module loads, so it must
  // already be in ENCOMENDAS when a scene asks for its car; a missing entry would throw here.
  const { car, build, paint } = ENCOMENDAS[ENCOMENDA];
  // A falsy paint spreads to nothing, which leaves the build's own paint in place instead of
  // overwriting it with undefined.
  return { id: car, b: { ...build, ...(paint && { paint }) } };
}

const CENAS_ZULECO: Record<string, readonly LinhaCena[]> = {
  zuleco_antes: [
    { cena: "dyno", palco: ["tedim", "zuleco"], carro: carroZuleco },
    { q: "tedim", t: "Chegou cliente novo! É o Zuleco, que desenha carro!" },
    { q: "zuleco", t: "{apelido}! Meu {car:chevette}, meu melhor projeto. Isso na porta não é ferrugem, é textura." },
    {
      q: "zuleco",
      t: "Mexeram no carburador, e em giro alto ele tosse, bate pino e ferve! Me ajuda?",
    },
    {
      q: "tedim",
      t: "Puxa do jeito que veio, lê a mistura e o ponto, e só então acerta! Eu quero 80 cavalos limpos!",
    },
  ],
  zuleco_fim: [
    { cena: "dyno", palco: ["zuleco", "tedim"], carro: carroZuleco },
    {
      q: "zuleco",
      t: "Liso até o fim do giro! Vou contar pra todo mundo de quem é o acerto.",
    },
    {
      q: "zuleco",
      t: "O próximo já tá no guardanapo: a garagem {do|da} {apelido}, com mais cadeiras.",
    },
  ],
};

/** A client who comes back: one more job after the first one on the bench. */
export function instalaZuleco(): void {
  // The target of 80 is repeated in the objective text and in Tedim's line before the job, so the
  // three must change together.
  juntaBloco({
    encomendas: {
      [ENCOMENDA]: {
        cliente: "Zuleco Projetos",
        char: "zuleco",
        car: "chevette",
        paint: "amarelo",
        pecas: { alim: "carb2", comando: "c270" },
        estrago: { gic: 128, ponto: 19 },
        alvo: { cv: 80, limpo: true },
        premio: 2200,
        sintoma: "Em cima ele tosse, bate pino e ferve. Alguém mexeu sem projeto.",
      },
    },
    cenas: CENAS_ZULECO,
    missoes: [
      {
        id: MISSAO,
        ato: 1,
        titulo: "Um projeto amarelo",
        desc: txtCarros(
          "Mexeram no {car:chevette} do Zuleco, e agora ele tosse e ferve. Ache o defeito na bancada do Vorara.",
        ),
        obj: [
          { tipo: "encomenda", enc: ENCOMENDA, txt: txtCarros("Entregue o {car:chevette} do Zuleco com 80 cv limpos") },
        ],
        inicio: "zuleco_antes",
        fim: "zuleco_fim",
        rec: { famaRua: 3 },
      },
    ],
  });
  // Comes after juntaBloco, so the mission has been handed over before its id is attached to
  // a1_bancada.
  ligaMissao("a1_bancada", [MISSAO]);
}
