import type { LinhaCena } from "../../../characters";

export const CENAS_29: Record<string, LinhaCena[]> = {
  h29_inicio: [
    { cena: "garagem", palco: ["tio_beto", "nelson"] },
    { q: "narr", t: "A prefeitura viu os cem mil e abriu a gaveta da obra, onde havia um alvará e um grampeador." },
    { q: "nelson", t: "Leitura do alvará: a obra pode começar, e a brita e o trator são por nossa conta." },
    { q: "tio_beto", t: "Então é vaquinha, {apelido}: a cidade entra com o bolo, e a gente, com o carro." },
    { cena: "posto", palco: ["marina", "juninho"] },
    {
      q: "juninho",
      t: "Boa noite, e quem não me conhece é porque chegou agora, hoje cada inscrição vira brita pra pista!",
    },
    { q: "marina", t: "Na praça só um senhor me respondeu. E se hoje não vier ninguém?" },
    { cena: "posto", palco: ["pacoca", "rafa"] },
    { q: "pacoca", t: "Eita, eu vim. Rafa, quanto é o pão de queijo?" },
    { q: "rafa", t: "Hoje não tem preço, mano, cada um põe o que achar, e eu só não pensei onde." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Leva o meu balde, que hoje eu fico em pé." },
  ],
  h29_elim_antes: [
    { cena: "posto", palco: ["juninho", "marina"] },
    { q: "narr", t: "O balde do Seu Zé dá a volta no posto. Na segunda volta, já são dois carregando." },
    { q: "narr", t: "O senhor da praça também veio, mas fica onde a luz acaba e não põe nada." },
    { q: "juninho", t: "Na bomba um, a garagem! Na bomba dois, quem tiver coragem!" },
    { q: "marina", t: "Gente, a câmera dois tá no balde. Ele já tem mais seguidor que eu." },
  ],
  h29_elim_vitoria: [
    { cena: "posto", palco: ["juninho", "marina"] },
    { q: "narr", t: "Na última largada, uma moeda que errou o balde corre pelo assoalho até bater lá atrás." },
    { q: "juninho", t: "{apelido} ganhou, e quem tá contando é o Juninho, que perdeu a voz às dez e não parou!" },
    {
      q: "marina",
      t: 'Manchete: "Vaquinha pesa 41 quilos". Ninguém contou, gente, puseram o balde na balança do açougue!',
    },
    { cena: "posto", palco: ["valdir"] },
    { q: "valdir", t: "Pus dinheiro no balde e, pela primeira vez na vida, ninguém me deu recibo." },
    { q: "valdir", t: "Fiquei mais um pouco, para ver se doía, e me serviram bolo." },
  ],
  h29_elim_derrota: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Perdeu, mas a inscrição virou três metros de brita, e eu, que já perdi tanto, nunca rendi um balde!",
    },
    {
      q: "seu_ze",
      t: "Come um pão de queijo, volta e dosa o pé, {menino|menina}, que aqui não tem cola.",
    },
  ],

  h29_mutirao_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "tedim", t: "São três carros de cliente hoje, {fofo|fofa}, e o lucro dos três vira brita!" },
    { q: "nico", t: "O lucro todo? E o senhor vai viver de quê?" },
    { q: "tedim", t: "De café, menino!" },
    { q: "tedim", t: "Ninguém me deixou fechar quando o rolo quebrou, e ninguém vai fechar esta pista!" },
  ],
  h29_mutirao_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    {
      q: "tedim",
      t: "Deixaram tanto troco no rolo que veio até botão de camisa!",
    },
    { q: "nico", t: "O senhor da praça veio por último e pagou com uma galinha." },
    { q: "tedim", t: "Aquele que acha que daqui tudo vai embora? E o que ele falou, menino?" },
    { q: "nico", t: "Só perguntou que dia é a final." },
  ],

  h29_pacoca_inicio: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "narr", t: "No teto do {car:fernao_sedan} do Paçoca, um baú de entrega que não cheira a nada." },
    { q: "pacoca", t: "Eita, {apelido}, a pizzaria pôs trinta mil aí dentro, pra obra!" },
    { q: "pacoca", t: "Em dez anos eu não atrasei uma, e o dono nem lembrou da minha cara, pediu pra ser você!" },
    { q: "pacoca", t: "Eita, assim não dá! Melhor de três, e quem ganhar leva até a praça!" },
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
    { q: "pacoca", t: "Me dá cinco estrelas, {apelido}, rapidinho, que a calabresa do 32 tá esfriando no banco!" },
  ],
  h29_pacoca_derrota: [
    { cena: "rua", palco: ["pacoca"] },
    { q: "pacoca", t: "Eita, fui entregar e não tinha ninguém acordado, então amanhã a gente repete!" },
    { q: "pacoca", t: "Larga mais leve. Na rua, a única coisa que cola é o queijo." },
  ],

  h29_juninho_inicio: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Todo mundo correu menos o Juninho, {apelido}, e o pé do Juninho não aguenta mais torcer parado!",
    },
    { q: "juninho", t: "Corre comigo rolando, vale na terceira buzina, e eu narro tudo de dentro do carro!" },
  ],
  h29_juninho_antes: [
    { cena: "rua", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Tá {v_juninho} a {d_juninho}, e o locutor torce pro Juninho, porque o locutor é o Juninho!",
    },
  ],
  h29_juninho_vitoria: [
    { cena: "rua", palco: ["juninho"] },
    { q: "juninho", t: "E ele perde! O Juninho perde! Que tristeza pro... Ah, sou eu!" },
    { q: "juninho", t: "A gravação eu não mostro pra ninguém, {apelido}, porque eu grito o seu nome até o poste!" },
  ],
  h29_juninho_derrota: [
    { cena: "rua", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Ganhei, e logo na hora do Juninho ganhar o locutor ficou mudo! Pisa na terceira buzina, que eu narro outra!",
    },
  ],

  h29_obra_inicio: [
    { cena: "autodromo", palco: ["nelson", "ivone"] },
    { q: "nelson", t: "Balanço da obra: o balde pagou a brita, e faltam R$ 150.000 de trator e asfalto." },
    {
      q: "narr",
      t: "O Nico pediu o pasto duas vezes ao Seu Lauro, o do {car:lince}, que emprestou sem olhar para ele.",
    },
    { q: "ivone", t: "São 160,000 metros a medir, e desta vez eu torço para acertar." },
    { cena: "garagem", palco: ["tio_beto"] },
    { q: "tio_beto", t: "Uma conta desse tamanho eu já paguei, {apelido}, numa segunda-feira." },
    { q: "voce", t: "Que conta?" },
    { q: "tio_beto", t: "Me cobra quando a obra acabar." },
  ],
  h29_obra_fim: [
    { cena: "autodromo", palco: ["nelson", "ivone"] },
    {
      q: "narr",
      t: "O trator para sem diesel a dez metros do fim, até o Doutor Valdir trazer um galão do posto, a pé.",
    },
    { q: "nelson", t: "A Super Final é em Pedra Alta. Artigo 4: abraça-se quem estiver mais perto." },
    { q: "ivone", t: "9,240 segundos, Seu Nelson. Não precisa soltar." },
    { q: "narr", t: "Na praça, dois homens sobem a faixa. Na cerca nova, o Doutor Valdir olha o casco de uma vaca." },
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    { q: "tio_beto", t: "Pagou tudo, e sobrou isto na lata de café: quarenta reais e um botão." },
    { q: "seu_ze", t: "O botão é meu." },
    { q: "voce", t: "A obra acabou, tio." },
    { q: "narr", t: "Ele olha pelo portão. Lá na avenida, alguém varre." },
  ],
};
