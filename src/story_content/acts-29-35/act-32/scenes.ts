import type { LinhaCena } from "../../../characters";
import { biaCapitalH8 } from "../bia-side";

const PISTA = { cena: "autodromo", cenario: "superfinal" } as const;

export const CENAS_32: Record<string, LinhaCena[]> = {
  h32_inicio: [
    { ...PISTA, periodo: "dia", palco: ["nelson", "marina"] },
    { q: "narr", t: 'Na porta da Secretaria, o aviso rasgado voltou. Está grampeado, e riscaram "Capital".' },
    { q: "marina", t: "Exclusivo: pista nova, arquibancada nova! Fontes confirmam: o pastel é o de sempre!" },
    { q: "nelson", t: "Repintei a linha à mão. Num ponto ela treme, e eu deixei." },
    { q: "ivone", t: "Treme 3,000 milímetros, Seu Nelson. O máximo são 5,000." },
    { q: "nelson", t: "A Super Final é aqui, comissária, e Pedra Alta ainda não tem vaga nela." },
    { q: "ivone", t: "O regulamento não guarda lugar para quem mora perto." },
    { q: "nelson", t: "Eu sei. Procurei a noite inteira." },
    { ...PISTA, periodo: "anoitecer", palco: ["ivone"] },
    {
      q: "ivone",
      t: "PRO MOD e paraquedas duplo. Conheço o seu carro, e vou olhar como se não conhecesse.",
    },
  ],
  h32_vistoria_fim: [
    { ...PISTA, periodo: "anoitecer", palco: ["ivone"] },
    { q: "ivone", t: "{Aprovado|Aprovada}. Falta o último item." },
    { q: "ivone", t: "..." },
    { q: "ivone", t: "Ele não está impresso. Eu gosto daqui." },
  ],

  h32_tempo_inicio: [
    { ...PISTA, periodo: "dia", palco: ["vitor", "bras"] },
    { q: "narr", t: "O caminhão da Capital chega às 6h40. As doze pessoas já estão na fila do café do Vorara." },
    { q: "bras", t: "6,10 nos 402 metros, com billet no motor e bomba de ProMod." },
    { q: "bras", t: "O portão fecha às... Não fecha? Como, não fecha?" },
    { q: "vitor", t: "Cheguei dois dias antes, {apelido}. Você gostaria de me mostrar a padaria?" },
  ],
  h32_tempo_fim: [
    { ...PISTA, periodo: "dia", palco: ["nelson", "marina"] },
    { q: "nelson", t: "Tempo aceito, {apelido}. Está pregado na porta, ao lado do aviso." },
    { q: "marina", t: 'Perguntei na fila do pão quem vai pra Super Final. Responderam: "a gente".' },
    { q: "marina", t: "Não tive coragem de falar que a vaga ainda não é nossa." },
  ],

  h32_chefe_inicio: [
    { ...PISTA, periodo: "dia", palco: ["nelson"] },
    { q: "nelson", t: "No Circuito falta um nome, o último da fase Super Final Brasil." },
    { q: "nelson", t: "Vença, e a vaga é sua. Se ficar com ele, a nossa final não tem ninguém daqui." },
  ],
  h32_chefe_fim: [
    { ...PISTA, periodo: "dia", palco: ["nelson"] },
    { q: "nelson", t: "A vaga é sua, {apelido}. Fechei a Secretaria mais cedo para ir contar em casa." },
    { q: "marina", t: "Voltei na fila do pão e contei. Já sabiam." },
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    { q: "tio_beto", t: "Sábado de madrugada o Lázaro junta a turma na avenida, só os de sempre." },
    { q: "seu_ze", t: "Leva a blusa." },
  ],

  h32_bia_inicio: [
    { ...PISTA, periodo: "dia", palco: ["bia"] },
    {
      se: biaCapitalH8,
      q: "bia",
      t: "O Comandante me deu férias, e eu montei um ProMod. Era pra descansar?",
    },
    {
      se: biaCapitalH8,
      q: "bia",
      t: "Este não é da Capital nem da garagem, {apelido}. É o primeiro que é meu.",
    },
    {
      se: () => !biaCapitalH8(),
      q: "bia",
      t: "Montei um ProMod em 40 madrugadas e falei que o barulho era rato. Alguém acreditou?",
    },
    {
      se: () => !biaCapitalH8(),
      q: "bia",
      t: "São 402 metros, a primeira passada dele do lado de alguém. Pode ser você?",
    },
  ],
  h32_bia_antes: [
    { ...PISTA, palco: ["bia"] },
    { q: "bia", t: "Desliguei os 400 canais. O Seu Zé jura que o motor fala. Será que comigo também?" },
  ],
  h32_bia_vitoria: [
    { ...PISTA, palco: ["bia"] },
    { q: "bia", t: "Não sei por quanto eu perdi, e vou dormir assim mesmo." },
    { se: biaCapitalH8, q: "bia", t: "A minha mãe tá na arquibancada. Quer conhecer {o dono|a dona} daqueles 60 pés." },
    {
      se: () => !biaCapitalH8(),
      q: "bia",
      t: "A minha mãe veio ver. Perguntou se eu como direito. Você confirma?",
    },
  ],
  h32_bia_derrota: [
    { ...PISTA, palco: ["bia"] },
    { q: "bia", t: "Ganhei de ouvido. Olha os seus 60 pés no papel e corre comigo de novo?" },
  ],

  h32_cba_inicio: [
    { ...PISTA, periodo: "dia", palco: ["nelson"] },
    {
      q: "nelson",
      t: "São duas mil cadeiras novas, e ninguém gritou nelas ainda.",
    },
    { q: "nelson", t: "Vença uma etapa do Brasileiro, {apelido}, em qualquer categoria." },
  ],
  h32_cba_fim: [
    { ...PISTA, periodo: "dia", palco: ["marina", "nico"] },
    { q: "marina", t: "A arquibancada pulou tanto que soltou um parafuso, gente, e o Galego já guardou!" },
    { q: "narr", t: "O Nico estreou de manhã. O Seu Zé não olhou a corrida. Olhou o capacete, até ele voltar." },
    { q: "nico", t: "Cheguei em último. Já me inscrevi na próxima." },
  ],
};
