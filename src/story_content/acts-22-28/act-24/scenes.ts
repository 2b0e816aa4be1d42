import type { LinhaCena } from "../../../characters";

export const CENAS_24: Record<string, LinhaCena[]> = {
  h24_cambio_inicio: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "narr", t: "O câmbio não esperou amanhã. Na bancada, em cima de um pano limpo, um dente de engrenagem." },
    { q: "nico", t: "Ele estalou três vezes antes de quebrar." },
    { q: "seu_ze", t: "Os estalos eu não escutei, menino. Só o dente caindo na bandeja." },
    {
      q: "seu_ze",
      t: "Vou buscar o Seu Hélio. Ele não tem nem placa na porta, mas escuta melhor que eu.",
    },
    { cena: "garagem", palco: ["helio"] },
    { q: "helio", t: "Placa pra quê? Quem quebra, acha." },
    { q: "helio", t: "Respira fundo e mostra no ar como é que você troca de marcha." },
    { q: "helio", t: "Isso não é trocar marcha. É brigar com ela. Anda {nervoso|nervosa}?" },
    { q: "voce", t: "Lá dentro, sim. Me ensina?" },
    { q: "helio", t: "Ensino. Primeiro escolhe um: câmbio forjado ou o Estilingue de duas marchas." },
  ],
  h24_cambio_fim: [
    { cena: "garagem", palco: ["helio"] },
    { q: "helio", t: "Tá {liberado|liberada}. Marcha é igual vacina: mão leve e de uma vez." },
    { q: "helio", t: "Se ela reclamar, traz de volta." },
    { q: "seu_ze", t: "E se ela reclamar e eu não escutar, Hélio?" },
    { q: "helio", t: "Quem escutou da outra vez?" },
    { q: "seu_ze", t: "O Nico." },
    { q: "helio", t: "Então pergunta pra ele, Zé. Não precisa ser na frente dos outros." },
  ],

  h24_rolos_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Agora eu quero dois mil cavalos limpos, {fofo|fofa}: lambda reta e sem bater pino!" },
    { q: "tedim", t: "Uma vez eu arredondei o número pra um amigo, e o motor dele acreditou." },
    { q: "seu_ze", t: "Com dois mil gritando, eu não vou escutar a caixa." },
    { q: "nico", t: "E se eu escutar por uma mangueira, de trás da mureta?" },
  ],
  h24_rolos_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Desliga, {fofo|fofa}! {cv} cavalos, e o rolo tá saindo do chão!" },
    { q: "narr", t: "O Seu Zé vira para o Nico. Vê todo mundo olhando e pede um café." },
    { q: "tedim", t: "Tem um parafuso nesta xícara, e não é do seu carro." },
  ],

  h24_helio_inicio: [
    { cena: "dyno", palco: ["helio", "tedim"] },
    {
      q: "helio",
      t: "O meu guincho sobe a ladeira fraco e quente. No motor dele eu não mexo. Parente a gente não opera.",
    },
    {
      q: "tedim",
      t: "É ponto atrasado e mistura pobre, {fofo|fofa}. Aceita o serviço comigo!",
    },
  ],
  h24_helio_fim: [
    { cena: "dyno", palco: ["helio"] },
    { q: "helio", t: "{cv} cavalos, e não esquenta mais. Se precisar, bate lá em casa a qualquer hora." },
  ],

  h24_marcao_inicio: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "O Seu Hélio mandou treinar a marcha no ar. Treinei no jantar e derrubei o suco das meninas.",
    },
    { q: "marcao", t: "O Seu Zé tá bem? Contei isso pra ele, e ele riu antes da hora." },
    {
      q: "marcao",
      t: "Uma passada de 402 metros, {apelido}, contra o meu seis cilindros biturbo?",
    },
  ],
  h24_marcao_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "As meninas tão aprendendo a contar pelo seu placar. Já chegaram no {v_marcao}.",
      se: (placar) => placar("marcao").v > 0,
    },
    {
      q: "marcao",
      t: "Torque eu tenho, câmbio do Seu Hélio também. Agora é mão leve.",
    },
  ],
  h24_marcao_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "Perdi, mas não arranhei uma marcha. Na Capital eu venho com mais nitrometano." },
  ],
  h24_marcao_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Os seis cilindros puxaram, e eu não arranhei uma marcha! Corre de novo, {apelido}?",
    },
  ],

  h24_402_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "O desafio da Capital pede um tempo feito em casa, 402 metros em 7,00 segundos, e a assinatura do responsável: eu.",
    },
  ],
  h24_402_fim: [
    { cena: "autodromo", palco: ["nelson", "nico"] },
    { q: "narr", t: "Você passa a faixa e repara na mão: dessa vez ela não brigou com nada." },
    { q: "nelson", t: "Assinado. Segue hoje mesmo para a Capital." },
    { q: "narr", t: "O Seu Zé espera o Seu Nelson ir embora." },
    { q: "seu_ze", t: "Nico, o câmbio estalou?" },
    { q: "nico", t: "Não estalou. Olhei o ímã do bujão também, e tá limpo." },
    { q: "narr", t: "O Seu Zé guarda a ferramenta sem conferir." },
  ],
};
