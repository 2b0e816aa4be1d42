import type { LinhaCena } from "../../../characters";
import { venceuPor } from "../../guards";

export const CENAS_28: Record<string, LinhaCena[]> = {
  h28_laudo_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "narr",
      t: 'A cidade pendurou uma faixa na praça: "Pedra Alta, cidade da Super Final".',
    },
    { q: "narr", t: "Na porta da Secretaria, um aviso: sem área de escape, a Super Final vai para a Capital." },
    { q: "nelson", t: "Artigo 2: documento oficial não se rasga. Parágrafo único: hoje, rasga." },
    { q: "nelson", t: "A senhora assinou isto, comissária?" },
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "Assinei. A Capital pediu a medição, e eu medi três vezes. Sinto muito." },
    {
      q: "ivone",
      t: "Agora preciso ver o carro: PRO MOD, com paraquedas duplo.",
    },
  ],
  h28_laudo_fim: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "{Aprovado|Aprovada}. A pista, não: tem 640,000 metros de freada, e a final pede 800,000." },
    { q: "ivone", t: "No lugar dos 160 que faltam há um pasto, com onze vacas." },
    { q: "narr", t: "Na praça, dois homens tiram a faixa." },
  ],

  h28_pista_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    {
      q: "tio_beto",
      t: "Falaram mal da pista na frente dela, {apelido}. Vai lá e faz uma passada bonita.",
    },
    { q: "seu_ze", t: "Vira 6,40 nos 402 e para com sobra no fim, que é disso que eles duvidam." },
  ],
  h28_pista_fim: [
    { cena: "autodromo", palco: ["ivone", "nelson"] },
    {
      q: "narr",
      t: "Você para a vinte passos da cerca. A comissária mede, e o Seu Nelson vem correndo até a sua porta.",
    },
    { q: "nelson", t: "Parou! Diga na câmera que a pista serve. Em piloto a federação acredita." },
    { cena: "autodromo", palco: ["marina"] },
    { q: "marina", t: 'Manchete: "{et} na pista que não serve". Ela serve ou não serve, {apelido}?' },
    { q: "voce", t: "Não serve. Se o paraquedas não abrir, falta chão." },
    { q: "marina", t: "E a cidade vai deixar a final ir embora?" },
    { q: "narr", t: "O Seu Nelson recolhe os cones sozinho e vai embora sem falar com você." },
  ],

  h28_valdir_inicio: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "valdir", t: "Soube quanto custam os 160 metros, {apelido}. Pago tudo amanhã, e a final volta para cá." },
    {
      q: "valdir",
      t: 'Só peço uma placa na entrada: "Autódromo Doutor Valdir". Sem corrida, eu nunca sei se posso entrar.',
    },
    { q: "voce", t: "Paga metade e entra. Sem placa." },
    {
      q: "valdir",
      t: "Corremos por isso: a última melhor de três do ano. Já montei o compressor de parafuso mais caro que existe.",
    },
    { q: "valdir", t: "Se eu ganhar, a placa sobe. Se eu perder, conversamos sobre a metade." },
  ],
  h28_valdir_antes: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Depois desse tempo todo, você tem {v_valdir} e eu tenho {d_valdir}. Fechamos a conta hoje?",
    },
    { q: "voce", t: "Deixa aberta." },
  ],
  h28_valdir_vitoria: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    {
      q: "narr",
      t: "O nariz azul do carro dele vem crescendo na sua janela, mas a faixa chega antes.",
      se: () => venceuPor("largada"),
    },
    {
      q: "narr",
      t: "O nariz azul do carro dele sai na frente, fica um instante na sua janela e some.",
      se: () => venceuPor("pista"),
    },
    {
      q: "narr",
      t: "O compressor novo dele grita atrás de você, do verde até a faixa.",
      se: () => venceuPor("inteira"),
    },
    { q: "valdir", t: "Está bem: pago a metade. A outra é da cidade, e essa eu não compro." },
    { q: "valdir", t: "No Festival eu não apertei a sua mão, {apelido}. Posso apertar hoje?" },
    { q: "narr", t: "A mão dele está suando, como naquela noite. A sua também." },
    { cena: "autodromo", periodo: "noite", palco: ["nelson", "tio_beto"] },
    { q: "nelson", t: "Metade já é muito, Doutor. Obrigado." },
    { q: "nelson", t: "{apelido}, eu medi de novo, sozinho, de noite. Faltam mesmo 160 metros." },
    { q: "tio_beto", t: "A outra metade a gente arruma, como sempre arrumou." },
    { q: "narr", t: "Na garagem, o Seu Zé tira as ferramentas de cima do caixote do Doutor e passa um pano." },
  ],
  h28_valdir_derrota: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir", "seu_ze"] },
    { q: "valdir", t: "Ganhei, {apelido}! A placa sobe amanhã cedo, a menos que você corra de novo." },
    {
      q: "seu_ze",
      t: "Olha a reação no papel. Se ela veio alta, treina a largada e chama ele de novo.",
    },
  ],

  h28_circ_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "A final foi embora, {apelido}, e eu continuo vindo todo dia acender a luz da largada.",
    },
    { q: "nelson", t: "Sobrou a fase do Circuito com o nome dela. Vença três, e eu acendo por um motivo." },
  ],
  h28_circ_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "narr", t: "A Ondrel patrocina quem ajuda na obra. Está na Carreira, em Patrocínio." },
    { q: "nelson", t: "Três vitórias conferidas, {apelido}: agora só podem reclamar do chão." },
  ],

  h28_conta_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze", "marina"] },
    { q: "narr", t: 'O Seu Zé vira a placa do Doutor e pinta no verso: "Procura-se meia pista".' },
    {
      q: "tio_beto",
      t: "O Doutor põe metade, {apelido}. Pra liberar a obra, a prefeitura quer ver os primeiros cem mil na nossa mão.",
    },
    { q: "seu_ze", t: "Dá pra juntar na corrida, no Circuito e na bancada." },
    { q: "marina", t: 'Filmei a placa na praça. Um senhor leu e falou: "Era de graça, e vocês não quiseram."' },
    { q: "marina", t: "Pra ele, daqui tudo vai embora: o ônibus, os filhos dele e agora a final." },
  ],
  h28_conta_fim: [
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Contei os cem mil em cima do capô, {apelido}. Tá tudo certo, e a prefeitura já viu.",
    },
    {
      q: "tio_beto",
      t: "O Doutor mandou uma cadeira de couro pra garagem, e ninguém tem coragem de tirar o plástico.",
    },
    { q: "narr", t: "Por enquanto, a final continua marcada para a Capital." },
  ],
};
