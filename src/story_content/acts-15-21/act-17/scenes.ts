/*
 * Holds the dialogue of act 17, a map whose keys are matched by the inicio and fim strings of the
 * missions in the same act. Each list is read in order, with cena entries changing the stage and
 * speech entries filling it. Most scenes are a single conversation, but the one that closes the
 * national stage strings together the track, the barbecue, the return of the plate and a night
 * talk with Bia. Changes of time inside a scene are told by the narrator or by a fade with a
 * caption. No entry has a condition, so the act reads the same for everyone.
 */
import type { LinhaCena } from "../../../characters";

/**
 * Several texts depend on numbers in the mission table: h17_marcao_fim reports {cv} after a 600 cv
 * order, and h17_avelino_inicio asks for the same 900 clean horsepower as its objective. In
 * h17_flt_inicio two turbos count as 2,000 against a limit of 1,000, which is why h17_bi_fim tells
 * the player to keep the old single one. Within h17_flt_fim the caption fade is followed by limpa
 * and then by a new cena, so the garage at night appears after the break. Running details need
 * their order too: the last O hangs by one screw in h17_bi_inicio and has two at the end.
 */
export const CENAS_17: Record<string, LinhaCena[]> = {
  h17_bi_inicio: [
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "A Bia me deu bom-dia. Pra você, deixou uma lista de peça. O que você fez?" },
    { q: "voce", t: "Nada." },
    { q: "seu_ze", t: "Você tem que parar com isso, {menino|menina}." },
    { cena: "garagem", palco: ["marcao"] },
    {
      q: "narr",
      t: 'Zona norte. Na placa "Marcão Turbo", o último O está preso por um parafuso só.',
    },
    { q: "marcao", t: "Sumiram quatro clientes meus, {apelido}. Fui ver, e tavam os quatro na sua fila!" },
    {
      q: "marcao",
      t: "Botei mais uma turbina, a Clara. Ela e a Ana brigam pra assobiar primeiro.",
    },
    { q: "marcao", t: "Põe um biturbo ou um compressor no seu e volta aqui. Aí a gente vê de quem é a fila." },
  ],
  h17_bi_fim: [
    { cena: "garagem", palco: ["marcao", "bia"] },
    { q: "marcao", t: "Agora sim! Com a turbina de antes dava tempo de passar um café esperando a pressão." },
    { q: "bia", t: "Guarda a turbina antiga. No Brasileiro só pode uma. O acerto dela tava no caderno." },
  ],

  h17_marcao_inicio: [
    { cena: "dyno", palco: ["marcao", "tedim"] },
    {
      q: "marcao",
      t: "Antes, uma prova. Este {car:soberano} biturbo bate pino, e eu já troquei até a gasolina. Acha o erro?",
    },
  ],
  h17_marcao_fim: [
    { cena: "dyno", palco: ["marcao", "tedim"] },
    {
      q: "marcao",
      t: "{cv} cavalos! Era o ponto, né? Eu tava com dó de tirar. Tá, na oficina ganhou você. Falta a pista.",
    },
    { q: "narr", t: "O dono do carro chega com um lápis e pede o seu telefone. Você começa a escrever." },
  ],

  h17_mc_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Melhor de três, placa contra placa! A sua é pintada no portão? Então eu levo o portão.",
    },
  ],
  h17_mc_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "narr", t: "Na outra pista a Ana e a Clara assobiam juntas. Só no freio você deixa de ouvir as duas." },
    { q: "marcao", t: "Tá, leva a placa. Mas leva logo, antes que as meninas cheguem da escola." },
    { q: "marcao", t: "Eu sempre falei pra elas que só perco pra quem ganha o Brasileiro. Ganha uma etapa, vai!" },
  ],
  h17_mc_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Torque ganha corrida, {apelido}. Segura o giro no 2-step! A turbina já larga acordada.",
    },
  ],

  h17_flt_inicio: [
    { cena: "autodromo", palco: ["marcao", "ivone"] },
    {
      q: "marcao",
      t: "Comissária, se as turbinas são gêmeas, contam como uma?",
    },
    {
      q: "ivone",
      t: "2,000. O limite é 1,000.",
    },
    { cena: "autodromo", palco: ["marcao", "bia"] },
    { q: "bia", t: "Pódio vocês já têm. Falta o degrau de cima." },
  ],
  h17_flt_fim: [
    { cena: "autodromo", palco: ["marcao", "ivone"] },
    { q: "ivone", t: "{apelido}: lacres intactos, primeiro lugar. Chegamos ao item 14. Parabéns." },
    { q: "marcao", t: "Agora é verdade! Hoje tem churrasco! Eu levo a carne, e alguém leva o carvão, né?" },
    { cena: "garagem", palco: ["tedim", "marcao"] },
    { q: "tedim", t: "Primeiro lugar! Primeiro lugar! Zé, vira essa linguiça, que tá queimando!" },
    { q: "narr", t: "O homem do lápis também veio. Come a picanha do Marcão e pede o seu telefone de novo." },
    { q: "narr", t: "Você escreve o do Marcão." },
    {
      q: "marcao",
      t: "Sem placa eu perdi sete clientes, {apelido}. Quanto você quer por ela?",
    },
    { q: "voce", t: "Já tá no seu porta-malas." },
    { q: "narr", t: "Na segunda, a placa está na zona norte, e o último O tem dois parafusos." },
    { q: "narr", t: 'Embaixo, a pincel, tem uma linha nova: "Acerto é na Ronquel."' },
    { anim: "fade", dur: 1.2, letreiro: "De noite, na garagem", espera: true },
    { anim: "limpa" },
    { cena: "garagem", periodo: "noite", palco: ["bia"] },
    { q: "voce", t: "Bia, o caderno..." },
    { q: "bia", t: "Amanhã tem que trocar o óleo do câmbio." },
  ],

  h17_avelino_inicio: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    {
      q: "avelino",
      t: "Em 12 de março de 75 eu dei um ano de salário num cupê, {meu filho|minha filha}, e nunca pisei até o fundo.",
    },
    { q: "tedim", t: "Ele quer ouvir um com 900 cavalos limpos! Traz o seu cupê!" },
  ],
  h17_avelino_fim: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    { q: "avelino", t: "{cv} cavalos. Então era isso que tinha no fundo do pedal." },
    { q: "avelino", t: "Vorara, segura o meu chapéu um minuto." },
    { q: "narr", t: "A testa dele é mais branca que o resto." },
  ],
};
