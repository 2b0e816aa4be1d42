import type { LinhaCena } from "../../../characters";

export const CENAS_24: Record<string, LinhaCena[]> = {
  h24_cambio_inicio: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "narr", t: "O câmbio não esperou amanhã. Na bancada, em cima de um pano limpo, um dente de engrenagem." },
    { q: "nico", t: "Ele estalou três vezes antes de quebrar." },
    { q: "seu_ze", t: "Os estalos eu não escutei, menino. Só o dente caindo na bandeja." },
    { q: "seu_ze", t: "E se o próximo quebrar no fim da reta, quem tá lá dentro é {apelido}." },
    {
      q: "seu_ze",
      t: "Fica com o dente, menino, que eu vou buscar o Seu Hélio: nem placa na porta ele tem, mas escuta melhor que eu.",
    },
    { cena: "garagem", palco: ["helio"] },
    { q: "helio", t: "Placa pra quê? Quem quebra, acha." },
    { q: "helio", t: "Respira fundo e mostra no ar como é que você troca de marcha." },
    { q: "helio", t: "Isso não é trocar marcha. É brigar com ela. Anda {nervoso|nervosa} ou é só no carro?" },
    { q: "voce", t: "Só no carro. Me ensina?" },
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
    { q: "tedim", t: "Agora eu quero dois mil cavalos limpos, {fofo|fofa}, de lambda reta e sem pino batendo!" },
    { q: "tedim", t: "Uma vez eu arredondei o número pra um amigo, e o motor dele acreditou." },
    { q: "seu_ze", t: "Com dois mil gritando, eu não vou escutar a caixa." },
    { q: "nico", t: "E se eu escutar por uma mangueira, de trás da mureta?" },
  ],
  h24_rolos_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: "O carro não sai do lugar, e no retrovisor, que treme, aparecem dois Voraras." },
    { q: "tedim", t: "Desliga logo, {fofo|fofa}, que com {cv} cavalos o rolo tá saindo do chão!" },
    { q: "narr", t: "O Seu Zé vira para o Nico. Vê todo mundo olhando e pede um café." },
    { q: "tedim", t: "Tem um parafuso nesta xícara, uai, e não é do seu carro!" },
  ],

  h24_helio_inicio: [
    { cena: "dyno", palco: ["helio", "tedim"] },
    { q: "helio", t: "O meu guincho sobe a ladeira com febre e respira curto." },
    { q: "helio", t: "De câmbio eu cuido. No motor dele eu não mexo. Parente a gente não opera." },
    {
      q: "tedim",
      t: "É ponto atrasado e mistura pobre, {fofo|fofa}, aceita comigo que ele sobe essa ladeira cantando!",
    },
  ],
  h24_helio_fim: [
    { cena: "dyno", palco: ["helio"] },
    { q: "helio", t: "{cv} cavalos. Subiu a ladeira com um ônibus nas costas e não parou nenhuma vez." },
    { q: "helio", t: "Precisou, bate lá em casa a qualquer hora." },
  ],

  h24_marcao_inicio: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "O Seu Hélio mandou treinar a marcha no ar, aí eu treinei no jantar e derrubei o suco das meninas.",
    },
    { q: "marcao", t: "O Seu Zé tá bem? Contei pra ele, e ele riu antes de eu chegar no suco." },
    {
      q: "marcao",
      t: "Uma passada de 402 metros, {apelido}, contra o meu seis cilindros biturbo, pra ver se a mão aprendeu.",
    },
  ],
  h24_marcao_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "As meninas tão aprendendo a contar pelo seu placar, aí já chegaram no {v_marcao}.",
      se: (placar) => placar("marcao").v > 0,
    },
    {
      q: "marcao",
      t: "Torque eu tenho, câmbio do Seu Hélio também. Mão leve, mão leve. Não ri, {apelido}, eu tô decorando.",
    },
  ],
  h24_marcao_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "Perdi sem arranhar uma marcha, {apelido}, aí na Capital eu venho com mais nitrometano." },
    { q: "marcao", t: "Agora abre esse capô, que eu tenho dez minutos pra copiar antes de buscar as meninas." },
  ],
  h24_marcao_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Os seis cilindros puxaram sem eu arranhar uma marcha, aí corre de novo, {apelido}, que pode ter sido sorte.",
    },
  ],

  h24_402_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "O desafio ProMod da Capital pede um tempo feito em casa: 402 metros em 7,00 segundos." },
    { q: "nelson", t: "Exige também a assinatura do responsável: eu." },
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
