import type { LinhaCena } from "../../../characters";

export const CENAS_16: Record<string, LinhaCena[]> = {
  h16_freio_inicio: [
    { cena: "rua", cenario: "capital", palco: ["bene"] },
    { q: "narr", t: "Dois dias de estrada. Atrás dos galpões, o mar do cartão-postal do seu tio. Este faz barulho." },
    { q: "bene", t: "Foi nessa descida que o piano me ultrapassou. Pela esquerda, direitinho." },
    { cena: "rua", cenario: "capital", palco: ["nara"] },
    { q: "nara", t: "Aqui a umidade rouba cavalo e a maresia come o resto. Tirando isso, é lindo!" },
    {
      q: "nara",
      t: "São 402 metros contra o vento. Passou de 240 por hora, a vistoria quer gaiola B e paraquedas duplo.",
    },
  ],
  h16_freio_fim: [
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "bia", t: "Gaiola B soldada, paraquedas duplo. Agora pode passar de 240. O segundo pano é pra eu dormir." },
    { q: "bene", t: "Quem dobrou os panos fui eu. Difícil mesmo é lençol de elástico." },
  ],

  h16_402_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Primeiro me mostra 8,60 nos 402! Mais devagar que isso, gaivota pousa no capô!" },
    { q: "nara", t: "Ar molhado já vem ocupado: entra menos no motor. Com o acerto do seco, sobra combustível." },
  ],
  h16_402_fim: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bia"] },
    { q: "nara", t: "{et}! Não pousou nenhuma! Me chama lá na Secretaria, antes que o vento vire." },
    { q: "bia", t: "Subi um pouco a lambda, por causa da umidade. E tirei uma concha do teclado." },
  ],
  h16_nara_antes: [
    { cena: "autodromo", cenario: "porto", periodo: "anoitecer", palco: ["nara"] },
    { q: "narr", t: "Fim de tarde. O mar acompanha a reta inteira. O vento vem na contramão." },
    { q: "nara", t: "Pus quatro links na traseira da perua. O mar come lata. Eu como retardatário!" },
  ],
  h16_nara_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Fica pro almoço. Tem peixe, conta pro seu tio." },
    { q: "nara", t: "Sábado é o desafio do porto, três baterias de 402. Dá tempo de fazer a digestão!" },
  ],
  h16_nara_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "O vento cansou ele no fim. Encurta a relação, põe pressão cheia depois dos 201 e vem de novo!" },
  ],

  h16_porto_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["marina"] },
    { q: "marina", t: "Exclusivo, do quiosque do porto: o que {o piloto|a piloto} vai pedir pro almoço?" },
    { q: "voce", t: "Bife." },
    { q: "marina", t: "Urgente: em terra de peixe, piloto pede bife. Fontes confirmam a farofa." },
  ],
  h16_porto_antes: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Três baterias de 402. É que nem onda: perdeu uma, espera a próxima série." },
    { q: "narr", t: "O painel da torre marca 92% de umidade. Os outros 8% são vento, e vêm de frente." },
  ],
  h16_porto_r1: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    { q: "narr", t: "Iara do Cais, dona do estaleiro. O {car:imperial_cupe} vinho leva tinta de navio." },
    { q: "narr", t: "Na terça a Marina pediu uma palavra a ela. Ainda está esperando." },
  ],
  h16_porto_r2: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    { q: "narr", t: "Semifinal: Caíque Maré, {car:chevette} verde, dezesseis válvulas." },
    { q: "narr", t: "De dia ele pesca. Veio direto do barco, e as botas pingam no acelerador." },
  ],
  h16_porto_r3: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "De novo eu, e agora a pista é minha! Trouxe até a prancha pra assistir!" },
  ],
  h16_porto_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Serra e mar num mês só! Toma um vidro de areia. A que tá no carro é brinde." },
    { q: "nara", t: "A gente se vê na Capital. Lá não tem maré. Como é que eles sabem a hora?" },
    { cena: "garagem", palco: ["bene"] },
    { q: "bene", t: "Na volta tem uma parada, {patrão|patroa}. Fica a um pastel daqui, e lá eles fazem pastel." },
  ],
  h16_porto_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "A maré baixou, {apelido}. Ela volta, e a inscrição também: na Secretaria." },
  ],

  h16_maresia_inicio: [
    { cena: "garagem", palco: ["giovani"] },
    { q: "narr", t: "O Giovani telefona. Atrás dele tem gaivota e um vendedor de picolé." },
    { q: "giovani", t: "Achei um lote de peça de praia, fiote! Tá marrom assim de bronzeado!" },
    { q: "voce", t: "Bronzeado não esfarela." },
    { cena: "dyno", palco: ["nara"] },
    { q: "nara", t: "A perua do Seu Dito apaga em cima, como se o tanque secasse. Aceita o serviço com o Vorara?" },
  ],
  h16_maresia_fim: [
    { cena: "dyno", palco: ["nara"] },
    { q: "nara", t: "Era a bomba! A maresia comeu por dentro e deixou a casca, que nem siri." },
  ],

  h16_circuito_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Abriu a Força Livre Nacional, no Circuito. Com três vitórias, a federação anota a garagem." },
    {
      q: "bia",
      t: "É o caminho da final, na Capital. São sete horas de estrada. Com o Bené e os pastéis, nove e meia.",
    },
  ],
  h16_circuito_fim: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Três de três. A federação anotou a lápis. Eu passei por cima com caneta." },
  ],
};
