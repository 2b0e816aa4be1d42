import type { LinhaCena } from "../../../characters";
import { feita } from "../../guards";

const PISTA = { cena: "autodromo", cenario: "superfinal" } as const;

export const CENAS_34: Record<string, LinhaCena[]> = {
  h34_inicio: [
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "narr",
      t: "A planta dos boxes chega pelo correio. O Tio Beto não procura: abre a gaveta de baixo e tira um desenho.",
    },
    { q: "tio_beto", t: "É de 93, e eu queria esse mesmo, o número 1, em frente à linha, com lugar pro café." },
    { q: "voce", t: "E chegou a largar dali?" },
    { q: "tio_beto", t: "Vendi o carro antes." },
    { q: "narr", t: "São cinquenta mil. Ele esvazia o colete na bancada: duas boias e sete reais." },
    { q: "tio_beto", t: "O resto você paga no Calendário, {apelido}." },
    { ...PISTA, periodo: "dia", palco: ["bene"] },
    {
      q: "bene",
      t: "Parei em Porto Maresia por um peixe, {patrão|patroa}, achei o piano da menina e trouxe ele de cinto. Cabe no box?",
    },
  ],
  h34_box_fim: [
    { ...PISTA, periodo: "dia", palco: ["bene", "tedim"] },
    {
      q: "narr",
      t: "No box 1, uma moça tira a areia de uma tecla do piano. É a menina que cansou de esperar por ele.",
    },
    { q: "tedim", t: "O piano tá meio tom abaixo, {fofo|fofa}!" },
    { q: "narr", t: "A moça assina o papel de entrega que o Bené guardou esses anos todos." },
  ],

  h34_recorde_inicio: [
    { ...PISTA, periodo: "dia", palco: ["nelson", "seu_ze"] },
    {
      q: "nelson",
      t: "Aviso: com 5,90 nos 402 metros, o nome vai para a placa, que é uma lousa, mas eu apago com respeito.",
    },
    {
      q: "seu_ze",
      t: "Põe nitrometano no tanque e bomba de dragster, {apelido}, que metanol é pra dia de semana.",
    },
    { q: "seu_ze", t: "Depois me conta como ele soou, do lado de cá." },
  ],
  h34_recorde_fim: [
    { ...PISTA, periodo: "dia", palco: ["nelson"] },
    { q: "nelson", t: "Recorde da pista: {apelido}, no lugar de um nome que durou uma manhã." },
    { ...PISTA, periodo: "dia", palco: ["vitor"] },
    { q: "vitor", t: "..." },
    { q: "vitor", t: "Era o meu, das 9h12. Eu estava vindo contar para você." },
    { q: "voce", t: "Conta." },
  ],

  h34_avelino_inicio: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    {
      q: "avelino",
      t: "Em 71 eram 46 cavalos, depois eu ouvi 900, e agora queria ouvir três mil, só uma vez.",
      se: () => feita("a17_avelino"),
    },
    {
      q: "avelino",
      t: "Em 71 eram 46 cavalos, a Lourdes achou pouco, e eu queria ouvir três mil, só uma vez.",
      se: () => !feita("a17_avelino"),
    },
    { q: "tedim", t: "Abre a janela, uai, que são três mil cavalos limpos e o vidro é novo!" },
  ],
  h34_avelino_fim: [
    { cena: "dyno", palco: ["avelino"] },
    { q: "avelino", t: "{cv} cavalos. É o primeiro que canta mais alto que a Lourdes." },
    { q: "avelino", t: "Desliga um pouco, {apelido}. Agora eu quero ouvir ela." },
  ],

  h34_chave_inicio: [
    { ...PISTA, periodo: "anoitecer", palco: ["nelson", "avelino"] },
    { q: "narr", t: "O Seu Avelino chega cedo e põe uma almofada na cadeira dele e outra na do lado." },
    { q: "nelson", t: "Programa de hoje, {apelido}: oito ProMods, e quem sobrar corre a final amanhã." },
    { q: "voce", t: "Quase todos jantam com a gente." },
    { q: "nelson", t: "Eu sei. Por isso eu só olho a linha." },
    { ...PISTA, periodo: "anoitecer", palco: ["valdir"] },
    { q: "valdir", t: "Dispensei os mecânicos e fiquei com a caixa de ferramentas." },
    { q: "valdir", t: "Apertei um parafuso hoje. Espanou. Gostei." },
  ],
  h34_chave_antes: [
    { ...PISTA, palco: ["nelson"] },
    { q: "nelson", t: "Com dois ProMods ligados o meu copo d'água anda pela mesa, e quando ele cair a gente começa." },
  ],
  h34_chave_vitoria: [
    { ...PISTA, palco: ["nelson"] },
    {
      q: "narr",
      t: "Com o tranco do paraquedas, uma gota de óleo quente cai na sua luva.",
    },
    {
      q: "nelson",
      t: "Final de amanhã: {apelido} contra Vítor Calibre. Vou avisar em casa que chego tarde.",
    },
    { ...PISTA, palco: ["marcao", "valdir", "seu_ze", "nico"] },
    { q: "narr", t: "No box 1, quatro pessoas se deitam embaixo do câmbio que pinga, sem comentar nada." },
    { q: "marcao", t: "Deixa que eu seguro essa lanterna, Doutor." },
    { q: "valdir", t: "Se falta um parafuso, tirem o do meu carro, aquele que eu mesmo apertei." },
    { q: "narr", t: "Falta também uma chave. Quando você levanta para procurar, ela está no para-lama." },
    { ...PISTA, palco: ["tio_beto", "kelly"] },
    { q: "tio_beto", t: "Essa eu emprestei pro Brás em 92. Ele veio até aqui devolver e... Nem entrou." },
    { q: "narr", t: "À uma da manhã, para de pingar." },
    { q: "kelly", t: 'Aquele "boa sorte" que eu mandei você guardar. Usa amanhã.' },
  ],
  h34_chave_derrota: [
    { ...PISTA, palco: ["nelson"] },
    { q: "nelson", t: "Hoje a chave fechou sem você. Amanhã ela abre, e o copo d'água eu já enchi." },
    {
      q: "seu_ze",
      t: "Confere as peças no Cofre e volta, que nitrometano é festa, e no outro dia alguém arruma a casa.",
    },
  ],
};
