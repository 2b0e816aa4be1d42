import type { LinhaCena } from "../../../characters";

export const CENAS_16: Record<string, LinhaCena[]> = {
  h16_freio_inicio: [
    { cena: "rua", cenario: "capital", palco: ["bene"] },
    { q: "narr", t: "Dois dias de estrada. Atrás dos galpões, o mar do cartão-postal do seu tio. Este faz barulho." },
    { q: "narr", t: 'No grupo da garagem, o Tio Beto escreve: "Traz um peixe. Deixa que eu digo que fui eu."' },
    {
      q: "bene",
      t: "Foi bem nessa descida que o piano me ultrapassou, pela esquerda e sem encostar em ninguém. Piano educado.",
    },
    { cena: "rua", cenario: "capital", palco: ["nara"] },
    {
      q: "nara",
      t: "A umidade daqui rouba cavalo e a maresia come o resto! Tirando isso é lindo, e essa pousada aí é minha!",
    },
    {
      q: "nara",
      t: "São doze quartos e doze chaves no prego! Se sábado a casa não encher uma noite, eu vendo e vira estacionamento!",
    },
    {
      q: "nara",
      t: "Então corre bonito! São 402 metros contra o vento, e acima de 240 por hora é gaiola B e paraquedas duplo!",
    },
  ],
  h16_freio_fim: [
    { cena: "garagem", palco: ["bene", "bia"] },
    {
      q: "bia",
      t: "Gaiola B soldada e paraquedas duplo: agora pode passar de 240. O segundo pano é pra eu conseguir dormir.",
    },
    {
      q: "bene",
      t: "Quem dobrou os panos fui eu, que tô treinado. A Nara tem vinte e quatro lençóis, e são todos de elástico.",
    },
  ],

  h16_402_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Primeiro me mostra 8,60 nos 402! Mais devagar que isso gaivota pousa no capô, e aí não vem hóspede nenhum!",
    },
    {
      q: "nara",
      t: "Ar molhado já chega ocupado e entra menos no motor! Com o acerto do seco vai sobrar combustível, tira um pouco!",
    },
  ],
  h16_402_fim: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bia"] },
    {
      q: "nara",
      t: "{et}! Não pousou nenhuma! Mandei o vídeo no grupo dos primos e saíram quatro chaves! Agora corre comigo!",
    },
    {
      q: "bia",
      t: "Subi um pouco a lambda, por causa da umidade. E tirei uma concha do teclado, que morava embaixo do 8.",
    },
  ],
  h16_nara_antes: [
    { cena: "autodromo", cenario: "porto", periodo: "anoitecer", palco: ["nara"] },
    { q: "narr", t: "Fim de tarde. O mar acompanha a reta inteira. O vento vem na contramão." },
    {
      q: "nara",
      t: "Pus quatro links na traseira da perua! Quem perder lava a louça dos hóspedes, e eu já aviso que teve moqueca!",
    },
  ],
  h16_nara_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "A louça é minha, que raiva! Fica pro almoço, {apelido}, que tem peixe! Conta pro seu tio!" },
    { q: "nara", t: "Sábado é o desafio do porto, três baterias de 402! E ainda tem chave demais naquele prego!" },
  ],
  h16_nara_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "O vento cansou ele no fim! Encurta a relação, põe pressão cheia depois dos 201 e volta, que a louça tá de molho!",
    },
  ],

  h16_porto_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["marina"] },
    { q: "marina", t: "Exclusivo, do quiosque do porto: o que {o piloto|a piloto} vai pedir pro almoço?" },
    { q: "voce", t: "Bife." },
    { q: "marina", t: "Urgente: em terra de peixe, piloto pede bife. Fontes confirmam a farofa." },
    { q: "narr", t: "À noite a pousada recebe sete reservas. Todas perguntam se tem bife." },
  ],
  h16_porto_antes: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Três baterias de 402, e é que nem onda: perdeu uma, espera a próxima! Olha a arquibancada, {apelido}, é tudo hóspede!",
    },
    { q: "narr", t: "92% de umidade e vento de frente. No prego da pousada sobra uma chave." },
  ],
  h16_porto_r1: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    { q: "narr", t: "Iara do Cais, dona do estaleiro, num {car:imperial_cupe} vinho pintado com tinta de navio." },
    { q: "narr", t: "Na terça a Marina pediu uma palavra a ela. Ainda está esperando." },
  ],
  h16_porto_r2: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    { q: "narr", t: "Semifinal: Caíque Maré, {car:chevette} verde, dezesseis válvulas." },
    { q: "narr", t: "De dia ele pesca. Veio direto do barco, de bota molhada, com um isopor no banco do lado." },
  ],
  h16_porto_r3: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Agora sou eu, na minha pista! Sobrou o quarto 12, de frente pro mar! Quem ganhar dorme lá, que eu nunca dormi!",
    },
  ],
  h16_porto_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Serra e mar num mês só! E doze chaves fora do prego, {apelido}, doze! Toma a última, que essa você ganhou!",
    },
    { q: "voce", t: "Dorme você." },
    { q: "nara", t: "..." },
    { q: "nara", t: "A gente se vê na Capital. Lá não tem maré, né? Como é que eles sabem a hora de acordar?" },
    { cena: "garagem", palco: ["bene"] },
    {
      q: "bene",
      t: "Na volta tem uma parada, {patrão|patroa}. Fica a um pastel daqui, que é justamente onde eles fazem o pastel.",
    },
    {
      q: "narr",
      t: 'No isopor do Caíque veio um peixe. O Tio Beto manda no grupo uma foto abraçado nele: "Lutou meia hora."',
    },
    { q: "narr", t: "Ninguém comenta a etiqueta da peixaria." },
  ],
  h16_porto_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "A maré baixou, {apelido}, mas ela volta, e a inscrição também! Corre na Secretaria, que eu seguro os hóspedes no café!",
    },
  ],

  h16_maresia_inicio: [
    { cena: "garagem", palco: ["giovani"] },
    { q: "narr", t: "O Giovani telefona. Atrás dele tem gaivota e um vendedor de picolé." },
    { q: "giovani", t: "Fiote, achei um lote de peça de praia que é uma joia! Isso aí não é ferrugem, é bronzeado!" },
    { q: "voce", t: "Bronzeado não esfarela." },
    { cena: "dyno", palco: ["nara"] },
    {
      q: "nara",
      t: "A perua do Seu Dito apaga em giro alto, como se o tanque secasse! Aceita o serviço com o Vorara, por favor?",
    },
  ],
  h16_maresia_fim: [
    { cena: "dyno", palco: ["nara"] },
    { q: "nara", t: "Era a bomba! A maresia comeu ela por dentro e deixou só a casca, que nem siri!" },
  ],

  h16_circuito_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "Abriu a Força Livre Nacional, no Circuito. Com três vitórias lá, a federação anota o nome da garagem.",
    },
    {
      q: "bia",
      t: "É o caminho pra final, na Capital. São sete horas de estrada, e com o Bené e os pastéis deu dois dias.",
    },
  ],
  h16_circuito_fim: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Três de três. A federação anotou a lápis, e eu passei por cima com caneta." },
  ],
};
