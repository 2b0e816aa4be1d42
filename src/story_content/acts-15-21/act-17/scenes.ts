import type { LinhaCena } from "../../../characters";

export const CENAS_17: Record<string, LinhaCena[]> = {
  h17_bi_inicio: [
    { cena: "garagem", palco: ["marcao"] },
    {
      q: "narr",
      t: 'O Marcão manda três áudios de oito minutos. Depois resume num bilhete: "Zona norte. Vem escutar uma coisa."',
    },
    { q: "narr", t: "Um {car:imperial_cupe} vermelho, com uma turbina para cada três cilindros." },
    {
      q: "marcao",
      t: "Ana e Clara. Biturbo é que nem as meninas: acordou uma, vem a outra atrás pra ver o que tá perdendo.",
    },
    {
      q: "marcao",
      t: "Enche cedo e o torque vem de uma vez, é lindo. Põe um biturbo ou um compressor no seu que a gente conversa.",
    },
  ],
  h17_bi_fim: [
    { cena: "garagem", palco: ["marcao", "bia"] },
    { q: "marcao", t: "Ó lá, acordou sem despertador! Pode puxar uma cadeira. Essa não, que é da Clara." },
    { q: "bia", t: "Turbina pequena enche antes. Só que no Brasileiro é uma por carro: guarda a antiga no Estoque." },
  ],

  h17_marcao_inicio: [
    { cena: "dyno", palco: ["marcao", "tedim"] },
    {
      q: "marcao",
      t: "Antes de correr tem prova de preparador: o {car:soberano} de um cliente, que saiu da minha mão batendo pino.",
    },
    {
      q: "marcao",
      t: "O ponto eu pus de cabeça, e a cabeça tava no aniversário das gêmeas, dentro da piscina de bolinha.",
    },
    {
      q: "tedim",
      t: "Aceita comigo e puxa do jeito que veio, {fofo|fofa}! Exame a gente faz é antes do remédio, uai!",
    },
  ],
  h17_marcao_fim: [
    { cena: "dyno", palco: ["marcao", "tedim"] },
    {
      q: "marcao",
      t: "{cv} cavalos e nenhum pino. Tá bom, você sabe. Agora quero ver na pista, que lá a prova é oral.",
    },
    { q: "tedim", t: "Que silêncio mais bonito, sô! Deu até pra ouvir o Marcão aprendendo!" },
  ],

  h17_mc_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Tá {v_marcao} pra você e {d_marcao} pra mim. Esse placar mora na porta da minha geladeira, e eu janto olhando pra ele.",
    },
    {
      q: "marcao",
      t: "Melhor de três, e valendo placa: se eu ganhar, a da Ronquel vai pra zona norte. Já furei até a parede.",
    },
  ],
  h17_mc_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Perdi. Fica com o ímã da geladeira, que eu fico com dois furos na parede e a Clara perguntando pra quê.",
    },
    {
      q: "marcao",
      t: "Mas vamos encerrar isso direito, no Brasileiro, na Força Livre: uma etapa ganha. E aí eu aposto alto.",
    },
  ],
  h17_mc_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Foi o torque, {apelido}, o meu já saiu cheio. Larga no 2-step, que o seu enche parado, e vem buscar a sua placa.",
    },
  ],

  h17_flt_inicio: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "Força Livre: motor, compressor e nitro são livres. Turbina, não: 1,000 por carro." },
    { q: "ivone", t: "Acima de 240 por hora, gaiola B e paraquedas duplo. 240,001 é acima." },
    { cena: "autodromo", palco: ["marcao", "bia"] },
    {
      q: "marcao",
      t: "Ganha uma etapa em FLT, FLD, TT-A ou DT-A e a minha próxima turbina leva o seu nome. As gêmeas já deixaram.",
    },
    { q: "bia", t: "Pódio a gente já tem. Falta o degrau de cima, que fica a 31 centímetros." },
  ],
  h17_flt_fim: [
    { cena: "autodromo", palco: ["marcao", "ivone"] },
    { q: "ivone", t: "Lacres intactos, primeiro lugar. Chegamos ao item 14: parabéns." },
    {
      q: "marcao",
      t: "Aposta é aposta: 106 milímetros, nasceu hoje cedo e chama {apelido}. A Ana quer saber em que quarto ela vai dormir.",
    },
    { cena: "garagem", palco: ["tedim"] },
    {
      q: "tedim",
      t: "Primeira etapa ganha, {fofo|fofa}! Beijei a cruz, beijei o troféu e beijei o Zé, e o Zé limpou!",
    },
  ],

  h17_avelino_inicio: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    {
      q: "avelino",
      t: "Foi em 75, {meu filho|minha filha}. Dei um ano de salário num cupê e nunca pisei nele até o fundo.",
    },
    {
      q: "avelino",
      t: "A Lourdes ia do lado com o bolo no colo, e bolo não gosta de pressa. Eu queria ouvir um, uma vez, com 900 cavalos.",
    },
    { q: "tedim", t: "Tem que ser o cupê, {fofo|fofa}, e 900 limpos! Pode deixar que o bolo eu arranjo!" },
  ],
  h17_avelino_fim: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    { q: "avelino", t: "{cv} cavalos. Então era isso que tinha no fundo do pedal esse tempo todo." },
    { q: "avelino", t: "Vorara, segura o meu chapéu um minuto." },
    { q: "tedim", t: "Faz cinquenta anos que ele não tira esse chapéu, uai. Vou segurar com as duas mãos." },
  ],
};
