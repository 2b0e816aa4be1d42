/*
 * Holds the dialogue for the act 6 main line: the three envelopes, the challenge of the cities,
 * the classics race against Tio Beto and the rematch with Lázaro. The missions name a6_inicio,
 * cl_inicio and lz_inicio as their openings, while the other lists cover the moments around the
 * races, with separate ones for victory and defeat. Most lines are fixed; a few carry a se
 * function that tests how the last win came about, whether the player saw the opening, or the
 * score against a rival. Those tests run when called, not when the table is built.
 */
import type { LinhaCena } from "../../../characters";
import { venceuPor, viuAbertura } from "../../guards";

/**
 * In cid_vitoria the two opening lines each test their own way of winning instead of one negating
 * the other, so if neither test holds, the scene simply starts at the remark about Pedra Alta and
 * still reads well. The question about the silver car and the answer to it share viuAbertura;
 * guarding only one would leave a question hanging or an answer to nothing. venceuPor is wrapped
 * in an arrow function because it takes an argument: called directly, it would run once at load
 * and store a result where a function is expected. viuAbertura needs no argument and is passed as
 * it is.
 */
export const CENAS_CAMPEOES: Record<string, LinhaCena[]> = {
  a6_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    { q: "narr", t: "Três envelopes: um cheira a lenha, um tem areia, um traz carimbo das 6h40." },
    {
      q: "tio_beto",
      t: "Olha isto, {apelido}! Serra Fria, Porto Maresia e a Capital, todo mundo querendo correr aqui!",
    },
    { q: "seu_ze", t: "Aqui onde?" },
    {
      q: "tio_beto",
      t: "Na nossa pista, Zé! O do carimbo deve ser o Brás. Em 92 eu emprestei uma chave pra ele, e...",
    },
    { q: "seu_ze", t: "E esse povo todo vai comer o quê, Beto?" },
  ],

  cid_antes: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "narr", t: "O Comandante Brás passa pelo seu carro sem parar, com uma lista na prancheta." },
    {
      q: "nelson",
      t: "Eu li a lista dele de cabeça para baixo, {apelido}. São quatro cidades, e nós estamos em quarto.",
    },
  ],
  cid_r1: [
    { cena: "autodromo", palco: ["tuca", "nara", "bras"] },
    { q: "tuca", t: "Tuca Serrano. Este {car:fusca} fui eu que montei, que no do pai ninguém encosta." },
    { q: "tuca", t: "Segura a minha cuia? Tu não deixa esfriar. Eu já volto." },
  ],
  cid_r2: [
    { cena: "autodromo", palco: ["tuca", "nara", "bras"] },
    {
      q: "nara",
      t: "Eu sou a Nara! Trouxe a {car:imperial_rural}, a prancha e um bolo de coco pra todo mundo.",
    },
  ],
  cid_r3: [
    { cena: "autodromo", palco: ["tuca", "nara", "bras"] },
    { q: "bras", t: "Comandante Brás, da Capital. A nossa bateria é às 15h14, e às 15h20 eu já estou na estrada." },
  ],
  cid_vitoria: [
    { cena: "autodromo", palco: ["bras"] },
    { q: "bras", t: "Às 15h14, a pista ao lado já estava vazia.", se: () => venceuPor("largada") },
    { q: "bras", t: "Larguei no horário previsto e, mesmo assim, você me passou.", se: () => venceuPor("pista") },
    { q: "bras", t: "Pedra Alta estava em quarto na minha lista. Passou para terceiro." },
    { q: "voce", t: "Mas eu ganhei dos três." },
    { q: "bras", t: "Uma vez. As duas de cima eu vejo ganhar há dez anos." },
    { q: "voce", t: "O {nome:lince} prata ainda corre na Capital?", se: viuAbertura },
    { q: "bras", t: "Corre. A vaga ao lado dele fica sempre vazia.", se: viuAbertura },
    { cena: "autodromo", palco: ["tio_beto", "seu_ze"] },
    { q: "tio_beto", t: "O Brás foi embora com a minha chave, aquela de 92, e nem olhou pra mim." },
    { q: "seu_ze", t: "A chave de boca? Eu procurei essa chave dois anos, Beto!" },
  ],
  cid_derrota: [
    { cena: "autodromo", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Visita fica sem graça de perder, {apelido}. Enquanto eles almoçam, treina aí na nossa pista.",
    },
  ],

  cl_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    {
      q: "tio_beto",
      t: "Agora eu queria uma corrida minha, {apelido}. Você no {car:fernao}, todo de fábrica, como eu comprei.",
    },
    { q: "seu_ze", t: "Volta tudo pra peça de série, lá no Cofre. As boas ficam no Estoque." },
    { q: "tio_beto", t: "Eu vou num {car:imperial_cupe} de série que o Avelino me emprestou." },
  ],
  cl_antes: [
    { cena: "autodromo", palco: ["tio_beto", "avelino"] },
    {
      q: "avelino",
      t: "O Beto veio me pedir o carro hoje cedo, {meu filho|minha filha}. E desde ontem eu procurando o carro.",
    },
    {
      q: "tio_beto",
      t: "É bracket, {apelido}: crava o seu tempo na Largada. Andou mais rápido que o cravado, perdeu.",
    },
  ],
  cl_vitoria: [
    { cena: "autodromo", palco: ["tio_beto", "avelino"] },
    { q: "narr", t: "De fábrica, a reta fica comprida. O seu tio corre de cotovelo para fora da janela." },
    {
      q: "tio_beto",
      t: "Quem trocou o óleo desse {car:fernao} a vida toda fui eu, e ele me faz isso.",
    },
    { q: "tio_beto", t: "Avelino, eu já devolvo o carro. Só mais uma passada." },
    { q: "narr", t: "Ele faz mais seis, até o Seu Nelson recolher os cones." },
  ],
  cl_derrota: [
    { cena: "autodromo", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Foi a largada ou o tempo que você cravou, {apelido}? Uma vez eu errei os dois e... Depois eu conto.",
    },
  ],

  lz_inicio: [
    { cena: "rua", palco: ["lazaro", "tio_beto"] },
    { q: "narr", t: "Lázaro encosta a vassoura no {car:chevette} preto. A avenida está varrida só até a metade." },
    {
      q: "lazaro",
      t: "Esse tempo todo eu esperei o Fantasma. Outro dia vi quem era: o homem que passa por mim com o pão.",
    },
    { q: "tio_beto", t: "Eu passava toda manhã, Lázaro. Você me dava bom-dia." },
    { q: "lazaro", t: "E você respondia." },
    { q: "lazaro", t: "Liga o carro, Beto." },
    { q: "tio_beto", t: "Não consigo. Você corre com {o meu sobrinho|a minha sobrinha}?" },
    { q: "lazaro", t: "Não foi {ele|ela} que eu esperei." },
    { q: "narr", t: 'Ele já ligou o motor. "Melhor de três", ele diz, e não é com o seu tio.' },
  ],
  lz_antes: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Varri as duas pistas desde a meia-noite. Em 94 isto aqui era areia pura." },
    {
      q: "lazaro",
      t: "O módulo você já levou. Hoje vale a coroa, a que segura a minha porta.",
      // The test is handed a score lookup and asks about lazaro, the rival of the night ladder,
      // not lazaro2, the car he brings to this rematch. The line says the module has already been
      // taken, and that module was the stake of the first duel, so the older id is the right one
      // to ask about. A value of 0 hides the line and leaves only the remark about sweeping; 1 or
      // more shows it. Switching the id to lazaro2 would tie the line to the rematch itself and
      // drop it the first time they meet here.
      se: (placar) => placar("lazaro").v >= 1,
    },
  ],
  lz_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "As duas pistas estão varridas. Nada estala embaixo do pneu. Só se ouvem os dois motores." },
    { q: "lazaro", t: "Leva a coroa. A porta vai bater de noite até eu me acostumar." },
    { cena: "rua", palco: ["lazaro", "tio_beto"] },
    { q: "lazaro", t: "Tem café, Beto." },
    { q: "tio_beto", t: "Obrigado, Lázaro. É que já tá tarde." },
    { q: "lazaro", t: "São quatro da manhã. Tarde pra quê?" },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "seu_ze"] },
    { q: "narr", t: "Em casa, o seu tio põe água para o café e apaga o fogo antes de ferver." },
    {
      q: "seu_ze",
      t: "Põe essa coroa aí no prego, se {o dono|a dona} da garagem deixar. E amanhã tem café de novo, Beto.",
    },
  ],
  lz_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Esta largada eu treino de cabeça toda noite. Treina a sua no Autódromo." },
  ],
};
