import type { LinhaCena } from "../../../characters";

export const CENAS_17: Record<string, LinhaCena[]> = {
  h17_bi_inicio: [
    { cena: "garagem", palco: ["marcao"] },
    { q: "narr", t: 'Em casa, um bilhete no portão: "Oficina do Marcão, zona norte. Vem ouvir uma coisa."' },
    { q: "narr", t: "{car:imperial_cupe} vermelho, seis cilindros, duas turbinas. Três para cada uma, sem briga." },
    { q: "marcao", t: "Ana e Clara. Biturbo é que nem as meninas: acordou uma, vem a outra." },
    {
      q: "marcao",
      t: "Enche cedo e o torque vem de uma vez. Põe um biturbo ou um compressor no seu e a gente conversa.",
    },
  ],
  h17_bi_fim: [
    { cena: "garagem", palco: ["marcao", "bia"] },
    { q: "marcao", t: "Escuta isso. Acordou sem despertador. Pode puxar uma cadeira." },
    { q: "bia", t: "Turbina pequena enche antes. Só que no Brasileiro é uma por carro: guarda a antiga no Estoque." },
  ],

  h17_marcao_inicio: [
    { cena: "dyno", palco: ["marcao", "tedim"] },
    { q: "marcao", t: "Prova de preparador: o {car:soberano} de um cliente. Saiu da minha oficina batendo pino." },
    { q: "marcao", t: "O ponto eu pus de cabeça. E a cabeça tava no aniversário das gêmeas." },
    { q: "tedim", t: "Aceita comigo e puxa do jeito que veio, {fofo|fofa}! Exame se faz antes do remédio, uai!" },
  ],
  h17_marcao_fim: [
    { cena: "dyno", palco: ["marcao", "tedim"] },
    { q: "marcao", t: "{cv} cavalos e nenhum pino. Tá, você sabe. Agora corre comigo: me chama na Secretaria." },
    { q: "tedim", t: "Que silêncio bonito, uai! Deu até pra ouvir o Marcão aprendendo!" },
  ],

  h17_mc_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "Você {v_marcao}, eu {d_marcao}. Lá em casa esse placar mora na geladeira, com ímã." },
    { q: "marcao", t: "Melhor de três. As minhas duas contra o que você tiver aí embaixo." },
  ],
  h17_mc_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "Fica com o ímã da geladeira. Tava me tirando a fome." },
    { q: "marcao", t: "E vamos encerrar isso no Brasileiro, na Força Livre: uma etapa ganha. Eu aposto alto." },
  ],
  h17_mc_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Foi o torque, {apelido}. O meu já saiu cheio. Larga no 2-step, que o seu enche parado, e volta.",
    },
  ],

  h17_flt_inicio: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "Força Livre: motor, compressor e nitro são livres. Turbina, não: 1,000 por carro." },
    { q: "ivone", t: "Acima de 240 por hora, gaiola B e paraquedas duplo. 240,001 é acima." },
    { cena: "autodromo", palco: ["marcao", "bia"] },
    { q: "marcao", t: "Ganha uma etapa em FLT, FLD, TT-A ou DT-A e a minha próxima turbina leva o seu nome." },
    { q: "bia", t: "Pódio a gente já tem. O degrau de cima fica a 31 centímetros." },
  ],
  h17_flt_fim: [
    { cena: "autodromo", palco: ["marcao", "ivone"] },
    { q: "ivone", t: "Lacres intactos, primeiro lugar. Chegamos ao item 14: parabéns." },
    { q: "marcao", t: "Aposta é aposta. {apelido}, 106 milímetros, nasceu hoje. A Ana tá com ciúme." },
    { cena: "garagem", palco: ["tedim"] },
    { q: "tedim", t: "Primeira etapa ganha, {fofo|fofa}! Beijei a cruz, o troféu e o Zé! O Zé limpou!" },
  ],

  h17_avelino_inicio: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    { q: "avelino", t: "Em 75 dei um ano de salário num cupê, {meu filho|minha filha}. Nunca pisei até o fundo." },
    { q: "avelino", t: "A Lourdes ia do lado, com o bolo no colo. Queria ouvir um agora, com 900 cavalos." },
    { q: "tedim", t: "Tem que ser o cupê, {fofo|fofa}, e 900 limpos! O bolo eu arranjo!" },
  ],
  h17_avelino_fim: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    { q: "avelino", t: "{cv} cavalos. Então era isso que tinha no fundo do pedal." },
    { q: "avelino", t: "Vorara, segura o meu chapéu um minuto." },
    { q: "tedim", t: "Faz cinquenta anos que ele não tira, uai. Vou segurar com as duas mãos." },
  ],
};
