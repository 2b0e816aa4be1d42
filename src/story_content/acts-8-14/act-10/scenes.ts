/*
 * Holds the talk of act 10 as a table from scene id to the lines of that scene, in order. An entry
 * with cena sets the place and who stands there, and the spoken entries after it belong to that
 * stage until another cena replaces it. Kelly's plan to almost lose leads from the petrol station
 * to practice, then to her best of three and the night race in the valley. Some lines carry a test
 * in se, given as a function so that it is answered when asked and not while the table is built.
 */
import type { LinhaCena } from "../../../characters";
import { feita, venceuPor } from "../../guards";

/**
 * A scene starts with a cena entry, and whoever speaks is on the palco last set, except narr and
 * voce, who are never listed there. Keep that when adding a line: in h10_ronco_vitoria the stage
 * changes to Rafa before he asks about the phone call. The valley's cenario is written again on
 * each of its stages, also within a single scene. Ids are plain strings under a Record, so the
 * compiler will not notice one that was renamed or mistyped. Words in braces are filled in later,
 * and {menino|menina} offers two forms of one word.
 */
export const CENAS_10: Record<string, LinhaCena[]> = {
  h10_inicio: [
    { cena: "posto", palco: ["kelly", "valdir"] },
    { q: "narr", t: "Onze da noite no posto. A Kelly dobra um macacão em cima do carro do Doutor Valdir." },
    { q: "kelly", t: "Lavado. Passado. Seu." },
    { q: "valdir", t: "Eu dobro o salário, naturalmente, e só lhe peço que me diga quanto custa você..." },
    { q: "kelly", t: "Ficar. A palavra é ficar. Boa noite, Doutor." },
    { cena: "posto", palco: ["kelly"] },
    { q: "kelly", t: "{apelido}. Uma equipe vem me ver correr. Preciso de alguém que quase ganhe de mim." },
    { q: "kelly", t: "Nitro contra nitro. Compra o kit e o aquecedor. Garrafa fria empurra pouco." },
    { cena: "garagem", palco: ["seu_ze"] },
    {
      q: "seu_ze",
      t: "Cuidado com a mistura: muito nitro com pouco combustível fura pistão.",
    },
  ],
  h10_garrafa_fim: [
    { cena: "garagem", palco: ["kelly", "seu_ze"] },
    { q: "kelly", t: "Minha primeira garrafa: apertei antes de largar. O coletor foi parar no telhado." },
    { q: "kelly", t: "Você larga. O giro sobe. Aí aperta. Shot pequeno." },
    { q: "seu_ze", t: "E deixa sobrar combustível, {menino|menina}. Sempre. Anota isso aí na parede." },
  ],

  h10_treino_inicio: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Pra quase ganhar, vira 5,80 nos 201. E lava o carro." },
  ],
  h10_treino_fim: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "{et}. Serve. Melhor de três, só carro com nitro." },
  ],
  h10_kn_antes: [
    { cena: "autodromo", palco: ["kelly"] },
    {
      q: "kelly",
      t: "Na cerca, três de boné. É a equipe. Lavei o carro duas vezes.",
    },
    { q: "narr", t: "Ela acende a primeira luz da linha e para ali. Sem a segunda dela, ninguém larga." },
    { q: "narr", t: "A fumaça entra pelo vidro, e o metanol arde nos olhos. Você espera." },
  ],
  h10_kn_vitoria: [
    { cena: "autodromo", palco: ["kelly"] },
    {
      q: "narr",
      t: "Na última, quem demora para acender a segunda luz é você. Os três de boné olham para o seu lado.",
    },
    { q: "kelly", t: "Saí na frente. Não durou.", se: () => venceuPor("pista") },
    { q: "kelly", t: "Apertou na hora certa. Mas o combinado era quase, {apelido}. Lavei o carro duas vezes." },
    { q: "kelly", t: "Aí a equipe pediu o seu telefone. Dei o da padaria." },
    { q: "kelly", t: "Vale do Ronco, meia-noite. Eu vou. Torcer contra." },
  ],
  h10_kn_derrota: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Se fritou pneu, você apertou cedo. Se não fritou, treina a largada." },
  ],

  h10_ronco_inicio: [
    { cena: "autodromo", cenario: "ronco", palco: ["nelson", "bene"] },
    { q: "narr", t: "Meia-noite no Vale do Ronco, segunda etapa. O Bené desliga a carreta." },
    { q: "narr", t: "O morro continua com o motor dela por um tempo, cada vez mais longe." },
    { q: "bene", t: "Aqui todo mundo corre com garrafa. Deixa a lanterna apagada mais um pouco." },
  ],
  h10_ronco_antes: [
    { cena: "autodromo", cenario: "ronco", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Nitro e purga liberados. Só obedeçam à primeira voz: a segunda é o morro.",
    },
  ],
  h10_ronco_r1: [
    { cena: "autodromo", cenario: "ronco", palco: ["farol"] },
    {
      q: "farol",
      t: "Aqui não tem nenhum poste, {apelido}. Se ouvir uma purga no escuro, foi o morro.",
    },
  ],
  h10_ronco_r2: [
    { cena: "autodromo", cenario: "ronco", palco: ["rafa"] },
    { q: "rafa", t: "Ligou uma equipe lá em casa, mano, atrás de piloto! Falei que era eu, e eles vieram me ver!" },
    { q: "rafa", t: "Botei garrafa nova e meio vidro de perfume. Ainda dá pra sentir o cheiro de pão?" },
    { q: "narr", t: "Atrás dele, na grade, três de boné olham para o seu carro." },
    { q: "voce", t: "Não dá, não." },
  ],
  h10_ronco_r3: [
    { cena: "autodromo", cenario: "ronco", palco: ["valdir"] },
    { q: "valdir", t: "Prometi um poste de luz ao vale, se eu ganhar. Aquela senhora já escolheu o lugar." },
    {
      q: "valdir",
      t: "Hoje dirijo eu, com o kit mais caro do catálogo: um bico por cilindro. Quando se aperta o botão?",
    },
  ],
  h10_ronco_vitoria: [
    { cena: "autodromo", cenario: "ronco", palco: ["valdir"] },
    { q: "valdir", t: "O seu botão é igual ao meu e custou menos. Receio que o problema seja eu." },
    { q: "narr", t: "Na grade, uma senhora apaga a lanterna. Era ali que ia ficar o poste." },
    { cena: "autodromo", cenario: "ronco", palco: ["kelly", "seu_ze"] },
    { q: "kelly", t: "Torci contra. Você suou." },
    { q: "seu_ze", t: "Hoje eu escutei bem o motor. Duas vezes." },
    {
      q: "narr",
      t: "O Seu Nelson lê uma carta da federação: a vistoria nacional vem a Pedra Alta, para o Brasileiro.",
    },
    {
      q: "narr",
      t: 'Três de boné gritam da grade: "Ô, da padaria! Chama {apelido} pra gente!"',
    },
    { cena: "autodromo", cenario: "ronco", palco: ["rafa"] },
    { q: "rafa", t: "Aquela ligação era pra você, mano?" },
    { q: "voce", t: "Era." },
    { q: "rafa", t: "E você me deixou vir de perfume." },
    { q: "narr", t: "Ele vai embora. O morro repete o carro dele, cada vez mais baixo." },
  ],
  h10_ronco_derrota: [
    { cena: "autodromo", cenario: "ronco", palco: ["nelson", "kelly"] },
    {
      q: "nelson",
      t: "Encerramento por hoje: eu vou na frente até a carreta, com a lanterna.",
    },
    { q: "kelly", t: "Larga primeiro. Aperta depois." },
  ],

  h10_interior_inicio: [
    { cena: "autodromo", cenario: "ronco", palco: ["nelson"] },
    { q: "nelson", t: "Todo domingo a federação lê no rádio quem venceu cinco no Interior. Pedra Alta nunca saiu." },
  ],
  h10_interior_fim: [
    { cena: "autodromo", cenario: "ronco", palco: ["nelson", "marina"] },
    { q: "nelson", t: "Leram ontem, no rádio: Ronquel, de Pedra Alta. Eu ouvi em pé, com o prato na mão." },
    {
      q: "marina",
      t: "O vídeo do vale passou de cem mil! Cortei a parte da padaria.",
      // This test and the one on the next line are exact opposites, so one of Marina's two lines
      // fits and the other drops out. With a10_ronco done she talks about the video of the valley
      // and the bakery joke she cut; without it she talks about the sugar cane video, since the
      // player has not yet won that night. Change the mission id in both places: with two
      // different ids she could say both lines, or neither.
      se: () => feita("a10_ronco"),
    },
    { q: "marina", t: "O vídeo da cana passou de cem mil!", se: () => !feita("a10_ronco") },
  ],
};
