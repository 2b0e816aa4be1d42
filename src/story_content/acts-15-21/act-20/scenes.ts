import type { LinhaCena } from "../../../characters";

export const CENAS_20: Record<string, LinhaCena[]> = {
  h20_bravio_inicio: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "Três da manhã. O Lázaro para de varrer no meio da avenida vazia e fica ouvindo." },
    { q: "lazaro", t: "Em 94 o meu {car:bravio} tinha um compressor que assobiava a avenida inteira." },
    { q: "lazaro", t: "Vendi ele pra pagar um hospital, e do assobio eu só fui sentir falta muito depois, varrendo." },
    { cena: "desmanche", palco: ["giovani"] },
    {
      q: "giovani",
      t: "{car:bravio} judiado aparece aqui toda semana, fiote. Se hoje não tiver, a Concessionária tem, mais caro.",
    },
  ],
  h20_bravio_fim: [
    { cena: "garagem", palco: ["lazaro"] },
    { q: "lazaro", t: "Ele ronca como o meu roncava, e ainda não assobia. Deixa ligado até eu acabar de varrer." },
  ],
  h20_blower_inicio: [
    { cena: "garagem", palco: ["lazaro", "seu_ze"] },
    { q: "lazaro", t: "Quem assobia é o compressor, e sem ele o {car:bravio} só ronca." },
    {
      q: "seu_ze",
      t: "O blower, em cima do coletor, empurra desde a lenta. O centrífugo, na frente, só em giro alto.",
    },
    {
      q: "seu_ze",
      t: "Escolhe um dos dois e me traz 900 cavalos limpos, que todo compressor come um pouco do que serve.",
    },
    { q: "lazaro", t: "Meu irmão ouvia o meu lá da esquina e já ia abrir o portão." },
  ],
  h20_blower_fim: [
    { cena: "dyno", palco: ["lazaro", "tedim"] },
    { q: "tedim", t: "{cv} cavalos, {fofo|fofa}, e que assobio! A vizinha correu pra tirar a chaleira do fogo!" },
    { q: "lazaro", t: "O assobio é o mesmo. Eu é que ouvia de mais perto." },
    { q: "lazaro", t: "Leva ele na avenida hoje à noite, do lado do meu." },
  ],

  h20_lazaro_antes: [
    { cena: "rua", palco: ["lazaro"] },
    {
      q: "lazaro",
      t: "Montei este {car:bravio} de memória, preto, com o compressor grande e pneu de rua, como em 94.",
    },
    { q: "lazaro", t: "Nós dois a 60, em segunda. Ninguém acelera antes da terceira buzina." },
  ],
  h20_lazaro_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "O assobio do Lázaro atravessa a porta, o banco do lado e o seu capacete." },
    {
      q: "lazaro",
      t: "Fazia trinta anos que não passavam dois assobios nesta avenida.",
    },
    { q: "lazaro", t: "Sábado a turma fecha a Industrial pra oito carros, e eu vou varrer ela antes." },
  ],
  h20_lazaro_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    {
      q: "lazaro",
      t: "Compressor empurra na hora, {apelido}, o pé é que chegou depois. Volta amanhã e espera a terceira.",
    },
  ],

  h20_volta_inicio: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "A turma do compressor mede o 0 a 100, mano. Vai dar uma volta, que o medidor conta." },
    {
      q: "rafa",
      t: "Abaixo de 3,20 o nome vai pro muro do posto, e o meu só não tá lá porque eu fiz 3,21 de chinelo.",
    },
  ],
  h20_volta_fim: [
    { cena: "posto", palco: ["rafa"] },
    { q: "rafa", t: "Olha o muro: seu nome, do lado do desenho do Fantasma." },
  ],

  h20_chave_inicio: [
    { cena: "rua", palco: ["marta", "farol", "pacoca"] },
    {
      q: "marta",
      t: "Seu tio adorava uma noite assim na Industrial, {querido|querida}, com oito carros, e agora diz que não lembra.",
    },
    { q: "farol", t: "O caminhão-pipa fecha a esquina, e ninguém filma. Na avenida inteira só vai ter tocha." },
    {
      q: "pacoca",
      t: "São três baterias, a pizza é minha, e o café do fim é do Zaqueu, o irmão do Lázaro!",
    },
    { q: "narr", t: "Um motor acelera. O Zaqueu vira de costas e deixa cair uma xícara da mão que não fecha." },
    { q: "voce", t: "Ele não gosta de corrida?" },
    { q: "pacoca", t: "Eita, ele vem em todas." },
    { q: "marta", t: "Isso você pergunta pro seu tio, {querido|querida}." },
  ],
  h20_chave_antes: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "Sábado, três da manhã. Cones e tochas fecham a avenida. O Nico confere os seus pneus com a mão." },
    { q: "lazaro", t: "São oito carros e três baterias. Depois da última, eu conto os oito outra vez." },
  ],
  h20_chave_vitoria: [
    { cena: "rua", palco: ["lazaro", "marta"] },
    { q: "narr", t: "A avenida não tem placa de chegada. Você sabe que acabou quando acabam as tochas." },
    { q: "lazaro", t: "Você ganhou da madrugada inteira, e eu contei os oito carros de volta." },
    { q: "narr", t: "O Zaqueu serve o seu café de costas para a avenida." },
    { q: "marta", t: "Em 94, quem fez isso foi embora sem café, {querido|querida}. Senta." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Depois da rua e da pista só falta a Capital, {apelido}, e, me diz, o Lázaro ainda põe muito açúcar no café?",
    },
    { q: "voce", t: "Vai lá e pergunta. São três ruas." },
    { q: "tio_beto", t: "É que o Zaqueu... Já é muito tarde pra isso, {apelido}." },
    { q: "voce", t: "Todo mundo naquela rua sabe. Menos eu." },
    { q: "tio_beto", t: "Eu não sei contar isso de pé." },
    { q: "voce", t: "Então senta." },
    { q: "narr", t: "Ele pega a vara e sai sem fechar o portão." },
  ],
  h20_chave_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Vem tomar café. Outra noite a gente fecha a avenida de novo." },
  ],
};
