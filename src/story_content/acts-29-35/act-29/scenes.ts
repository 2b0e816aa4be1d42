import type { LinhaCena } from "../../../characters";

export const CENAS_29: Record<string, LinhaCena[]> = {
  h29_inicio: [
    { cena: "garagem", palco: ["tio_beto", "nelson"] },
    { q: "narr", t: "A prefeitura viu os cem mil e liberou a obra." },
    { q: "nelson", t: "Já podemos começar. A brita e o trator são por nossa conta." },
    { q: "tio_beto", t: "Então é vaquinha, {apelido}: a cidade entra com o bolo, e a gente, com o carro." },
    { cena: "posto", palco: ["marina", "juninho"] },
    {
      q: "juninho",
      t: "Boa noite, Pedra Alta! Hoje cada inscrição vira brita pra pista!",
    },
    { q: "marina", t: "Na praça só um senhor quis falar comigo. E se hoje não vier ninguém?" },
    { cena: "posto", palco: ["pacoca", "rafa"] },
    { q: "pacoca", t: "Eu vim! Rafa, quanto é o pão de queijo?" },
    { q: "rafa", t: "Hoje cada um põe o que quiser. Só não pensei onde." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Leva o meu balde. Hoje eu fico em pé." },
  ],
  h29_elim_antes: [
    { cena: "posto", palco: ["juninho", "marina"] },
    { q: "narr", t: "O balde do Seu Zé dá a volta no posto. Na segunda volta, já são dois carregando." },
    { q: "narr", t: "O senhor da praça também veio, mas fica onde a luz acaba e não põe nada." },
    { q: "juninho", t: "Na bomba um, a garagem! Na bomba dois, quem tiver coragem!" },
    { q: "marina", t: "Gente, a câmera dois tá no balde." },
  ],
  h29_elim_vitoria: [
    { cena: "posto", palco: ["juninho", "marina"] },
    { q: "juninho", t: "{apelido} ganhou! Pode trazer o balde!" },
    {
      q: "marina",
      t: "Ninguém conseguiu contar, gente. Puseram o balde na balança do açougue, e deu 41 quilos.",
    },
    { cena: "posto", palco: ["valdir"] },
    { q: "valdir", t: "Pus dinheiro no balde, e ninguém me deu recibo." },
    { q: "valdir", t: "Fiquei mais um pouco, para ver se doía. Me serviram bolo." },
  ],
  h29_elim_derrota: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Perdeu, {apelido}, mas a sua inscrição já virou três metros de brita!",
    },
    {
      q: "seu_ze",
      t: "Aqui não tem cola, {menino|menina}: dosa o pé e corre de novo.",
    },
  ],

  h29_mutirao_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "tedim", t: "São três carros de cliente hoje, {fofo|fofa}, e o lucro dos três vira brita!" },
    { q: "nico", t: "O lucro todo? E o senhor?" },
    { q: "tedim", t: "Quando o rolo quebrou, ninguém me deixou fechar, menino. Agora é a minha vez." },
  ],
  h29_mutirao_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    {
      q: "tedim",
      t: "Deixaram tanto troco no rolo que veio até botão de camisa!",
    },
    { q: "nico", t: "O senhor da praça veio por último e pagou com uma galinha. Ele perguntou que dia é a final." },
  ],

  h29_pacoca_inicio: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "narr", t: "O {car:fernao_sedan} do Paçoca chega com um baú de entrega amarrado no teto." },
    { q: "pacoca", t: "Eita, {apelido}, a pizzaria deu trinta mil pra obra, e o dono quer que você leve até a praça!" },
    { q: "pacoca", t: "Mas quem entrega pra eles sou eu, faz dez anos! Melhor de três, e quem ganhar leva!" },
  ],
  h29_pacoca_antes: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "pacoca", t: "Trinta mil no teto. É a primeira entrega que eu não posso provar." },
    { q: "voce", t: "O Bené amarrou?" },
  ],
  h29_pacoca_vitoria: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "narr", t: 'Na praça, você aponta para o Paçoca: "Foi ele que trouxe."' },
    { q: "pacoca", t: "Eita! Bateram palma pro entregador!" },
    { q: "pacoca", t: "Agora eu vou, {apelido}, que a pizza do 32 tá esfriando!" },
  ],
  h29_pacoca_derrota: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "pacoca", t: "Fui entregar, e não tinha ninguém acordado! Amanhã a gente repete!" },
    { q: "pacoca", t: "Larga mais leve, que na rua não tem cola." },
  ],

  h29_juninho_inicio: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Eu narrei a corrida de todo mundo, {apelido}! Hoje eu quero correr!",
    },
    { q: "juninho", t: "Largada rolando, na terceira buzina, e eu narro tudo de dentro do carro!" },
  ],
  h29_juninho_antes: [
    { cena: "rua", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Você tem {v_juninho}, o Juninho tem {d_juninho}, e hoje o locutor torce pro Juninho!",
    },
  ],
  h29_juninho_vitoria: [
    { cena: "rua", palco: ["juninho"] },
    { q: "juninho", t: "E ele perde! O Juninho perde! Que tristeza pro... Ah, sou eu!" },
    { q: "juninho", t: "Gravei tudo, {apelido}. No fim eu tô gritando o seu nome." },
  ],
  h29_juninho_derrota: [
    { cena: "rua", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Ganhei, e o locutor ficou mudo! Corre de novo, e pisa na terceira buzina!",
    },
  ],

  h29_obra_inicio: [
    { cena: "autodromo", palco: ["nelson", "ivone"] },
    { q: "nelson", t: "O balde pagou a brita. Faltam R$ 150.000 de trator e asfalto." },
    {
      q: "narr",
      t: "O Nico foi pedir o pasto ao Seu Lauro, o do {car:lince}. O Seu Lauro emprestou, sem olhar para ele.",
    },
    { q: "ivone", t: "São 160,000 metros a medir, e desta vez eu torço para acertar." },
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Uma conta desse tamanho eu já paguei, {apelido}, numa segunda-feira. Quando a obra acabar, eu conto.",
    },
  ],
  h29_obra_fim: [
    { cena: "autodromo", palco: ["nelson", "ivone"] },
    {
      q: "narr",
      t: "O trator sai da pista. Agora são 800 metros para frear.",
    },
    { q: "nelson", t: "A Super Final é em Pedra Alta. Artigo 4: abraça-se quem estiver mais perto." },
    { q: "ivone", t: "9,240 segundos, Seu Nelson. Não precisa soltar." },
    { q: "narr", t: "Na praça, dois homens sobem a faixa. Na cerca nova, o Doutor Valdir olha o casco de uma vaca." },
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    { q: "tio_beto", t: "Tá tudo pago, {apelido}. Sobraram quarenta reais e um botão." },
    { q: "seu_ze", t: "O botão é meu." },
    { q: "voce", t: "A obra acabou, tio." },
    { q: "narr", t: "Ele olha pelo portão. Lá na avenida, alguém varre." },
  ],
};
