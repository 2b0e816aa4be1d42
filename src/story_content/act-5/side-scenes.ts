/*
 * Holds the dialogue for three side stories, the strip, the scrapyard and the engine swap, each
 * with an opening and an ending. The lists are fixed text apart from the ending of the strip
 * story, which branches on the Copa Street mission. The table reaches the game through the act 5
 * block, where a key repeated in CENAS_5 would replace the one here.
 */
import type { LinhaCena } from "../../characters";
import { feita } from "../guards";

/** Side missions of acts 2 and 3. */
export const CENAS_LATERAIS: Record<string, LinhaCena[]> = {
  pista_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Varri esta reta hoje cedo, e o seu pneu entrou sem passar no capacho." },
    { q: "nelson", t: "Molhe na poça, saia dela e gire no seco. Vença três aqui e eu decoro o seu nome." },
  ],
  pista_fim: [
    { cena: "autodromo", palco: ["nelson", "rafa"] },
    { q: "rafa", t: "Eu também queria correr aqui, só que de dia eu não posso." },
    {
      q: "nelson",
      t: "Nome decorado: {apelido}. Só falta ele na taça da Copa Street, e a inscrição é na Secretaria.",
      // The strip story may end before or after the cup, so Nelson needs a line for either order;
      // this one still sends the player to sign up.
      se: () => !feita("a2_copa"),
    },
    {
      q: "nelson",
      t: "Nome decorado: {apelido}. Este eu já sabia, porque fui eu que escrevi na taça.",
      // Opposite test to the entry above: the name is already on the cup, so no invitation is
      // given.
      se: () => feita("a2_copa"),
    },
  ],

  desmanche_inicio: [
    { cena: "desmanche", palco: ["giovani"] },
    { q: "giovani", t: "{apelido}, fiote! Esse aqui andou ontem. Faltam umas peças, mas eu tenho lá no fundo." },
    { q: "giovani", t: "Pode levar. Eu dou garantia até o portão." },
  ],
  desmanche_fim: [
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Pagou quanto? Fala do outro lado, que esse preço eu não quero escutar." },
    {
      q: "seu_ze",
      t: "Já fiz andar {car:fusca} e {car:chevette} com menos que isso. Dá serviço pra mais uma semana.",
    },
  ],

  swap_inicio: [
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "tedim", t: "Dá pra pôr o motor de um no carro do outro, e ninguém fica de mal!" },
    { q: "seu_ze", t: "Em 88 eu medi uma vez só, e o capô não fechou." },
    {
      q: "seu_ze",
      t: "Então mede duas vezes, {menino|menina}. Motor tem no Desmanche. Pra colocar, é na Oficina, em Troca de motor.",
    },
  ],
  swap_fim: [
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "tedim", t: "Zé, você viu que ele pegou de primeira?!" },
    { q: "seu_ze", t: "De segunda, que na primeira você tava gritando." },
  ],
};
