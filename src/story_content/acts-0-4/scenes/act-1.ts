import { S } from "../../../core";
import type { LinhaCena } from "../../../characters";

export const CENAS_1: Record<string, LinhaCena[]> = {
  juninho_antes: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Ouviu?! Isso aí é a parcela dezenove! Faltam cinco!" },
    {
      q: "juninho",
      t: "Quem ganha escolhe a música do posto! E aí, vale mais alguma coisa?!",
      se: () => S.money >= 500,
      escolha: [
        { t: "R$ 500. Abate da parcela.", efeito: { aposta: 500 } },
        { t: "Só a música.", efeito: { aposta: 0 } },
      ],
    },
    {
      q: "juninho",
      t: "Quem ganha escolhe a música do posto! Valendo?!",
      se: () => S.money < 500,
      escolha: [{ t: "Só a música.", efeito: { aposta: 0 } }],
    },
  ],
  juninho_vitoria: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Vitória moral! O seu chegou antes, mas o meu chegou mais alto!" },
    { q: "juninho", t: "Toma o pen drive, escolhe a música! São três! Duas são o meu escapamento!" },
    { q: "juninho", t: "Se precisar de alguém pra segurar porta, passar chave, gritar... Eu sei gritar!" },
  ],
  juninho_derrota: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Ganhei! Alguém filmou?! Ninguém?!" },
    { q: "juninho", t: "Treina lá na Largada e volta! Eu fico aqui até a parcela vinte e quatro!" },
  ],

  posto_inicio: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Gente! {O sobrinho|A sobrinha} do pescador ganhou de mim! Agora todo mundo quer!" },
    {
      q: "juninho",
      t: "Ganha de três e {o dono|a dona} da garagem vira assunto na padaria! Hoje lá só dá o Pedrinha, que levou quatro!",
    },
    { q: "narr", t: "São cinco nomes. Estão no Menu, em Circuito. Fase: Posto Brasil." },
  ],
  posto_fim: [
    { cena: "posto", palco: ["juninho", "seu_ze"] },
    { q: "juninho", t: "Três! Já falam disso na fila do pão! Fui eu que espalhei!" },
    { q: "seu_ze", t: "Eu só vim calibrar o pneu da bicicleta. As três noites." },
  ],

  enc1_antes: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Serviço, {fofo|fofa}! A Dona Neide sai pra hidroginástica às seis. O carro chega às sete." },
    { q: "tedim", t: "Puseram gicleur 160 e 4 graus de ponto. Quer dizer: come demais e acorda tarde." },
    { q: "tedim", t: "Aceita comigo, aqui na Pistarra. Puxa, acerta os dois e me devolve com 74 cavalos." },
  ],
  enc1_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "A Dona Neide chegou antes da professora! Mandou bolo de fubá." },
    { q: "tedim", t: "O prato é pra devolver. Com alguma coisa dentro, uai." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: 'O Seu Zé anota na caderneta da parede: "1 prato".' },
    { q: "narr", t: 'A primeira linha é do seu tio: "Garagem: emprestada, 1 semana".' },
  ],

  turbo_inicio: [
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Turbo é avó. O motor já comeu, ela serve mais." },
    { q: "seu_ze", t: "Compra uma turbina pequena no Computador. Grande demora pra levantar da cadeira." },
    { q: "seu_ze", t: "Monta no Cofre e puxa no Vorara: 125 cavalos limpos. Se bater pino, tira ponto." },
  ],
  turbo_fim: [
    { cena: "dyno", palco: ["tedim", "seu_ze"] },
    { q: "tedim", t: "Ô assobio bonito, {fofo|fofa}! A xícara tá tremendo até agora!" },
    { q: "seu_ze", t: "Que assobio?" },
    { q: "narr", t: "O Vorara põe açúcar no café do Zé. Dessa vez, não anota." },
  ],

  avenida_inicio: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Tem gente que ganha no posto e já penteia o cabelo. Sem citar nomes." },
    { q: "rafa", t: "Aqui é a Avenida Industrial. Ganha de três no Circuito e eu penso em descer do carro." },
  ],
  avenida_fim: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Três? Vento a favor. Agora sou eu: na Galera do racha, lá no posto. Traz o turbo e um lenço." },
  ],

  rafa_antes: [
    { cena: "posto", palco: ["rafa"] },
    { q: "rafa", t: "Isso aí é carro de padaria. Só falta o cheiro." },
    { q: "narr", t: "No banco de trás do carro dele tem farinha." },
    {
      q: "rafa",
      t: "Vale mil ou vale só a honra?",
      se: () => S.money >= 1000,
      escolha: [
        { t: "R$ 1.000. A honra vai junto.", efeito: { aposta: 1000 } },
        { t: "Só a honra. Sai mais barato.", efeito: { aposta: 0 } },
      ],
    },
    {
      q: "rafa",
      t: "Mil você não tem. Vale a honra, então.",
      se: () => S.money < 1000,
      escolha: [{ t: "Só a honra. Sai mais barato.", efeito: { aposta: 0 } }],
    },
  ],
  rafa_vitoria: [
    { cena: "posto", palco: ["rafa"] },
    { q: "rafa", t: "Perdi porque a lua tava do seu lado." },
    { q: "rafa", t: "Toma. Pão de queijo. Sobrou. Não pergunta de onde." },
    { q: "narr", t: "Uma da manhã, e o saco está quente." },
  ],
  rafa_derrota: [
    { cena: "posto", palco: ["rafa"] },
    { q: "rafa", t: "Seu turbo chegou quando a corrida já tinha ido. Larga com o giro mais alto, que ele acorda." },
    { q: "rafa", t: "Volta quando quiser. Eu fico até as quatro. Às cinco tenho um compromisso." },
  ],
};
