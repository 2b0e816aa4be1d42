import type { LinhaCena } from "../../../characters";

export const CENAS_33: Record<string, LinhaCena[]> = {
  h33_inicio: [
    { cena: "rua", palco: ["lazaro", "rafa"] },
    { q: "narr", t: "Sábado, três da manhã. O Zaqueu serve o café na calçada, de frente para a largada." },
    {
      q: "rafa",
      t: "Hoje eu posso citar todos os nomes, {apelido}, porque amanhã isso aqui enche de gente que eu nem conheço!",
    },
    { q: "lazaro", t: "São oito carros, e quem perder fica, porque hoje ninguém vai embora antes de clarear." },
    { cena: "rua", palco: ["marta", "ivone"] },
    { q: "narr", t: "De um {car:imperial_cupe} branco desce a comissária Ivone, sem prancheta." },
    { q: "marta", t: "Essa eu conheço, {querido|querida}, de passar o ano de 93 inteiro lendo a placa dela." },
    { q: "ivone", t: "Do posto ao semáforo são 201,000 metros, medidos todas as vezes que corri com este carro." },
    { q: "ivone", t: "Parei em 94, na semana em que escrevi o item 1: capacete." },
  ],
  h33_elim_antes: [
    { cena: "rua", palco: ["juninho"] },
    { q: "juninho", t: "Boa madrugada. Hoje eu falo baixo, senão eu choro no microfone." },
    { q: "juninho", t: "Na pista um, o Rei da... Ah, não dá, são oito lendas e o Juninho! Acorda, Pedra Alta!" },
  ],
  h33_elim_vitoria: [
    { cena: "rua", palco: ["juninho"] },
    { q: "narr", t: "O semáforo do fim da reta está vermelho, e os dois carros esperam abrir na avenida vazia." },
    { q: "juninho", t: "{apelido}, a madrugada é sua, mas devolve antes das seis, que a rua é da Dona Neide!" },
    { cena: "rua", palco: ["ivone", "marta"] },
    { q: "ivone", t: "Passei do limite da via. Segunda-feira eu me multo." },
    { q: "marta", t: "Perdi pela cera, {querido|querida}. Senta, que o Zaqueu passou mais café." },
  ],
  h33_elim_derrota: [
    { cena: "rua", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Perdeu, mas fica pro café, que o Juninho também fica! Esquenta mais esse pneu e corre de novo!",
    },
  ],

  h33_rafa_inicio: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Falta uma hora pro forno, mano! Corre comigo, rolando, valendo nada?" },
    { q: "rafa", t: "Já deixei três desculpas prontas, pra gente não perder tempo." },
  ],
  h33_rafa_antes: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Ganhei {d_rafa}. Perdi {v_rafa}, mano, e a lua só teve culpa numa." },
  ],
  h33_rafa_vitoria: [
    { cena: "rua", palco: ["rafa"] },
    { q: "narr", t: "A sessenta por hora o Rafa grita alguma coisa pelo vidro, bem em cima da terceira buzina." },
    { q: "rafa", t: "Perdi." },
    { q: "voce", t: "O que você gritou?" },
    { q: "rafa", t: "Que tinha sobrado pão de queijo, mano, e era mentira, porque eu separei." },
    { cena: "rua", palco: ["lazaro"] },
    {
      q: "narr",
      t: "O Zaqueu leva o {car:chevette} para casa, bem devagar, com o capacete que o Seu Zé comprou em 94.",
    },
    { q: "lazaro", t: "Coroa você já tem. Isto é a vassoura." },
    {
      q: "lazaro",
      t: "Agora é você {o primeiro|a primeira} a chegar e {o último|a última} a ir dormir, depois de contar quem voltou.",
    },
    { q: "voce", t: "E você?" },
    { q: "lazaro", t: "Eu vou dormir." },
  ],
  h33_rafa_derrota: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Sobraram as três desculpas, mano, então leva uma, mas da próxima vez pisa na terceira buzina." },
  ],

  h33_farol_inicio: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Melhor de três na água, {apelido}. Escuta: é o Galego enchendo o caminhão-pipa." },
    { q: "farol", t: "Dos postes cuido eu." },
  ],
  h33_farol_antes: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Deixei o painel aceso pra você me achar." },
  ],
  h33_farol_vitoria: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Quem conserta os postes da cidade sou eu, menos aquele queimado, que eu deixo." },
    { q: "farol", t: "É Cláudio. Não espalha." },
  ],
  h33_farol_derrota: [
    { cena: "rua", palco: ["farol"] },
    { q: "farol", t: "Na próxima, pisa mais baixo. Acendi o farol sem querer, e a rua molhada brilhou inteira." },
  ],

  h33_volta_inicio: [
    { cena: "rua", palco: ["marina"] },
    { q: "marina", t: "Queria a avenida vazia, do jeito que vocês veem, sem rival e sem manchete." },
    {
      q: "marina",
      t: "Sai pra dar uma volta e faz os 402 metros em 11 segundos? A câmera vai do lado, e eu prometo não falar.",
    },
  ],
  h33_volta_fim: [
    { cena: "rua", palco: ["marina"] },
    { q: "marina", t: 'Publiquei sem título. Só um comentário, de um pescador: "bonito".' },
  ],

  h33_juninho_inicio: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Ganhei um kit 4x4 na rifa da vaquinha, e no carro do Juninho não serve, mas o cachorro já dorme dentro!",
    },
    { q: "juninho", t: "Corre comigo valendo ele, e você põe uma peça do estoque ou dez mil na mesa!" },
  ],
  h33_juninho_antes: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "O kit tá no banco, o cachorro tá no kit, e o Juninho pediu licença e o cachorro não deu!" },
  ],
  h33_juninho_vitoria: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Leva o kit antes que o cachorro acorde, porque ele gosta mais do kit que do Juninho!" },
  ],
  h33_juninho_derrota: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "O kit fica, e o cachorro agora tem quarto e sala! Volta, que falta a cozinha!" },
  ],
};
