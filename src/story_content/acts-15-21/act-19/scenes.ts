import type { LinhaCena } from "../../../characters";
import { temFlag, venceuPor } from "../../guards";

const foi = (): boolean => temFlag("h19_bia_capital");
const ficou = (): boolean => temFlag("h19_bia_fica");

export const CENAS_19: Record<string, LinhaCena[]> = {
  h19_tubs_inicio: [
    { cena: "garagem", palco: ["bras"] },
    { q: "narr", t: "O caminhão da Capital fecha a rua. A Dona Neide pede licença e atravessa por dentro." },
    { q: "bras", t: "São 9h00, Lambda, e a minha pergunta das 23h14 continua sem resposta." },
    {
      q: "bras",
      t: "O cargo é de engenheira-chefe, com o triplo do salário, o melhor box do país e início na segunda às 6h00.",
    },
    { cena: "garagem", palco: ["bia", "seu_ze"] },
    {
      q: "bia",
      t: "Eu larguei a faculdade no terceiro ano, Comandante, no quinto semestre, pra ser exata. O senhor me dá uma semana?",
    },
    { q: "seu_ze", t: "Uma semana, nesta garagem, rende que é uma beleza." },
    { cena: "garagem", palco: ["vitor"] },
    { q: "vitor", t: "Enquanto ela pensa, você gostaria de correr comigo, {apelido}? Melhor de três, 402 metros." },
    {
      q: "vitor",
      t: "Faltam ao seu carro a suspensão regulável e os tubs, as caixas de roda largas.",
    },
  ],
  h19_tubs_fim: [
    { cena: "garagem", palco: ["bia"] },
    { q: "bia", t: "Agora cabe pneu mais largo, e a traseira agacha certo." },
    {
      q: "bia",
      t: "Salvei os seus 31 mapas, 32 com o de ontem, numa pasta com o seu nome, pra quem vier depois achar.",
    },
  ],

  h19_vitor_antes: [
    { cena: "autodromo", palco: ["vitor"] },
    { q: "vitor", t: "Você gostaria de ver o meu carro antes da luz? É o mesmo V8, agora com four-link e tubs." },
    { q: "vitor", t: "Em 402 metros o número não conhece ninguém, e é por isso que eu confio nele." },
  ],
  h19_vitor_vitoria: [
    { cena: "autodromo", palco: ["vitor"] },
    { q: "vitor", t: "Nos últimos 402 metros eu olhei três vezes para o lado, e o plano previa nenhuma." },
    { q: "vitor", t: "O meu número foi melhor, e eu perdi.", se: () => venceuPor("largada") },
    { q: "vitor", t: "Anotado. A proposta continua de pé, e a resposta é só dela." },
    { q: "vitor", t: "Agora vou ligar para o meu pai, que vai perguntar o tempo, e só o tempo." },
  ],
  h19_vitor_derrota: [
    { cena: "autodromo", palco: ["vitor"] },
    { q: "vitor", t: "Você gostaria de comparar os seus 201 com os seus 402? O erro está em uma das metades." },
  ],

  h19_bia_inicio: [
    { cena: "autodromo", palco: ["bras", "bia"] },
    {
      q: "bras",
      t: "Lambda, corra às 16h com o segundo carro contra a garagem e responda depois.",
    },
    { q: "bia", t: "Aceito. Sem datalog a minha resposta é palpite, e palpite eu não assino." },
  ],
  h19_bia_antes: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "O banco deles regula em doze alturas, e nenhuma dá 46 centímetros." },
    { q: "bia", t: "Hoje eu não posso te ajudar, {apelido}. Você conferiu a pressão do pneu?" },
    { q: "voce", t: "Não. Confere pra mim?" },
    { q: "narr", t: "Ela olha para o caminhão da Capital, se abaixa e confere." },
  ],
  h19_bia_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "Carro melhor, box melhor, doze pessoas atrás de mim, e eu corri os 201 metros ouvindo o seu motor.",
    },
    { q: "bia", t: "Você me diz o que acha, domingo às onze, na garagem?" },
  ],
  h19_bia_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Corre de novo comigo? O carro deles é rápido, só que 1 passada não é amostra." },
  ],
  h19_bia_fim: [
    { cena: "garagem", periodo: "noite", palco: ["bia"] },
    { q: "narr", t: "Domingo, onze da noite. O caminhão da Capital sai às seis." },
    {
      q: "bia",
      t: "Café a 61 graus. Quando chegar a 40, eu respondo pro Brás. O que você acha, {apelido}?",
      escolha: [
        { t: "Vai. A gente se vê na largada.", efeito: { flag: "h19_bia_capital" } },
        { t: "Fica. Pago menos, e você sabe.", efeito: { flag: "h19_bia_fica" } },
      ],
    },
    { q: "bia", t: "Eu trouxe três motivos pra ficar. Você não me deixou usar nenhum.", se: foi },
    { q: "bia", t: "O mapa do seu carro tá no caderno roxo. Onde a letra treme, confere de novo.", se: foi },
    {
      q: "bia",
      t: "Menos quanto? Não, não fala. Eu fico antes de ver o número.",
      se: () => ficou() && temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Então você me arruma um armário com chave?",
      se: () => ficou() && !temFlag("bia_equipe"),
    },
    { q: "narr", t: "Ela tira a pilha do bolso e põe de volta no rádio." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "seu_ze"] },
    { q: "tio_beto", t: "Peixe bom a gente solta, {apelido}. Por que você acha que eu volto sem nenhum?", se: foi },
    {
      q: "tio_beto",
      t: "Você pediu, {apelido}, e eu, quando foi a minha vez de pedir, peguei a vara e fui pescar.",
      se: ficou,
    },
    { q: "seu_ze", t: "Ela esqueceu a garrafa de café. Deixa onde tá." },
    { q: "narr", t: "Segunda, 8h05. A cadeira da Bia está vazia, e todo mundo dá a volta nela.", se: foi },
    { q: "narr", t: "Segunda, 8h05. O caminhão da Capital já foi. A cadeira da Bia está ocupada.", se: ficou },
  ],

  h19_bras_inicio: [
    { cena: "autodromo", palco: ["bras"] },
    { q: "bras", t: "Sobraram doze minutos na minha tarde, e eu quero gastar um deles na pista, com você." },
    { q: "bras", t: "Faz meses que eu só piloto reunião." },
  ],
  h19_bras_antes: [
    { cena: "autodromo", palco: ["bras"] },
    {
      q: "bras",
      t: "Alinhe em dois minutos. É o cupê do desafio das cidades, agora com four-link e tubs.",
    },
  ],
  h19_bras_vitoria: [
    { cena: "autodromo", palco: ["bras"] },
    { q: "bras", t: "Seu tio me emprestou uma chave em 92, e ela ainda é a melhor do caminhão." },
  ],
  h19_bras_derrota: [
    { cena: "autodromo", palco: ["bras"] },
    {
      q: "bras",
      t: "Hoje venceram doze pessoas e um caminhão, e amanhã às 14h eu tenho outra vaga para você, {apelido}.",
    },
  ],

  h19_chave_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Ofício da federação: com a serra, o litoral e a Capital na cidade, abre-se uma chave de oito.",
    },
    { q: "nelson", t: "Três baterias de 201 metros. Artigo 9: o telão não se discute." },
  ],
  h19_chave_antes: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Chave de oito, três baterias, tudo no telão. Telão: um lençol meu, passado a ferro." },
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
    { q: "nelson", t: "Fora da chave, por hoje. Amanhã eu lavo o lençol e escrevo os oito de novo, lá na Secretaria." },
  ],
};
