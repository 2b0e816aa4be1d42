import type { LinhaCena } from "../../../characters";
import { temFlag, venceuPor } from "../../guards";

const foi = (): boolean => temFlag("h19_bia_capital");
const ficou = (): boolean => temFlag("h19_bia_fica");

export const CENAS_19: Record<string, LinhaCena[]> = {
  h19_tubs_inicio: [
    { cena: "garagem", palco: ["bras"] },
    { q: "narr", t: "O caminhão da Capital fecha a rua inteira." },
    { q: "bras", t: "6h40, Lambda. Vim fazer a pergunta aqui, como você pediu." },
    {
      q: "bras",
      t: "Engenheira-chefe, o triplo do salário, o melhor box do país. O caminhão sai na segunda, às seis.",
    },
    { cena: "garagem", palco: ["bia", "seu_ze"] },
    {
      q: "bia",
      t: "Eu nem terminei a faculdade, Comandante. O senhor me dá uma semana pra pensar?",
    },
    { q: "seu_ze", t: "Uma semana, nesta garagem, rende que é uma beleza." },
    { cena: "garagem", palco: ["vitor"] },
    { q: "vitor", t: "Enquanto ela pensa, corra comigo. Melhor de três, 402 metros." },
    {
      q: "vitor",
      t: "Antes, o seu carro precisa da suspensão regulável e dos tubs, as caixas de roda largas.",
    },
  ],
  h19_tubs_fim: [
    { cena: "garagem", palco: ["bia"] },
    { q: "bia", t: "Agora cabe pneu mais largo, e a traseira agacha certo." },
    {
      q: "bia",
      t: "Se eu for embora, os seus mapas tão no caderno roxo.",
    },
  ],

  h19_vitor_antes: [
    { cena: "autodromo", palco: ["vitor"] },
    { q: "vitor", t: "É o mesmo V8, agora com four-link e tubs. Em 402 metros o cronômetro não conhece ninguém." },
  ],
  h19_vitor_vitoria: [
    { cena: "autodromo", palco: ["vitor"] },
    { q: "narr", t: "Você cruza a faixa, freia e abre os dedos um por um. O volante ficou marcado na mão." },
    { q: "vitor", t: "Este papel está errado. Seu Nelson, confira o cronômetro, por favor." },
    { q: "vitor", t: "Conferido e anotado. O meu número foi melhor, e você venceu.", se: () => venceuPor("largada") },
    { q: "vitor", t: "Conferido e anotado. Você venceu.", se: () => !venceuPor("largada") },
    { q: "vitor", t: "Agora vou ligar para o meu pai. Ele só pergunta o tempo." },
    { q: "vitor", t: "A proposta continua de pé. A resposta é só dela." },
  ],
  h19_vitor_derrota: [
    { cena: "autodromo", palco: ["vitor"] },
    { q: "vitor", t: "Compare os seus 201 com os seus 402. Faltou fôlego na segunda metade." },
  ],

  h19_bia_inicio: [
    { cena: "autodromo", palco: ["bras", "bia"] },
    {
      q: "bras",
      t: "Lambda, corra com o nosso segundo carro contra a garagem. Responda depois.",
    },
    { q: "bia", t: "Aceito. Sem datalog a minha resposta é palpite, e palpite eu não assino." },
  ],
  h19_bia_antes: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "A cadeira do box deles tem doze alturas, e nenhuma dá os 46 centímetros da minha, lá na garagem." },
    {
      q: "bia",
      t: "O carro é deles, e o acerto é meu. Hoje eu não posso te ajudar. Você conferiu a pressão do pneu?",
    },
    { q: "voce", t: "Não. Confere pra mim?" },
    { q: "narr", t: "Ela olha para o caminhão da Capital, se abaixa e confere. Doze pessoas anotam." },
  ],
  h19_bia_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "narr", t: "Na última amarela você olha para o lado. Ela, não." },
    { q: "bia", t: "Carro melhor, box melhor, doze pessoas atrás de mim. Não fala nada." },
    { q: "bia", t: "Fala domingo às onze, na garagem. Aí eu quero ouvir o que você acha." },
  ],
  h19_bia_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "O carro deles é rápido, e isso não me ajuda a decidir. Vê no papel onde faltou e corre de novo.",
    },
  ],
  h19_bia_fim: [
    { cena: "garagem", periodo: "noite", palco: ["bia"] },
    { q: "narr", t: "Domingo, onze da noite. O caminhão da Capital sai às seis." },
    {
      q: "bia",
      t: "A minha cadeira fica, isso eu já decidi. De mim eu ainda não sei. O que você acha, {apelido}?",
      escolha: [
        { t: "Vai. A gente se vê na largada.", efeito: { flag: "h19_bia_capital" } },
        { t: "Fica. Pago menos, e você sabe.", efeito: { flag: "h19_bia_fica" } },
      ],
    },
    { q: "bia", t: "Eu vou, e não é porque você deixou. Preciso saber se sou boa ou se só sou boa aqui.", se: foi },
    { q: "bia", t: "O mapa do seu carro tá no caderno roxo. Onde a letra treme, confere de novo.", se: foi },
    {
      q: "bia",
      t: "Eu fico. Quero olhar um pneu sem ninguém anotar. E amanhã a gente discute esse salário.",
      se: () => ficou() && temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Eu fico. Quero olhar um pneu sem ninguém anotar. Você me arruma um armário com chave?",
      se: () => ficou() && !temFlag("bia_equipe"),
    },
    { q: "narr", t: "Ela chama o Comandante Brás no rádio. Dessa vez não abaixa o volume." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "seu_ze"] },
    { q: "tio_beto", t: "Ela avisou que ia. Eu saí daqui com uma vara de pesca.", se: foi },
    {
      q: "tio_beto",
      t: "Você fez bem em pedir. Eu nunca consegui.",
      se: ficou,
    },
    { q: "seu_ze", t: "Ela esqueceu a garrafa de café. Deixa onde tá." },
  ],

  h19_bras_inicio: [
    { cena: "autodromo", palco: ["bras"] },
    { q: "bras", t: "Tenho doze minutos livres e não dirijo há meses. Você aceita uma passada?" },
  ],
  h19_bras_antes: [
    { cena: "autodromo", palco: ["bras"] },
    {
      q: "bras",
      t: "É o cupê do desafio das cidades, com four-link e tubs. Quem mexeu no meu banco?",
    },
  ],
  h19_bras_vitoria: [
    { cena: "autodromo", palco: ["bras"] },
    {
      q: "bras",
      t: "Na agenda, isto fica como manutenção. A chave que seu tio me emprestou em 92 ainda é a melhor do caminhão.",
    },
  ],
  h19_bras_derrota: [
    { cena: "autodromo", palco: ["bras"] },
    { q: "bras", t: "Venceram doze pessoas e um caminhão. Sobraram nove minutos: ajuste o carro e alinhe." },
  ],

  h19_chave_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Vieram a serra, o litoral e a Capital. O pai do Tuca quer saber de que lado você larga.",
    },
  ],
  h19_chave_antes: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "O telão é um lençol meu. Quem ilumina é o Dário, da serra, com o único farol dele." },
  ],
  h19_chave_vitoria: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Serra, litoral, zona norte e Capital: ninguém passou por {apelido}!",
    },
  ],
  h19_chave_derrota: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Fora da chave, por hoje. Vou tirar o telão, que eu durmo nele. A inscrição reabre amanhã, na Secretaria.",
    },
  ],
};
