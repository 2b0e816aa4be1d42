import type { LinhaCena } from "../../../characters";
import { temFlag, venceuPor } from "../../guards";

export const CENAS_4: Record<string, LinhaCena[]> = {
  copaturbo_inicio: [
    { cena: "autodromo", palco: ["bia", "seu_ze"] },
    { q: "bia", t: "Copa Turbo: três baterias, e na última sou eu do outro lado." },
    { q: "bia", t: "Posso acertar o seu carro até as seis e o meu depois?", se: () => temFlag("bia_equipe") },
    {
      q: "bia",
      t: "Posso pedir uma coisa? Traz o carro inteiro, porque de carro quebrado eu não quero ganhar.",
      se: () => !temFlag("bia_equipe"),
    },
    {
      q: "seu_ze",
      t: "Anota aí mil e quinhentos na caderneta, {menino|menina}, com letra pequena, que assim arde menos.",
    },
    { q: "voce", t: "Se a pista esfriar, você me avisa?" },
    { q: "bia", t: "Aviso. Mesmo correndo contra." },
  ],
  copaturbo_fim: [
    { cena: "autodromo", palco: ["valdir", "bia"] },
    { q: "narr", t: 'Antes da última, a Bia bateu no seu vidro: "Esfriou 4 graus, sai mais leve."' },
    { q: "valdir", t: "É um belo troféu, {apelido}. Posso perguntar quanto você quer por ele?" },
    { q: "voce", t: "Não." },
    { q: "valdir", t: "Este é o terceiro não que eu anoto neste mês." },
    {
      q: "valdir",
      t: "A moça avisou você do frio e, em seguida, correu contra você, e eu não encontro coluna onde lançar isso.",
    },
    { q: "bia", t: "No ano passado ninguém bateu no meu vidro." },
  ],

  festival_inicio: [
    { cena: "autodromo", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "Atenção para o Festival da Arrancada: entra quem fizer 7,80 nos 201 metros, aqui na Largada." },
    {
      q: "seu_ze",
      t: "Lê os 60 pés no papel, que são os primeiros 18 metros, porque motor não conserta largada ruim.",
    },
  ],
  festival_classificou: [
    { cena: "autodromo", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Pode soltar o volante, {menino|menina}, que já acabou faz um minuto." },
    { cena: "autodromo", palco: ["nelson", "valdir"] },
    { q: "nelson", t: "{et} segundos. Está {classificado|classificada}, {apelido}." },
    { q: "valdir", t: "Eu também passei, porque tive o cuidado de comprar um carro que já vinha com o tempo." },
  ],

  final_antes: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "narr", t: "Faz duas horas que a fila anda um carro e para. Você empurra o seu, de motor desligado." },
    {
      q: "narr",
      t: "A Bia confere o seu mapa pela quarta vez. O café dela já está em 31 graus.",
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "valdir",
      t: "Comprei o motor, o câmbio e a arquibancada da direita, e gostaria de saber quanto você pagou pela da esquerda.",
    },
    { q: "voce", t: "Trouxeram cadeira de casa." },
    { q: "valdir", t: "A minha mão está suando, e em nenhum momento o vendedor me falou sobre isso." },
    { q: "voce", t: "A minha também." },
    { q: "narr", t: "Os dois motores sobem de giro, e não se ouve mais ninguém." },
  ],
  final_vitoria: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "narr", t: "Depois da faixa vem um barulho enorme. Você procura no painel o que quebrou. É a arquibancada." },
    { q: "valdir", t: "Quanto custou... Não. Deixe." },
    { q: "valdir", t: "Tenho nota fiscal de cada peça deste carro, e em nenhuma delas consta que ele podia perder." },
    { cena: "autodromo", palco: ["seu_ze", "bia", "tedim"] },
    { q: "tedim", t: "{Campeão|Campeã}! Hoje eu deixo chorar até em cima do rolo, uai!" },
    {
      q: "seu_ze",
      t: "Na luz você já tinha ido, {menino|menina}. O resto foi só não estragar.",
      se: () => venceuPor("largada"),
    },
    { q: "seu_ze", t: "Ele largou antes, {menino|menina}, e você foi buscar.", se: () => venceuPor("pista") },
    {
      q: "seu_ze",
      t: "Você saiu na frente e não devolveu. Essa eu escutei inteira.",
      se: () => venceuPor("inteira"),
    },
    {
      q: "seu_ze",
      t: "Ele saiu no vermelho. Comprou tudo e não comprou meio segundo de paciência.",
      se: () => venceuPor("vermelha"),
    },
    { q: "bia", t: "Seu Zé, o seu pulso bateu 131." },
    { q: "seu_ze", t: "Deu pro gasto." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto"] },
    { q: "narr", t: "A luz da garagem está acesa. No canto, uma vara de pesca sem uma gota de água." },
    { q: "tio_beto", t: "Eu disse uma semana. Não disse qual." },
    { q: "narr", t: "Ele apalpa o bolso, procurando a chave que está com você." },
    { q: "voce", t: "E o peixe?" },
    { q: "tio_beto", t: "Tava pequeno, {apelido}, e me olhou de um jeito que eu soltei." },
    {
      q: "tio_beto",
      t: "Acha um prego pra taça, {apelido}, e deixa um espaço do lado, porque agora vem o Brasileiro.",
    },
  ],
  final_derrota: [
    { cena: "autodromo", palco: ["valdir", "seu_ze"] },
    {
      q: "valdir",
      t: "Por garantia eu tinha comprado também o segundo lugar, e agora ele sobrou. Você gostaria de ficar com ele?",
    },
    { q: "seu_ze", t: "Treina a sua largada e volta, {menino|menina}, que largada ele não comprou." },
  ],
};
