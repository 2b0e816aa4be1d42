/*
 * Follows the town as it pays for the missing stretch of track, from the first coin in Seu Zé's
 * bucket to the last metre measured by the commissioner. Scenes around the races and the tuning
 * job each add a share, and the garage's own payment closes the account. Seu Osório's refusal to
 * give runs beneath them and is settled in the last scene, which also brings the Super Final back
 * to Pedra Alta. No row has a condition, so each scene reads the same on every playthrough, and
 * the text can't assume a choice the player might not have made.
 */
import type { LinhaCena } from "../../../characters";

/**
 * The last scene's sum is 160,000 metres needed less 159,000 paid for, which leaves the single
 * metre Seu Osório buys. Change either figure and his part stops making sense, as does the line in
 * act 30 about his metre. His steps must stay in order too: he puts nothing in the bucket, then
 * waits outside with the hen, then pays, which is why a hen is among the leftovers. Amounts such
 * as thirty and a hundred and fifty thousand are spelled out as words, so a changed price needs a
 * changed line. In {car:fernao_sedan} the part after the colon is a model id, the same one
 * rivals.ts uses.
 */
export const CENAS_29: Record<string, LinhaCena[]> = {
  h29_inicio: [
    { cena: "garagem", palco: ["nelson"] },
    {
      q: "narr",
      t: "O pasto é do Seu Lauro, o do {car:lince}. Ele dá o pasto e entrega o papel ao Nico sem olhar para ele.",
    },
    {
      q: "nelson",
      t: "Fui medir sozinho, de noite, {apelido}. Falta chão mesmo.",
    },
    { cena: "posto", palco: ["marina", "juninho"] },
    { q: "juninho", t: "Boa noite, Pedra Alta! Hoje cada moeda vira pista!" },
    { q: "marina", t: "O Seu Osório tá contando pra todo mundo que era de graça. E se não vier ninguém?" },
    { cena: "posto", palco: ["pacoca", "rafa"] },
    { q: "pacoca", t: "Eu vim! Rafa, quanto é o pão de queijo?" },
    { q: "rafa", t: "Hoje cada um põe o que quiser, mano. Só não sei onde." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Leva o meu balde. Mas traz de volta, que eu vou passar a noite em pé." },
  ],
  h29_elim_antes: [
    { cena: "posto", palco: ["juninho", "marina"] },
    {
      q: "narr",
      t: "O balde do Seu Zé passa de mão em mão. O Seu Osório não põe nada.",
    },
    { q: "juninho", t: "Na bomba um, a garagem! Na bomba dois, quem tiver coragem!" },
  ],
  h29_elim_vitoria: [
    { cena: "posto", palco: ["juninho", "marina"] },
    { q: "narr", t: "Um cachorro atravessa a avenida com um pão de queijo na boca, e você freia a tempo." },
    { q: "juninho", t: "{apelido} ganhou pra garagem! Pode trazer o balde!" },
    {
      q: "marina",
      t: "O balde encheu, gente! Amanhã de manhã eu conto quanto deu!",
    },
    { cena: "posto", palco: ["valdir"] },
    { q: "valdir", t: "Pus dinheiro no balde, como todo mundo. Agora eu não sei dizer qual parte da pista é minha." },
  ],
  h29_elim_derrota: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Perdeu, {apelido}, mas a sua inscrição já virou brita!" },
    {
      q: "seu_ze",
      t: "O pneu girou mais que o balde. Segura o pé até o carro agarrar.",
    },
  ],

  h29_mutirao_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "tedim", t: "Vocês pagaram o meu rolo! Acerta três carros, e vai tudo pra brita!" },
  ],
  h29_mutirao_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    {
      q: "tedim",
      t: "Deixaram tanto troco no rolo que veio até botão de camisa!",
    },
    { q: "nico", t: "O Seu Osório tá parado na calçada, com uma galinha embaixo do braço. Por que ele não entra?" },
  ],

  h29_pacoca_inicio: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "narr", t: "O {car:fernao_sedan} do Paçoca chega com um baú de entrega amarrado no teto." },
    {
      q: "pacoca",
      t: "{apelido}, a pizzaria deu trinta mil pras cadeiras da arquibancada, e quer que você leve até a praça!",
    },
    { q: "pacoca", t: "Mas quem entrega pra eles sou eu, faz dez anos. Melhor de três, e quem ganhar leva!" },
  ],
  h29_pacoca_antes: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "pacoca", t: "Eu nunca levei uma entrega tão cara." },
    { q: "voce", t: "O Bené amarrou?" },
  ],
  h29_pacoca_vitoria: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "pacoca", t: "Lá se vai a maior entrega da minha vida! Leva você! Eu vou atrás, buzinando!" },
  ],
  h29_pacoca_derrota: [
    { cena: "rua", palco: ["pacoca"] },
    {
      q: "pacoca",
      t: "Fui entregar, e tava todo mundo dormindo. Larga leve, que nem quem leva sopa, e amanhã a gente repete!",
    },
  ],

  h29_juninho_inicio: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Eu narrei a corrida de todo mundo! Hoje eu corro, e narro tudo de dentro do carro!",
    },
  ],
  h29_juninho_antes: [
    { cena: "rua", palco: ["juninho"] },
    {
      q: "juninho",
      t: "De um lado, {apelido}! Do outro, o Juninho! O locutor torce pro Juninho!",
    },
  ],
  h29_juninho_vitoria: [
    { cena: "rua", palco: ["juninho"] },
    { q: "juninho", t: "E ele perde! O Juninho perde! Que tristeza pro... Ah, sou eu!" },
  ],
  h29_juninho_derrota: [
    { cena: "rua", palco: ["juninho"] },
    { q: "juninho", t: "E o Juninho ganha! O locutor ficou sem voz! Pisa na terceira buzina, nem antes, nem depois!" },
  ],

  h29_obra_inicio: [
    { cena: "autodromo", palco: ["nelson", "ivone", "valdir"] },
    { q: "narr", t: "Na cerca, o Doutor Valdir apita, e as onze vacas saem de cima da pista nova." },
    { q: "nelson", t: "Doutor, como é que elas obedecem ao senhor?" },
    { q: "valdir", t: "Ninguém nunca perguntou, mas eu sou doutor de vaca." },
    { q: "nelson", t: "O povo já pagou quase tudo, {apelido}. Agora é a parte da garagem." },
    {
      q: "ivone",
      t: "Eu também queria pôr dinheiro no balde, mas não posso, porque quem mede a pista sou eu.",
    },
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "São cento e cinquenta mil. Pede recibo, que esse eu quero pendurar na parede.",
    },
  ],
  h29_obra_fim: [
    { cena: "autodromo", palco: ["nelson", "ivone"] },
    { q: "ivone", t: "159,000 metros. A final pede 160,000." },
    { q: "narr", t: 'O Seu Osório entra na pista com a galinha embaixo do braço. "Qual é o que falta?"' },
    { q: "ivone", t: "O último, encostado na cerca. Nenhum carro deve chegar até ele." },
    { q: "narr", t: '"E esse, se eu pagar, ninguém leva embora?"' },
    { q: "ivone", t: "Ninguém. Eu ponho no nome do senhor." },
    { q: "nelson", t: "A Super Final é em Pedra Alta! Posso lhe dar um abraço, comissária?" },
    { q: "ivone", t: "Pode, Seu Nelson. Desta vez não precisa soltar." },
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    { q: "tio_beto", t: "Tá tudo pago, {apelido}. Sobraram quarenta reais e uma galinha." },
    { q: "seu_ze", t: "Põe na lata de café." },
    {
      q: "narr",
      t: 'Na calçada, o Seu Osório telefona para os filhos: "A final é aqui. Guardei as cadeiras de vocês."',
    },
  ],
};
