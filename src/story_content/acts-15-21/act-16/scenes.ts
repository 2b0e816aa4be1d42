/*
 * Holds the dialogue of act 16 as a map from scene id to an ordered list of stage and speech
 * entries. The main thread runs from the arrival at the coast through the 402 metre runs and the
 * duel with Nara to the port tournament, with separate short scenes for a repair job and a
 * national race series. No entry carries a se condition, so the text does not depend on story
 * flags and no guard is imported. Because of that, a line here must suit each player who reaches
 * it, whatever they chose before.
 */
import type { LinhaCena } from "../../../characters";

/**
 * The vitoria and derrota scenes of a race are alternative outcomes, so neither can lean on
 * something said in the other; the derrota texts carry the tuning hint, such as a shorter final
 * ratio when the last gear does not fill. The r1 to r3 scenes introduce one rival each. The
 * notebook lost in h16_porto_inicio explains why Bia speaks to Bené in h16_porto_r3 and takes the
 * bus in h16_porto_vitoria, and acts 17 and 19 refer back to it. In h16_402_fim, {et} answers the
 * 8,60 promised in h16_402_inicio. Speakers voce and narr need no place in palco.
 */
export const CENAS_16: Record<string, LinhaCena[]> = {
  h16_freio_inicio: [
    { cena: "rua", cenario: "capital", palco: ["bene"] },
    { q: "bene", t: "Olha essa descida. Foi aqui que o piano me ultrapassou, e ele nem vinha pra cá." },
    { cena: "rua", cenario: "capital", palco: ["nara"] },
    { q: "nara", t: "Entra, {apelido}! Em Porto Maresia piloto não paga diária." },
    { q: "narr", t: "No prego da entrada, doze chaves. Vocês dormem nos fundos, na casa da Nara." },
    { q: "nara", t: "Hóspede mesmo, só sábado, pra te ver correr." },
    { q: "nara", t: "São 402 metros, e acima de 240 por hora a vistoria pede gaiola B e paraquedas duplo." },
  ],
  h16_freio_fim: [
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "bene", t: "Dobrei os paraquedas. Treinei nos lençóis da Nara, e só parei no de elástico." },
    { q: "narr", t: '23h14. O rádio também pega aqui: "Lambda, na escuta?" A Bia tira a pilha.' },
  ],

  h16_402_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Prometi 8,60 pra senhora do telefone, e ela já reservou! Agora faz, {apelido}, pelo amor de Deus!",
    },
    { q: "nara", t: "Tira um pouco de combustível! Neste ar úmido sobra. Já vai, senhora!" },
  ],
  h16_402_fim: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bia"] },
    { q: "bia", t: "Fiz a conta da umidade. Deu o que a Nara falou com o telefone no ombro." },
    { q: "nara", t: "{et}! Já vendi quatro quartos. Se a gente correr, eu vendo o resto!" },
  ],
  h16_nara_antes: [
    { cena: "autodromo", cenario: "porto", periodo: "anoitecer", palco: ["nara"] },
    { q: "narr", t: "Fim de tarde. Na sua frente, uma gaivota voa contra o vento e não sai do lugar." },
    {
      q: "nara",
      t: "Quem perder limpa o peixe. Fica do lado do mar, {apelido}! A vista é melhor.",
    },
  ],
  h16_nara_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "narr", t: "Depois dos 201 metros o vento segura o carro. O motor grita igual, e a reta não acaba." },
    { q: "voce", t: "Do lado do mar venta mais." },
    { q: "nara", t: "Venta, é? Moro aqui desde que nasci e nunca reparei." },
    { cena: "autodromo", cenario: "porto", periodo: "noite", palco: ["marina", "nara", "bene"] },
    { q: "narr", t: "De noite, o Caíque, que pesca aqui em frente, traz o jantar." },
    { q: "marina", t: "Gente, {o piloto|a piloto} vai falar, depois de vinte minutos olhando pro peixe!" },
    { q: "voce", t: "Bife." },
    { q: "marina", t: 'Publicado, gente: "{Campeão|Campeã} recusa o peixe do Caíque".' },
    { q: "bene", t: "Ligou a Bicotrom, a dos bicos. Patrocina o carro se você continuar falando pouco." },
    {
      q: "nara",
      t: "Sábado é o desafio do porto, {apelido}. Me faltam oito travesseiros.",
    },
  ],
  h16_nara_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "O vento te segura no fim, {apelido}! Se a última marcha não encher, encurta a relação!",
    },
  ],

  h16_porto_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["bia"] },
    { q: "narr", t: "Sexta-feira. Na ponta do píer, a Bia mede o vento para amanhã." },
    { q: "bia", t: "Segura o caderno pra mim, {apelido}? Tá tudo aí, cada pista desde a primeira." },
    { q: "narr", t: "Uma hóspede pede uma foto. Você larga o caderno roxo no chão, e o vento joga ele no mar." },
    { q: "narr", t: "A Bia fica na ponta do píer até o roxo sumir na água." },
    { q: "voce", t: "E o pneu de amanhã?" },
    { q: "bia", t: "O Brás pergunta de mim toda noite, {apelido}." },
  ],
  h16_porto_antes: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Essa arquibancada inteira dormiu em lençol meu." },
  ],
  h16_porto_r1: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    { q: "narr", t: "Iara do Cais, dona do estaleiro, corre de {car:imperial_cupe} vinho e não fala com ninguém." },
    { q: "narr", t: "Ela limpa o sal do seu vidro com um pano, vê se ficou bom e volta para o carro dela." },
  ],
  h16_porto_r2: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    {
      q: "narr",
      t: 'Semifinal: Caíque Maré, de {car:chevette} e bota molhada. "Hoje tem bife", ele diz, e fecha o vidro.',
    },
  ],
  h16_porto_r3: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Agora sou eu, na minha pista e com o meu vento! Pode ficar do lado do mar." },
    { q: "voce", t: "Hoje eu fico do lado de cá." },
    { q: "nara", t: "Quando acabar, essa gente vai embora, {apelido}. Não dá pra correr devagar?" },
    { q: "narr", t: "A Bia calibra os seus pneus de memória e fala a pressão para o Bené, não para você." },
  ],
  h16_porto_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "narr", t: "O paraquedas abre, o motor baixa, e você ouve o mar." },
    { q: "nara", t: "Serra e mar num mês só. Na Capital eu ganho de você, que lá não tem vento pra segurar a perua." },
    { cena: "autodromo", cenario: "porto", periodo: "noite", palco: ["nara"] },
    { q: "nara", t: "A conta da pousada deu novecentos reais." },
    { q: "voce", t: "Piloto não paga diária." },
    { q: "nara", t: "Piloto não! {Campeão|Campeã} paga!" },
    { q: "narr", t: "De noite as malas descem a escada. As doze chaves estão de volta no prego." },
    { q: "nara", t: "Deixei as camas feitas, {apelido}. Vai que alguém esqueceu alguma coisa." },
    { cena: "garagem", palco: ["bene"] },
    {
      q: "bene",
      t: "No caminho tem um restaurante onde eu esqueci uma escada, {patrão|patroa}. Dá pra almoçar lá, nós dois.",
    },
    { q: "voce", t: "E a Bia?" },
    { q: "bene", t: "Foi de ônibus. Comprou um caderno novo na rodoviária e foi." },
  ],
  h16_porto_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bene"] },
    { q: "nara", t: "A maré baixou, {apelido}, mas ela volta!" },
    { q: "bene", t: "A Bia mandou pôr mais pressão na segunda marcha. Falou pra mim, que nem sei o que é isso." },
  ],

  h16_maresia_inicio: [
    { cena: "dyno", palco: ["giovani", "nara"] },
    {
      q: "nara",
      t: "Alô, Giovani? Ontem a bomba andou. Hoje a perua do Seu Dito apaga em giro alto!",
    },
  ],
  h16_maresia_fim: [
    { cena: "dyno", palco: ["nara"] },
    {
      q: "nara",
      t: "A maresia tinha comido os fios da bomba! O Seu Dito mandou um peixe pro Giovani: nadou ontem.",
    },
  ],

  h16_circuito_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Abriu a Força Livre Nacional, no Circuito. Vença três, e a federação anota a garagem para a final.",
    },
  ],
  h16_circuito_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Anotaram as três vitórias, a lápis e com K: Ronkel. Já liguei de novo." },
  ],
};
