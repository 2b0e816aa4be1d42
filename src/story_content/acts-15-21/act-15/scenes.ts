import type { LinhaCena } from "../../../characters";
import { temFlag } from "../../guards";

export const CENAS_15: Record<string, LinhaCena[]> = {
  h15_modulo_inicio: [
    { cena: "garagem", palco: ["bene", "bia"] },
    {
      q: "narr",
      t: "Uma semana depois da final chega uma carta lacrada de Serra Fria. O Tuca tem celular, mas acha que mensagem esfria.",
    },
    {
      q: "narr",
      t: '"Tem desafio aqui em cima, e a 6 graus o motor ou rende mais, ou bate pino. Sobe pra ver qual dos dois. Tuca."',
    },
    {
      q: "bene",
      t: "Serra Fria são dois cafés e um pastel, {patrão|patroa}. Uma vez levei geladeira pra lá, e me perguntaram pra quê.",
    },
    {
      q: "bia",
      t: "Ar frio é ar apertado: cabe 5% a mais em cada gole. O motor adora, mas a pressão sobe junto, e aí ele bate pino.",
    },
    {
      q: "bia",
      t: "O Módulo 2 ou o 3 compensa o frio sozinho. Eu vou junto mesmo assim, já vesti meia em dois termômetros.",
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "O Módulo 2 ou o 3 compensa o frio sozinho. Eu vou só pra ler o datalog, e a mala é coincidência.",
      se: () => !temFlag("bia_equipe"),
    },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: "O Seu Zé liga da bancada, a oito metros, com o celular no ouvido direito." },
    { q: "voce", t: "Zé, eu tô te vendo." },
    {
      q: "seu_ze",
      t: "Compra na Internet um módulo bom e uma turbina de 88 milímetros pra cima, que serra pede panela grande.",
    },
    {
      q: "seu_ze",
      t: "E leva a minha blusa de lã, {menino|menina}, que você chegou aqui sem nenhuma. Mas essa eu quero de volta, viu?",
    },
  ],
  h15_modulo_fim: [
    { cena: "garagem", palco: ["bene"] },
    {
      q: "bene",
      t: "Carro amarrado, {patrão|patroa}. No frio a corda encolhe que nem moletom na máquina, então deixei um dedo pra ela.",
    },
    { q: "narr", t: "Seis horas até Serra Fria. A última é só neblina, e o Bené dirige pedindo licença." },
  ],

  h15_frio_inicio: [
    { cena: "dyno", palco: ["tuca", "bia"] },
    {
      q: "tuca",
      t: "Seis graus, tá fresco hoje, vai entrando. Em Pedra Alta vocês me ganharam, mas também me deram arroz.",
    },
    {
      q: "tuca",
      t: "O Vorara mandou o rolo portátil dele. Na caixa veio café, de presente, e o açúcar, com a chave Pix.",
    },
    {
      q: "bia",
      t: "Quero 1.000 cv sem bater pino e sem mistura pobre. Guarda de cabeça, que a 6 graus a minha caneta não escreve.",
    },
  ],
  h15_frio_fim: [
    { cena: "dyno", palco: ["tuca", "bia"] },
    { q: "tuca", t: "{cv} cavalos! Caiu o gelo do telhado inteiro, e o pai saiu de pijama pra ver se era trovão." },
    { q: "bia", t: "O módulo sentiu o frio e pôs combustível antes de mim. Eu já tava com o dedo no ar." },
    {
      q: "tuca",
      t: "Amanhã é melhor de três contra o meu {car:fusca}. Hoje tu senta perto do fogão e não fala mais de pista.",
    },
  ],

  h15_tuca_antes: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "narr", t: "Nove da manhã, 6 graus. Alguém pôs um cachecol no pinheirinho da largada." },
    { q: "narr", t: "Atrás dele, um varal comprido, com um agasalho de cada pessoa que perdeu aqui." },
    {
      q: "tuca",
      t: "São 800 quilos e uma turbina de 88, então ele larga olhando pro céu. Não te assusta, que ele desce.",
    },
    { q: "tuca", t: "Melhor de três. E regra da serra é regra: quem perde deixa o agasalho no varal." },
    { q: "narr", t: "Você está com a blusa do Seu Zé." },
  ],
  h15_tuca_vitoria: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "tuca", t: "Bah, perdi em casa. Leva o cachecol do pinheirinho, {apelido}, que a tia já começou outro." },
    {
      q: "tuca",
      t: "Sábado é o desafio da serra, três baterias, e a mãe já pôs mais quatro pratos na mesa por tua conta.",
    },
  ],
  h15_tuca_derrota: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca", "bia"] },
    {
      q: "tuca",
      t: "Toda a força de saída, com o pneu dormindo? Capaz! A blusa fica no varal, e tu volta pra buscar.",
    },
    {
      q: "bia",
      t: "No módulo, tira pressão da primeira e da segunda. Da terceira em diante o pneu já acordou e aguenta.",
    },
  ],

  h15_serra_inicio: [
    { cena: "autodromo", cenario: "serra", palco: ["marina"] },
    {
      q: "marina",
      t: "Exclusivo do desafio da serra! {apelido}, uma palavra pra quem acordou às cinco e não sente mais o nariz?",
    },
    { q: "voce", t: "Tem sopa?" },
    { q: "marina", t: 'Manchete: "Piloto mal chega à serra e já cobra respostas".' },
    { cena: "autodromo", cenario: "serra", palco: ["bene"] },
    {
      q: "bene",
      t: "Pneu aqui acorda tarde, {patrão|patroa}. Faz um burnout do tamanho de um pão de queijo, mastigando direitinho.",
    },
  ],
  h15_serra_antes: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    {
      q: "tuca",
      t: "São três baterias, e quem perde uma para por ali. A sopa é logo atrás, e essa não sai do fogo.",
    },
    { q: "narr", t: "O sol chegou à arquibancada e ficou por lá, embaixo do cobertor. Na pista o ar ainda pesa." },
  ],
  h15_serra_r1: [
    { cena: "autodromo", cenario: "serra", palco: [] },
    { q: "narr", t: "Dário Neblina, num {car:fernao_sedan} cinza com um farol só, o de neblina." },
    { q: "narr", t: "Mora a duas ruas da pista e cumprimenta cada ondulação pelo nome." },
  ],
  h15_serra_r2: [
    { cena: "autodromo", cenario: "serra", palco: [] },
    { q: "narr", t: "Semifinal. Lia Geada, {car:imperial_rural} branca, seis cilindros de corrida." },
    { q: "narr", t: "Ela usa luvas de tricô, e a turbina de 98 vai de touca, da mesma lã." },
  ],
  h15_serra_r3: [
    { cena: "autodromo", cenario: "serra", palco: ["nara"] },
    {
      q: "nara",
      t: 'Subi pra final de chinelo, {apelido}! No aplicativo tava escrito "serra", não tava escrito "geladeira"!',
    },
    {
      q: "nara",
      t: "Ganha de mim que eu te espero em Porto Maresia! Lá eu tenho pousada, tenho mar e sinto os dois pés!",
    },
  ],
  h15_serra_vitoria: [
    { cena: "autodromo", cenario: "serra", palco: ["nara", "tuca"] },
    {
      q: "nara",
      t: "Quero a volta lá embaixo, nos 402 da beira do mar! E leva essa gente toda, que no inverno não aparece ninguém!",
    },
    {
      q: "tuca",
      t: "O troféu é de pinho, então cuida dele. O do ano passado a gente queimou em julho, e nem esquentou direito.",
    },
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "narr", t: "Na descida, a Bicotrom liga e pede para pôr o nome no carro. A Bia pede os bicos primeiro." },
    {
      q: "bene",
      t: "Daqui pro mar são dois almoços, duas jantas e um milho, {patrão|patroa}, e o milho já é com o pé na areia.",
    },
  ],
  h15_serra_derrota: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    {
      q: "tuca",
      t: "Ele patinou porque tu não esquentou o pneu direito. Passa na Secretaria e volta, que o fogão não apaga.",
    },
  ],

  h15_pai_inicio: [
    { cena: "dyno", palco: ["tuca"] },
    {
      q: "tuca",
      t: "É o {car:fusca} do pai. Um primo mexeu, e agora ele afoga, solta fumaça preta e não sobe de giro.",
    },
    {
      q: "tuca",
      t: "Deve ser gicleur e ponto. Nesse carro ninguém encosta, nem eu, e foi o pai que mandou te chamar.",
    },
    { q: "narr", t: "Seu Arlindo, 81 anos, senta de frente para o carro. O Tuca segura o casaco dele." },
  ],
  h15_pai_fim: [
    { cena: "dyno", palco: ["tuca"] },
    { q: "tuca", t: "Ele deu a volta na praça, desligou, ficou um tempo ali sentado e falou que tá igual a 78." },
    { q: "tuca", t: "O pai não elogia. Pediu pra dar outra volta, e dessa vez me chamou pro banco do lado." },
  ],
};
