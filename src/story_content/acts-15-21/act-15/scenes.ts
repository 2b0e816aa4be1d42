/*
 * Holds the dialogue of act 15 as data: a map from a scene id to an ordered list of entries. An
 * entry with cena sets the place and the characters on it, and the q and t entries that follow
 * belong to that stage until the next cena entry replaces it. Order is therefore part of the
 * meaning, since moving a cena entry moves the lines after it to another place. Loading the module
 * only builds the object. The one piece of logic is a pair of se callbacks in the opening scene,
 * which ask temFlag about a story flag when they are called.
 */
import type { LinhaCena } from "../../../characters";
import { temFlag } from "../../guards";

/**
 * Each list opens with a cena entry, and each speaker except narr is in the palco of the latest
 * one, so a line for a new character needs a palco that names them. That is how h15_serra_r1 and
 * h15_serra_r2 manage with an empty palco: the rivals are quoted inside narration. Braces mark
 * text to fill in, such as {cv} for a power figure; {patrão|patroa} puts the masculine form first.
 * Details planted early return later: the blouse of h15_modulo_inicio wipes the glass in
 * h15_serra_r3, and the old date in h15_serra_antes prepares the cut page in h15_serra_vitoria.
 */
export const CENAS_15: Record<string, LinhaCena[]> = {
  h15_modulo_inicio: [
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "narr", t: "Na última noite da festa, a Bia chegou com a louça já lavada. Ninguém perguntou do rádio." },
    {
      q: "narr",
      t: 'Uma semana depois, chega uma carta lacrada do Tuca: "Desafio da Serra, 6 graus. Traz blusa."',
    },
    { q: "bene", t: "Serra Fria é longe: dois cafés, um pastel e uma subida que eu não gosto." },
    { q: "bia", t: "A 6 graus cabe mais ar no motor. Se o combustível não acompanha, a mistura fica pobre." },
    {
      q: "bia",
      t: "O Módulo 2 ou o 3 compensa isso sozinho, mas eu vou junto.",
      // The arrow function delays the flag lookup until the callback runs. A bare temFlag call
      // here would be evaluated once while the module loads, before any later progress could
      // count, and would leave a boolean where a function belongs. With bia_equipe set, this
      // returns true and Bia says she is coming along, while the entry after it returns false.
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "O Módulo 2 ou o 3 compensa isso sozinho. Eu vou só pra ler o datalog.",
      // Exact negation of the condition above, so for either state of bia_equipe one of the two
      // lines remains and Bia neither skips her turn nor speaks twice. With the flag unset this
      // one wins, and she comes just to read the datalog. Both texts repeat the advice about
      // Módulo 2 or 3, so a change to that advice belongs in both. Act 19 tests the same flag when
      // she decides whether to stay, which means the spelling has to agree across the acts.
      se: () => !temFlag("bia_equipe"),
    },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: "O Seu Zé liga da bancada, a oito metros, com o celular no ouvido direito." },
    {
      q: "seu_ze",
      t: "Alô? Põe módulo bom, turbina de 88 mm ou maior, e leva a minha blusa. Você chegou aqui sem nenhuma.",
    },
  ],
  h15_modulo_fim: [
    { cena: "garagem", palco: ["bene"] },
    { q: "bene", t: "O carro já tá amarrado na carreta, e o Nico conferiu." },
    { q: "narr", t: "Dois cafés e um pastel depois, a estrada some na neblina." },
  ],

  h15_frio_inicio: [
    { cena: "dyno", palco: ["tuca", "bia"] },
    { q: "tuca", t: "Seis graus. Tá fresco, entra. Tem mate, e o pinhão já tá na chapa." },
    { q: "narr", t: "Na janela que dá para a pista está o pai dele, atrás de um jornal." },
    { q: "tuca", t: "Quando eu corro, ele lê. Contra ti, quem sabe ele vira a página." },
    { q: "tuca", t: "Põe o carro no rolo que o Vorara mandou. A serra inteira apostou que não chega em mil cavalos." },
    { q: "bia", t: "Onde é que eu aposto que chega?" },
  ],
  h15_frio_fim: [
    { cena: "dyno", palco: ["tuca", "bia"] },
    { q: "tuca", t: "O gelo do telhado veio abaixo. Deu {cv} cavalos." },
    { q: "bia", t: "O módulo compensou o frio sozinho. O meu café, não." },
    { q: "tuca", t: "O pai levantou a cabeça, tu viu? Perguntou se era trovão." },
    { q: "tuca", t: "Amanhã é melhor de três contra o meu {car:fusca}. Dorme bem. Tem cobertor sobrando." },
    { cena: "autodromo", cenario: "serra", periodo: "noite", palco: ["bia"] },
    { q: "narr", t: "23h14. O rádio chama a Bia, e ela olha para você. Você puxa o cobertor." },
  ],

  h15_tuca_antes: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "narr", t: "Nove da manhã. O Tuca limpa a janela do pai com a manga, pelo lado de fora." },
    {
      q: "tuca",
      t: "Com turbina de 88 em 800 quilos, o meu {car:fusca} empina. Dá pra ver de qualquer janela.",
    },
  ],
  h15_tuca_vitoria: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    {
      q: "narr",
      t: "No verde o {car:fusca} levanta a frente, e por um instante você vê a serra por baixo das rodas dele.",
    },
    { q: "tuca", t: "O pai olhou?" },
    { q: "narr", t: "Na janela, o jornal continua aberto." },
    { q: "tuca", t: "Sábado tem o desafio, {apelido}. Corre tu. Eu não corro mais pra jornal." },
  ],
  h15_tuca_derrota: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca", "bia"] },
    { q: "tuca", t: "O pai tava na cozinha bem na hora, acredita?" },
    { q: "tuca", t: "E tu, com pneu gelado? Capaz. Faz um burnout comprido antes." },
    {
      q: "bia",
      t: "Se a frente sobe, tira pressão da primeira e da segunda no módulo. Se não sobe, põe um pouco mais.",
    },
  ],

  h15_serra_inicio: [
    { cena: "autodromo", cenario: "serra", palco: ["bene"] },
    { q: "bene", t: "Acordei com o bigode duro, {patrão|patroa}. Imagina esse pneu." },
  ],
  h15_serra_antes: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "narr", t: "O sol ainda não chegou na pista. Na janela do pai, a luz já está acesa." },
    { q: "tuca", t: "Eu hoje só seguro a prancheta." },
    { q: "tuca", t: "Tu viu a data daquele jornal? É do ano passado." },
  ],
  h15_serra_r1: [
    { cena: "autodromo", cenario: "serra", palco: [] },
    { q: "narr", t: "Dário Neblina conhece cada ondulação daqui. O {car:fernao_sedan} dele só tem um farol." },
    { q: "narr", t: '"O outro ficou com a minha ex-mulher", ele diz. "Se você correr com ela, vê se tá limpo."' },
  ],
  h15_serra_r2: [
    { cena: "autodromo", cenario: "serra", palco: [] },
    { q: "narr", t: "Semifinal: Lia Geada, {car:imperial_rural} branca, turbina de 98. No painel, um farol limpinho." },
    { q: "narr", t: '"Ele perguntou do farol, né?", ela diz. "De mim ele perguntou?"' },
  ],
  h15_serra_r3: [
    { cena: "autodromo", cenario: "serra", palco: ["nara"] },
    { q: "nara", t: "Subi do litoral de chinelo. Não sinto o dedão, {apelido}, e é com ele que eu acelero!" },
    {
      q: "narr",
      t: "O vidro embaça por dentro. Você limpa um pedaço com a manga da blusa do Seu Zé.",
    },
  ],
  h15_serra_vitoria: [
    { cena: "autodromo", cenario: "serra", palco: ["nara", "tuca"] },
    { q: "narr", t: "O vidro embaça outra vez. No pedaço que você limpou só cabe a faixa." },
    { q: "nara", t: "A revanche é lá embaixo, {apelido}, nos 402 da beira do mar!" },
    { q: "narr", t: "Na janela, o jornal baixa. O pai do Tuca bate palma." },
    { q: "narr", t: "O Tuca embrulha o troféu de pinho no jornal do pai e te entrega sem olhar." },
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "bene", t: "O jornal do troféu eu jogo fora, {patrão|patroa}?" },
    { q: "narr", t: 'Na página falta uma foto, recortada com tesoura. Ficou a legenda: "Tuca Serrano corre em casa".' },
    { q: "narr", t: "O buraco é bem na altura dos olhos." },
  ],
  h15_serra_derrota: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "tuca", t: "O jornal nem mexeu. Se patinou, faz mais burnout. A prancheta ainda tá comigo." },
  ],

  h15_pai_inicio: [
    { cena: "dyno", palco: ["tuca"] },
    {
      q: "tuca",
      t: "A prima Lia mexeu no {car:fusca} do pai, e ele afoga. Deve ser gicleur e ponto, mas eu não posso encostar.",
    },
    {
      q: "narr",
      t: "O pai dele, Seu Arlindo, 81 anos, veio no guincho, dentro do carro, e não quer descer.",
    },
  ],
  h15_pai_fim: [
    { cena: "dyno", palco: ["tuca"] },
    { q: "tuca", t: "O pai deu a volta na praça e não falou nada. Aí pediu pra dar outra." },
  ],
};
