/*
 * Carries the script of act 23, from the fibre bodywork to the race against Valdir, as lists of
 * lines keyed by scene name. Two facts from outside bend it: whether Bia is on the team, and how
 * much money the player holds in the shared state S. Both are read inside se functions, so
 * importing the table reads neither. Races use separate scenes for before, victory and defeat,
 * while other story beats have a beginning and an end.
 */
import { S } from "../../../core";
import type { LinhaCena } from "../../../characters";
import { biaNaEquipe } from "../../guards";

/**
 * Several lines pick up threads from other scenes. The fibre shell ordered in h22_valdir_vitoria
 * arrives in h23_pacote_inicio, where Nico also quotes Valdir's question from that dinner. The
 * gearbox noise at the end of h23_valdir_vitoria is what h24_cambio_inicio opens up, and
 * h23_valdir_derrota does not mention it. Times such as 7,40 and 0,031 are fixed text, so a goal
 * changed elsewhere will not update them.
 */
export const CENAS_23: Record<string, LinhaCena[]> = {
  h23_pacote_inicio: [
    { cena: "garagem", palco: ["nico", "seu_ze"] },
    { q: "narr", t: "A carroceria de fibra chega no teto do táxi do Odair. O Nico levanta uma ponta com uma mão só." },
    { q: "nico", t: "É o pacote ProMod! Posso ajudar a montar?" },
    { cena: "garagem", palco: ["bia"], se: biaNaEquipe },
    { q: "bia", t: "O datalog do ProMod tem 128 canais. Nico, o da temperatura fica com você?", se: biaNaEquipe },
    {
      q: "seu_ze",
      t: "O datalog eu mesmo leio, e o vento eu corrijo pelo caderno da Bia. Onde a letra treme, meço de novo.",
      // This is the other half of the pair above: with Bia on the team, her stage line and speech
      // are kept and this one is dropped; without her, those two drop out and Seu Zé, already on
      // stage, reads the datalog himself. The arrow is required, since !biaNaEquipe without a call
      // would negate the function itself and always be false. The stage line after it brings both
      // branches back together.
      se: () => !biaNaEquipe(),
    },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    {
      q: "seu_ze",
      t: "Monta na Oficina, em Chassi e segurança. Depois o Seu Nelson confere a categoria.",
    },
    { q: "nico", t: "Seu Zé, ontem o Doutor perguntou em que carro eu corro. Em que carro eu corro?" },
    { q: "seu_ze", t: "Me passa a furadeira, menino." },
  ],
  h23_pacote_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "PRO MOD, de Pedra Alta. Eu nunca tinha escrito isso numa ficha." },
    { q: "nelson", t: "Já pode correr onde pedem ProMod. A letra ficou torta, não repare." },
  ],

  h23_aovivo_inicio: [
    { cena: "autodromo", palco: ["marina"] },
    { q: "marina", t: "Sexta tem o ProMod, ao vivo! Tá {nervoso|nervosa}, {apelido}?" },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "Põe antes a bomba de ProMod e a wheelie bar regulável, que segura a empinada." },
    { q: "nico", t: "E aí é virar 7,40 nos 402. Eu posso esperar lá na faixa?" },
    { q: "seu_ze", t: "Agora senta aí dentro, {apelido}, fecha os olhos e acha a alavanca do paraquedas." },
    { q: "nico", t: "Demorou quatro segundos, e essa alavanca é a do câmbio. Eu acho em um." },
    { q: "seu_ze", t: "De novo, que no fim da reta não dá tempo de procurar." },
  ],
  h23_aovivo_fim: [
    { cena: "autodromo", palco: ["marina", "nico"] },
    { q: "narr", t: "A mão acha a alavanca sozinha. O paraquedas abre, e o cinto te segura pelo peito." },
    { q: "narr", t: "Você respira. Tenta lembrar das marchas e não lembra de nenhuma." },
    { q: "marina", t: "Um milhão de pessoas, gente! {apelido}, todo mundo quer saber: quem soldou?" },
    { q: "voce", t: "A garagem." },
    { q: "marina", t: "A garagem! E quem vai correr contra?! Escreve aí embaixo!" },
    { q: "nico", t: "A garagem sou eu?" },
  ],

  h23_kelly_inicio: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Vi o vídeo. A sua reação tem intervalo comercial. A solda, não." },
    {
      q: "kelly",
      t: "Montei um ProMod. Compressor, nitro, solda feia. Melhor de três: se eu ganhar, o Nico refaz de graça.",
    },
  ],
  h23_kelly_antes: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Não dormi. Se você demorar no verde, eu durmo." },
  ],
  h23_kelly_vitoria: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Tá. Agora você larga. Antes, só saía. Te vejo na Capital." },
    { q: "narr", t: "O Nico olha a solda dela e pede quinhentos reais." },
  ],
  h23_kelly_derrota: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "0,031. Acabou ali. Enquanto o Nico solda, você treina a luz." },
  ],

  h23_valdir_inicio: [
    { cena: "autodromo", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Você disse no vídeo que foi a garagem. Eu jantei com ela, e ela se chama Nico.",
    },
    { q: "valdir", t: "Trouxe um macacão de piloto para ele. Só que o meu nome saiu maior que o dele, sem querer." },
    {
      q: "valdir",
      t: "E proponho ProMod contra ProMod, melhor de três, sem desculpas. O meu compressor tem polia nova.",
    },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "nico"] },
    { q: "narr", t: "O macacão serve. O Nico janta de macacão." },
    { q: "nico", t: "Eu posso correr?" },
    { q: "seu_ze", t: "Deixa o ProMod voltar inteiro dessa corrida. Aí a gente conversa, menino." },
    { q: "nico", t: "O Doutor perguntou." },
  ],
  h23_valdir_antes: [
    { cena: "autodromo", cenario: "promod", palco: ["valdir"] },
    {
      q: "valdir",
      t: "O rapaz não veio de macacão. Errei a cor?",
    },
    {
      q: "valdir",
      t: "Você gostaria de apostar trinta mil reais?",
      // The test includes the limit: with exactly 30,000 the question appears, with 29,999 it is
      // skipped and the scene ends on the remark about the overalls. Declining yields an explicit
      // aposta of 0, whereas a skipped line yields no efeito at all. The amount is written
      // separately in the question, this test, the button text and the effect, so all four must
      // change together, or the player could be offered a stake above the money held.
      se: () => S.money >= 30_000,
      escolha: [
        { t: "Aceito. R$ 30.000.", efeito: { aposta: 30_000 } },
        { t: "Prefiro sem aposta.", efeito: { aposta: 0 } },
      ],
    },
  ],
  h23_valdir_vitoria: [
    { cena: "autodromo", cenario: "promod", palco: ["valdir"] },
    { q: "narr", t: "Na última troca de marcha, um tranco sobe pelo banco." },
    { q: "valdir", t: "Vencido por uma garagem e um aprendiz! E quem vestiu o aprendiz fui eu." },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "Voltou inteiro, menino. Senta aqui, que a gente conversa." },
    { q: "nico", t: "Não voltou, Seu Zé. O câmbio estala quando o giro cai. O senhor não escutou?" },
    { q: "seu_ze", t: "Amanhã a gente abre." },
    { q: "nico", t: "E a conversa? O senhor esqueceu?" },
  ],
  h23_valdir_derrota: [
    { cena: "autodromo", cenario: "promod", palco: ["valdir", "seu_ze"] },
    {
      q: "valdir",
      t: "Quem ganhou foi o compressor. Eu fui junto, e gostei muito.",
    },
    {
      q: "seu_ze",
      t: "Se saiu mole, polia menor no compressor. Se patinou, larga com menos giro.",
    },
  ],

  h23_circ_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "O regulamento do desafio da Capital só vai para quem vence as cinco. Já deixei uma pasta separada.",
    },
  ],
  h23_circ_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Chegou o regulamento, noventa páginas! Li duas vezes, e nada nele proíbe Pedra Alta." },
  ],
};
