import type { LinhaCena } from "../../../characters";

export const CENAS_24: Record<string, LinhaCena[]> = {
  h24_cambio_inicio: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "narr", t: "O câmbio quebrou no treino. Na bancada, em cima de um pano limpo, um dente de engrenagem." },
    { q: "nico", t: "Ele estalou três vezes antes de quebrar. O senhor não escutou nenhuma?" },
    { q: "seu_ze", t: "Escutei o dente cair na bandeja." },
    { q: "seu_ze", t: "Isso é com o Seu Hélio. A oficina dele nem placa tem, então eu vou buscar." },
    { cena: "garagem", palco: ["helio"] },
    { q: "helio", t: "Placa pra quê? Quem quebra, acha." },
    { q: "helio", t: "Respira fundo e mostra no ar como é que você troca de marcha." },
    { q: "helio", t: "Isso não é trocar marcha. É brigar com ela. Anda {nervoso|nervosa} ou é só no carro?" },
    { q: "voce", t: "Só no carro." },
    {
      q: "helio",
      t: "Trato dois câmbios: o forjado e o Estilingue de duas marchas. Pros outros eu mando flores.",
    },
  ],
  h24_cambio_fim: [
    { cena: "garagem", palco: ["helio"] },
    { q: "helio", t: "Tá {liberado|liberada}. Marcha é igual injeção: mão leve e de uma vez. Devagar é que dói." },
    { q: "helio", t: "Se ela reclamar, traz. Eu durmo pouco." },
  ],

  h24_rolos_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Agora eu quero dois mil cavalos limpos, {fofo|fofa}! Lambda reta e nenhum pino batendo!" },
    { q: "tedim", t: "Dois mil inteiros, uai. Uma vez eu arredondei, pra um amigo, e o motor dele acreditou." },
  ],
  h24_rolos_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "{cv} cavalos! Fui beijar a cruz e ela tava tremendo! Tudo tava tremendo, uai!" },
    { q: "tedim", t: "Tem um parafuso no meu café, {fofo|fofa}. E ele não é do seu carro." },
  ],

  h24_helio_inicio: [
    { cena: "dyno", palco: ["helio", "tedim"] },
    { q: "helio", t: "O meu guincho sobe a ladeira com febre e respira curto." },
    { q: "helio", t: "De câmbio eu cuido. Do motor dele, não, que em parente a gente não opera." },
    { q: "tedim", t: "É ponto atrasado e mistura pobre, uai! Levanta tarde e sai sem café! Aceita comigo!" },
  ],
  h24_helio_fim: [
    { cena: "dyno", palco: ["helio"] },
    { q: "helio", t: "{cv} cavalos. Subiu a ladeira com um ônibus nas costas e nem pediu água." },
    { q: "helio", t: "Precisou, bate lá em casa a qualquer hora. De noite eu fico ouvindo caminhão trocar marcha." },
  ],

  h24_marcao_inicio: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Também fui no Seu Hélio. Troquei marcha no ar quarenta vezes, na frente da sala de espera.",
    },
    { q: "marcao", t: "Saí com um câmbio e uma receita que ninguém lê." },
    { q: "marcao", t: "Uma passada, 402 metros: o meu seis biturbo contra o seu." },
  ],
  h24_marcao_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "As gêmeas aprendem a contar pelo seu placar. Já chegaram no {v_marcao}.",
      se: (placar) => placar("marcao").v > 0,
    },
    {
      q: "marcao",
      t: "Torque eu tenho de sobra. Marcha, eu engato de mão leve. Tô até suando.",
    },
  ],
  h24_marcao_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "Perdi sem arranhar uma marcha. Foi a derrota mais bem passada da minha vida." },
    {
      q: "marcao",
      t: "Na Capital vai mais nitrometano. O professor liberou 25. Por cento, não quilos. Perguntei.",
    },
  ],
  h24_marcao_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "São seis puxando pro mesmo lado. Lá em casa eu não consigo isso com quatro.",
    },
  ],

  h24_402_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "O desafio ProMod da Capital pede um tempo feito em casa: 402 metros em 7,00 segundos." },
    { q: "nelson", t: "E pede a assinatura do responsável. Procurei o responsável a manhã inteira, e sou eu." },
  ],
  h24_402_fim: [
    { cena: "autodromo", palco: ["nelson", "nico"] },
    { q: "nelson", t: "Assinado. Apertei tanto a caneta que saiu também na página de baixo." },
    { q: "nico", t: "O câmbio não estalou nenhuma vez. O Seu Zé veio perguntar pra mim. Por que pra mim?" },
  ],
};
