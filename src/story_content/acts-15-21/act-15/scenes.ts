import type { LinhaCena } from "../../../characters";
import { temFlag, viuAbertura } from "../../guards";

export const CENAS_15: Record<string, LinhaCena[]> = {
  h15_modulo_inicio: [
    { cena: "garagem", palco: ["bene", "bia"] },
    {
      q: "narr",
      t: 'Uma semana depois da final, chega uma carta do Tuca: "Desafio da Serra, 6 graus. Traz blusa."',
    },
    {
      q: "bene",
      t: "Serra Fria? Dois cafés e um pastel, {patrão|patroa}.",
    },
    {
      q: "bia",
      t: "A 6 graus o motor rende 5% a mais, se tiver combustível. Se faltar, bate pino.",
    },
    { q: "bia", t: "O Módulo 2 ou o 3 compensa sozinho, mas eu vou junto.", se: () => temFlag("bia_equipe") },
    {
      q: "bia",
      t: "O Módulo 2 ou o 3 compensa sozinho. Eu também vou, só pra ler o datalog.",
      se: () => !temFlag("bia_equipe"),
    },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: "O Seu Zé liga da bancada, a oito metros, com o celular no ouvido direito." },
    {
      q: "seu_ze",
      t: "Põe módulo bom, turbina de 88 mm ou maior e a minha blusa de lã. Você chegou aqui sem nenhuma.",
    },
    { q: "voce", t: "A minha ficou no banco do carro que eu perdi.", se: viuAbertura },
    { q: "seu_ze", t: "Essa eu quero de volta. Com você dentro." },
  ],
  h15_modulo_fim: [
    { cena: "garagem", palco: ["bene"] },
    { q: "bene", t: "O carro já tá amarrado na carreta. Pegou a blusa?" },
    { q: "narr", t: "São seis horas até Serra Fria, a última delas na neblina." },
  ],

  h15_frio_inicio: [
    { cena: "dyno", palco: ["tuca", "bia"] },
    { q: "tuca", t: "Seis graus. Tá fresco, entra." },
    { q: "tuca", t: "Em Pedra Alta tu ganhou, com trinta graus. Aqui a gente corre do meu jeito." },
    { q: "narr", t: "Na janela da casa, o pai dele lê o jornal e não levanta a cabeça." },
    { q: "tuca", t: "Liga no rolo de viagem que o Vorara mandou. A serra inteira apostou que não chega em 1.000." },
    { q: "bia", t: "Chega, sim. E sem bater pino nem mistura pobre." },
  ],
  h15_frio_fim: [
    { cena: "dyno", palco: ["tuca", "bia"] },
    { q: "tuca", t: "{cv} cavalos, e o gelo do telhado veio abaixo." },
    { q: "bia", t: "O módulo sentiu o frio e compensou sozinho." },
    { q: "tuca", t: "Amanhã, melhor de três contra o meu {car:fusca}." },
  ],

  h15_tuca_antes: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    {
      q: "narr",
      t: 'Nove da manhã, 6 graus. Atrás da largada, um varal de casacos. O mais velho tem etiqueta: "Dário, 78".',
    },
    {
      q: "tuca",
      t: "Turbina de 88 em 800 quilos: o meu {car:fusca} levanta a frente na largada.",
    },
    { q: "tuca", t: "Melhor de três. Regra da serra: quem perde deixa o agasalho no varal." },
    { q: "voce", t: "Esta é do Seu Zé." },
    { q: "tuca", t: "Então não perde." },
  ],
  h15_tuca_vitoria: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    {
      q: "narr",
      t: "No verde o {car:fusca} levanta a frente, e por um instante você vê a serra por baixo das rodas dele.",
    },
    { q: "narr", t: "O Tuca tira o casaco e prende no varal, com dois pregadores. Fica de camiseta." },
    { q: "voce", t: "Você tá tremendo." },
    { q: "tuca", t: "É o motor." },
    { q: "tuca", t: "Sábado é o desafio da serra." },
  ],
  h15_tuca_derrota: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca", "bia"] },
    {
      q: "tuca",
      t: "A blusa fica no varal. No frio, força demais só patina: acorda o pneu no burnout e vem buscar.",
    },
    {
      q: "bia",
      t: "Se a frente sobe, tira pressão da primeira e da segunda no módulo. Se não sobe, põe um pouco mais.",
    },
  ],

  h15_serra_inicio: [
    { cena: "autodromo", cenario: "serra", palco: ["marina"] },
    { q: "marina", t: "Exclusivo da serra! {apelido}, uma palavra pra quem tá vendo embaixo da coberta?" },
    { q: "voce", t: "Tá frio." },
    { q: "marina", t: 'Manchete, gente: "Tá frio"!' },
    { cena: "autodromo", cenario: "serra", palco: ["bene"] },
    {
      q: "bene",
      t: "O Tuca mandou fazer um burnout comprido antes de alinhar. Pneu aqui demora a esquentar.",
    },
  ],
  h15_serra_antes: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "tuca", t: "Quem perde uma bateria sai. O ar tá pesado, e o sol nem chegou na pista." },
  ],
  h15_serra_r1: [
    { cena: "autodromo", cenario: "serra", palco: [] },
    {
      q: "narr",
      t: "Dário Neblina conhece cada buraco daqui e quer o casaco de volta. {car:fernao_sedan}, um farol só.",
    },
  ],
  h15_serra_r2: [
    { cena: "autodromo", cenario: "serra", palco: [] },
    {
      q: "narr",
      t: "Semifinal: a prima Lia, de luva de lã. {car:imperial_rural} branca, seis cilindros de corrida, turbina de 98.",
    },
  ],
  h15_serra_r3: [
    { cena: "autodromo", cenario: "serra", palco: ["nara"] },
    {
      q: "nara",
      t: "Subi de chinelo e já deixei cartão da pousada em cada mesa!",
    },
    { q: "nara", t: "Ganha de mim e eu te espero em Porto Maresia." },
    {
      q: "narr",
      t: "O vidro embaça por dentro. Você limpa um pedaço com a manga da blusa do Seu Zé.",
    },
  ],
  h15_serra_vitoria: [
    { cena: "autodromo", cenario: "serra", palco: ["nara", "tuca"] },
    { q: "narr", t: "O vidro embaça outra vez. No pedaço que você limpou só cabe a faixa, e ela chega." },
    { q: "nara", t: "O meu chinelo congelou no pedal! A revanche é lá embaixo, nos 402 da beira do mar!" },
    { q: "tuca", t: "O troféu é de pinho. Era pra ficar na serra. Leva." },
    { q: "narr", t: "Na janela, o pai dele baixa o jornal e bate palma." },
    { q: "voce", t: "É pra você." },
    { q: "tuca", t: "Capaz. É pra ti." },
    { q: "narr", t: "Você procura o Tuca para se despedir. A janela da casa está fechada." },
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "bene", t: "O celular achou sinal. A Bicotrom, dos bicos, quer pôr o nome no carro." },
  ],
  h15_serra_derrota: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "tuca", t: "Se saiu patinando, faz mais burnout. E te inscreve de novo." },
  ],

  h15_pai_inicio: [
    { cena: "dyno", palco: ["tuca"] },
    {
      q: "tuca",
      t: "A minha prima Lia mexeu no {car:fusca} do pai, escondida. Agora ele afoga e cheira a gasolina.",
    },
    {
      q: "tuca",
      t: "Solta fumaça preta. Deve ser gicleur e ponto. Eu não posso encostar nele, mas o pai pediu por ti.",
    },
    {
      q: "narr",
      t: "O pai dele, Seu Arlindo, 81 anos, veio no guincho, dentro do carro. Não quer descer.",
    },
  ],
  h15_pai_fim: [
    { cena: "dyno", palco: ["tuca"] },
    { q: "tuca", t: "O pai deu a volta na praça e falou que anda como em 78." },
    { q: "tuca", t: "Aí parou na casa do Dário, que perdeu pra ele naquele ano, e ficou buzinando." },
  ],
};
