import type { LinhaCena } from "../../../characters";
import { temFlag } from "../../guards";

export const CENAS_15: Record<string, LinhaCena[]> = {
  h15_modulo_inicio: [
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "narr", t: "Uma semana depois da final, chega uma carta lacrada de Serra Fria. O envelope está gelado." },
    { q: "narr", t: 'É do Tuca: "Tem desafio na serra. A 6 graus o motor rende mais, ou bate pino. Vem ver qual."' },
    { q: "bene", t: "Serra Fria? Dois cafés e um pastel, {patrão|patroa}. Já levei geladeira pra lá. Devolveram." },
    { q: "bia", t: "O ar de lá tem 5% a mais de ar. O motor adora, e bate pino mais fácil." },
    {
      q: "bia",
      t: "O Módulo 2 ou o 3 compensa o frio sozinho. Eu vou junto. Já pus meia em dois termômetros.",
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "O Módulo 2 ou o 3 compensa o frio sozinho. Eu só vim ler o datalog. A mala é coincidência.",
      se: () => !temFlag("bia_equipe"),
    },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "narr", t: "O telefone toca. É o Seu Zé, a oito metros, com o aparelho no ouvido direito." },
    { q: "seu_ze", t: "Compra no Computador um módulo bom e uma turbina de 88 milímetros pra cima." },
    { q: "seu_ze", t: "E leva a minha blusa de lã. Você chegou aqui sem nenhuma." },
  ],
  h15_modulo_fim: [
    { cena: "garagem", palco: ["bene"] },
    { q: "bene", t: "Carro amarrado, {patrão|patroa}. Na serra a corda encolhe. Deixei um dedo pra ela." },
    { q: "narr", t: "Seis horas até Serra Fria. A última é só neblina, e o Bené dirige pedindo licença." },
  ],

  h15_frio_inicio: [
    { cena: "dyno", palco: ["tuca", "bia"] },
    { q: "tuca", t: "Seis graus. Tá fresco, entra. Em Pedra Alta vocês me ganharam, mas me deram arroz." },
    { q: "tuca", t: "O Vorara emprestou o rolo portátil. Na caixa veio café. O açúcar veio com recibo." },
    { q: "bia", t: "Quero 1.000 cv sem bater pino e sem mistura pobre. Decora, que a caneta congelou." },
  ],
  h15_frio_fim: [
    { cena: "dyno", palco: ["tuca", "bia"] },
    { q: "tuca", t: "{cv} cavalos. Caiu o gelo do telhado, e o pai saiu pra ver se era trovão." },
    { q: "bia", t: "O módulo sentiu o clima e pôs combustível antes de mim. Fiquei sem serviço." },
    { q: "tuca", t: "Amanhã tem pista: melhor de três, contra o meu {car:fusca}. Hoje tem fogão a lenha." },
  ],

  h15_tuca_antes: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "narr", t: "Nove da manhã, 6 graus. Alguém pôs um cachecol no pinheirinho da largada." },
    { q: "tuca", t: "São 800 quilos e uma turbina de 88. Ele larga olhando pro céu." },
    { q: "tuca", t: "Melhor de três. A primeira esquenta o pneu. A segunda, a gente." },
  ],
  h15_tuca_vitoria: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "tuca", t: "Perdi em casa, {apelido}. Leva o cachecol do pinheirinho. A tia já começou outro." },
    { q: "tuca", t: "Sábado é o desafio da serra, três baterias. Avisei lá em casa que vocês ficam." },
  ],
  h15_tuca_derrota: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca", "bia"] },
    { q: "tuca", t: "Com pneu gelado? Capaz. A força chegou e ele ainda tava dormindo." },
    { q: "bia", t: "No módulo, tira pressão da primeira e da segunda. Da terceira em diante ele aguenta." },
  ],

  h15_serra_inicio: [
    { cena: "autodromo", cenario: "serra", palco: ["marina"] },
    { q: "marina", t: "Exclusivo do desafio da serra! {apelido}, uma palavra pra quem acordou cedo?" },
    { q: "voce", t: "Tem sopa?" },
    { q: "marina", t: 'Manchete: "Piloto mal chega à serra e já cobra respostas".' },
    { cena: "autodromo", cenario: "serra", palco: ["bene"] },
    { q: "bene", t: "Pneu aqui acorda tarde, {patrão|patroa}. Faz burnout de um pão de queijo inteiro, mastigando." },
  ],
  h15_serra_antes: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "tuca", t: "Três baterias. Perdeu uma, acabou. E tem sopa, sim, ali atrás." },
    { q: "narr", t: "O sol já chegou à arquibancada e parou por lá. Na pista, o ar pesa." },
  ],
  h15_serra_r1: [
    { cena: "autodromo", cenario: "serra", palco: [] },
    { q: "narr", t: "Dário Neblina, {car:fernao_sedan} cinza. De farol ele só tem um, o de neblina." },
    { q: "narr", t: "Mora a duas ruas da pista e cumprimenta cada ondulação pelo nome." },
  ],
  h15_serra_r2: [
    { cena: "autodromo", cenario: "serra", palco: [] },
    { q: "narr", t: "Semifinal. Lia Geada, {car:imperial_rural} branca, seis cilindros de corrida." },
    { q: "narr", t: "Ela usa luvas de tricô. A turbina de 98 está de touca, da mesma lã." },
  ],
  h15_serra_r3: [
    { cena: "autodromo", cenario: "serra", palco: ["nara"] },
    { q: "nara", t: "Subi pra essa final de chinelo, {apelido}! Ninguém me avisa de nada!" },
    { q: "nara", t: "Ganha de mim e eu te espero em Porto Maresia. Lá eu sinto o pé." },
  ],
  h15_serra_vitoria: [
    { cena: "autodromo", cenario: "serra", palco: ["nara", "tuca"] },
    { q: "nara", t: "Quero a volta lá embaixo: 402 metros, na beira do mar. Com areia no pé eu sou outra!" },
    { q: "tuca", t: "O troféu é de pinho. O do ano passado a gente queimou em julho." },
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "narr", t: "Na descida, ligaram da Bicotrom: querem o nome no carro. A Bia pediu os bicos primeiro." },
    { q: "bene", t: "Pro mar são dois almoços, duas jantas e um milho, {patrão|patroa}. O milho já é na areia." },
  ],
  h15_serra_derrota: [
    { cena: "autodromo", cenario: "serra", palco: ["tuca"] },
    { q: "tuca", t: "Esquenta mais o pneu, passa na Secretaria e volta. O fogão não apaga." },
  ],

  h15_pai_inicio: [
    { cena: "dyno", palco: ["tuca"] },
    { q: "tuca", t: "O {car:fusca} do pai. Um primo mexeu: afoga, solta fumaça preta e não sobe de giro." },
    { q: "tuca", t: "Deve ser gicleur e ponto. Nesse carro ninguém encosta. Ele mandou te chamar." },
    { q: "narr", t: "Seu Arlindo, 81 anos, senta de frente para o carro. O Tuca segura o casaco dele." },
  ],
  h15_pai_fim: [
    { cena: "dyno", palco: ["tuca"] },
    { q: "tuca", t: "Ele deu a volta na praça, desligou e falou: tá igual a 78." },
    { q: "tuca", t: "O pai não elogia. Pediu pra dar outra volta. Comigo do lado." },
  ],
};
