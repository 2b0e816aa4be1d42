import type { LinhaCena } from "../../characters";
import { feita } from "../guards";

/** Side missions of acts 2 and 3. */
export const CENAS_LATERAIS: Record<string, LinhaCena[]> = {
  pista_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Artigo 12: quem vem da rua limpa o pneu no capacho. O capacho é aquela poça ali." },
    { q: "nelson", t: "São cinco nomes na fase Copa Street do Circuito. Vença três deles e eu decoro o seu." },
  ],
  pista_fim: [
    { cena: "autodromo", palco: ["nelson", "rafa"] },
    { q: "rafa", t: "Eu também ganhava três, mano, mas de dia eu trabalho. Treino! De dia eu treino." },
    {
      q: "nelson",
      t: "{apelido}. Decorado. Falta escrever na taça: Copa Street, inscrição na Secretaria.",
      se: () => !feita("a2_copa"),
    },
    {
      q: "nelson",
      t: "{apelido}. Esse eu já sabia, de polir a taça.",
      se: () => feita("a2_copa"),
    },
  ],

  desmanche_inicio: [
    { cena: "desmanche", palco: ["giovani"] },
    { q: "giovani", t: "{apelido}, fiote! O seu tio me deve um almoço desde 96. Trouxe?" },
    { q: "giovani", t: "Esse aqui andou ontem. Falta coisa, mas o que falta eu tenho lá no fundo." },
    { q: "giovani", t: "Pode levar, fiote, que eu dou garantia. Ela vai até o portão." },
    { q: "narr", t: "O portão fica a quatro metros." },
  ],
  desmanche_fim: [
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Pagou quanto? Não, fala do outro lado. Desse aqui eu escuto." },
    { q: "seu_ze", t: "Mas lata é lata. Já vi {car:fusca} e {car:chevette} com motor que nem a mãe deles reconhecia." },
  ],

  swap_inicio: [
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "tedim", t: "Trocar o motor inteiro, {fofo|fofa}! Tira um, põe outro, e ninguém fica de mal!" },
    { q: "seu_ze", t: "Motor tem no Desmanche. Pra colocar, é na Oficina, em Troca de motor." },
    { q: "seu_ze", t: "Mede duas vezes, viu? Em 88 eu medi uma só, e aquele capô nunca mais fechou." },
  ],
  swap_fim: [
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "tedim", t: "Zé, você viu que ele pegou de primeira, uai?!" },
    { q: "seu_ze", t: "De segunda. Na primeira você tava gritando." },
  ],
};
