/*
 * Holds the opening's script as data: lists of stage set-ups, animations and spoken lines that
 * play from top to bottom. Other modules push a list or its key onto fila, and tocarFila plays the
 * queue and then calls what follows: the car builder after ab_inicio, the harder race after
 * ab_black_limite, finalizarAbertura after ab_derrota. Both cars are given as functions, not as
 * finished objects, so carroAbertura can read the save when it is called and return the model,
 * paint and wheels chosen by then. A car resolved at load would miss that choice.
 */
import type { LinhaCena } from "../../characters";
import { carroBlack } from "./boss";
import { carroAbertura } from "./opening-car";

/**
 * Both the opening's card and the race that correrAbertura builds take this text, so a change
 * shows in the two places.
 */
export const TITULO_ABERTURA = "Valendo a chave";

/** The card of the opening stands over its own street. */
export const CARTAO_ABERTURA: readonly LinhaCena[] = [
  { cena: "rua", cenario: "capital", palco: [] },
  { anim: "camera", oy: -18 },
  { cartao: { nome: "Abertura", titulo: TITULO_ABERTURA } },
];

/** Both wait side by side while their drivers talk. */
const CARROS_LADO_A_LADO: readonly LinhaCena[] = [
  { anim: "carro", ator: "jog", carro: carroAbertura, ate: 0.3, dur: 0, faixa: "ca" },
  { anim: "carro", ator: "black", carro: carroBlack, ate: 0.44, dur: 0, faixa: "la" },
];

/**
 * Scenes are queued by these keys as plain strings, and the Record type accepts any string, so a
 * renamed key has to be followed by hand wherever it is pushed. The positions belong together:
 * ab_inicio parks the cars at 0.3 and 0.44, CARROS_LADO_A_LADO puts them there with dur 0, and
 * ab_racha_resumo starts from the same two numbers; changing one alone makes a car jump between
 * scenes. In ab_racha_resumo the rival covers 1.16 in 2.2 while the player takes 3.6 for 1.3,
 * which fits the narrator's closing line.
 */
export const CENAS_ABERTURA: Record<string, readonly LinhaCena[]> = {
  ab_inicio: [
    { cena: "rua", cenario: "capital", palco: [] },
    { anim: "camera", oy: -18 },
    { q: "narr", t: "Capital, meia-noite. Na Avenida Industrial não se aposta dinheiro. Aposta-se a chave do carro." },
    { anim: "carro", ator: "jog", carro: carroAbertura, de: -0.45, ate: 0.3, dur: 2.4, faixa: "ca", espera: true },
    { q: "narr", t: "O seu carro levou dois anos de sábados. O banco do carona ainda está no plástico." },
    { q: "voce", t: "Hoje eu só vim olhar." },
    { anim: "tremor", dur: 1.6, forca: 0.6 },
    { anim: "carro", ator: "black", carro: carroBlack, de: -0.55, ate: 0.44, dur: 2.6, faixa: "la", espera: true },
    { anim: "farol", ator: "black", n: 3, dur: 1.1, espera: true },
    { q: "narr", t: "Um {nome:lince} prata encosta do seu lado e pisca o farol." },
    { cena: "rua", cenario: "capital", palco: ["black:confiante"] },
    { q: "black:confiante", t: "Boa noite. Este carro é {do senhor|da senhora}?" },
    { q: "voce", t: "Fui eu que montei." },
    { q: "black", t: "Meus parabéns. E quanto ele anda, se me permite perguntar?" },
    { q: "narr", t: "Você não sabe. Nunca mediu." },
    { q: "black", t: "Há um jeito de saber. Só que, aqui, quem perde entrega a chave." },
    { q: "voce", t: "E quem ganha?" },
    { q: "black:confiante", t: "Leva a minha." },
    { q: "narr", t: "Você tira a chave do bolso." },
    { q: "voce", t: "Uma corrida só." },
    { q: "black:feliz", t: "Pois não. Modelo, cor e rodas, por gentileza. É para o recibo." },
  ],

  ab_racha_antes: [
    { cena: "rua", cenario: "capital", palco: ["black:serio"] },
    ...CARROS_LADO_A_LADO,
    {
      q: "black:serio",
      t: "Como é a sua primeira vez na rua, eu explico cada passo.",
    },
    { q: "black", t: "São 201 metros. Correr é a parte fácil. Difícil é parar." },
  ],

  // Plays again after every win.
  ab_black_limite: [
    { cena: "rua", cenario: "capital", palco: ["black:pensativo"] },
    ...CARROS_LADO_A_LADO,
    {
      q: "black:pensativo",
      t: "As duas chaves são suas. Pode ir para casa.",
    },
    {
      q: "black:serio",
      t: "Não vai? Então mais uma, valendo as duas. E agora eu não levanto o pé.",
    },
  ],

  ab_derrota: [
    { cena: "rua", cenario: "capital", palco: ["voce", "black:confiante"] },
    ...CARROS_LADO_A_LADO,
    { q: "narr", t: "Ele desliga o motor antes de falar." },
    { q: "black:confiante", t: "É um belo carro." },
    { q: "black", t: "Combinado é combinado. A chave, por gentileza." },
    { anim: "chave", de: 0, ate: 1, dur: 1.6, espera: true },
    { q: "voce", t: "A segunda marcha arranha. Tem que pisar até o fundo." },
    { q: "black:feliz", t: "Vai escrito no recibo. Guarde bem: até hoje ninguém voltou para cobrar." },
    // He gets in before the cars leave.
    { cena: "rua", cenario: "capital", palco: ["voce"] },
    { anim: "move", ator: "black", ate: 1.45, dur: 2.4 },
    { anim: "move", ator: "jog", ate: 1.6, dur: 3 },
    { anim: "tremor", dur: 3, forca: 0.5, espera: true },
    { q: "narr", t: "Dois anos de sábados dobram a esquina sem você." },
    { q: "voce", t: "Minha blusa ficou no banco." },
    { anim: "fade", dur: 1.8, letreiro: "Três meses depois", espera: true },
  ],

  // Stands for the race when the opening is seen again.
  ab_racha_resumo: [
    { cena: "rua", cenario: "capital", palco: [] },
    { anim: "carro", ator: "jog", carro: carroAbertura, de: 0.3, ate: 1.6, dur: 3.6, faixa: "ca" },
    { anim: "carro", ator: "black", carro: carroBlack, de: 0.44, ate: 1.6, dur: 2.2, faixa: "la" },
    { anim: "tremor", dur: 2.4, forca: 0.8, espera: true },
    { q: "narr", t: "Quando você cruza a faixa, o {nome:lince} já está de motor desligado." },
  ],
};
