import type { LinhaCena } from "../../../characters";

export const CENAS_25: Record<string, LinhaCena[]> = {
  h25_rolo_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: "O Vorara não grita quando você entra. No chão da Pistarra, um parafuso do rolo." },
    {
      q: "tedim",
      t: "Rolo reforçado custa oitenta mil. Eu só tenho o dinheiro do açúcar. Sem rolo, {fofo|fofa}, eu fecho.",
    },
    { q: "voce", t: "Eu pago." },
    { q: "tedim", t: "Não. Foi a minha mãe que pagou este rolo. Ela nem sabe que ele quebrou." },
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "seu_ze", t: "Procura na caderneta quanto ele cobrou pela sua primeira puxada." },
    { q: "narr", t: "Você procura. Do Vorara só tem o açúcar. As puxadas, ele nunca cobrou." },
    { q: "voce", t: "Então quem deve sou eu." },
    { q: "tedim", t: "Tá bom. Mas a minha parte sai nos carros de cliente, nem que leve um ano." },
  ],
  h25_rolo_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Encosta a mão nesse rolo novo, {fofo|fofa}, e me diz se ele treme!" },
    { q: "narr", t: "O rolo não treme. A mão do Vorara, em cima da sua, treme." },
    { q: "tedim", t: 'Fui ditar uma placa de obrigado pra cidade e chorei tanto que só saiu "uai"!' },
    { q: "tedim", t: "Fui contar pra minha mãe do rolo velho, e ela já tinha visto ele passar no caminhão!" },
    { q: "tedim", t: "Só perguntou se eu tinha me despedido dele. Depois mandou a xícara dela, pra estrear o novo." },
  ],

  h25_compound_inicio: [
    { cena: "garagem", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Abri uma loja do lado da Pistarra, {apelido}, só de compound e compressor grande, e um pouco de broa, mas bem pouco!",
    },
    { q: "rafa", t: "Meu pai acha que é outro forno, mano, e esquentar esquenta, então, se ele perguntar, é forno!" },
    { q: "narr", t: "Na porta da loja tem um saco de pão, ainda quente." },
    { q: "rafa", t: "Deve ser engano." },
    { q: "narr", t: "Ele põe o saco embaixo do balcão e não oferece a ninguém." },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "No compound a turbina pequena acorda antes e sopra dentro da grande, Nico." },
    { q: "nico", t: "Que nem o senhor e eu." },
    { q: "seu_ze", t: "É pra seis cilindros ou V8. Pede na Internet, que o Rafa entrega antes do pão." },
  ],
  h25_compound_fim: [
    { cena: "garagem", palco: ["rafa"] },
    {
      q: "rafa",
      t: "A primeira peça desse tamanho em Pedra Alta saiu da minha loja, mano, e pela janela, que a porta é de padaria!",
    },
    { q: "rafa", t: "Depois me dá o papel do Vorara pra eu pôr na vitrine, do lado da broa?" },
  ],

  h25_tres_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "tedim", t: "Hoje são 2.500 cavalos limpos, e atrás desse carro não fica ninguém!" },
    { q: "nico", t: "Eu seguro o extintor. O pino sai agora ou só se pegar fogo?" },
    { q: "tedim", t: "Só se pegar fogo, menino, e a xícara da minha mãe fica ali na prateleira!" },
    { q: "tedim", t: "Se ela cair, desliga. Não olha o número, não olha pra mim." },
  ],
  h25_tres_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: "O motor desliga. Na prateleira, a xícara da mãe do Vorara ainda roda no pires." },
    { q: "narr", t: "Todo mundo olha para ela. Mais uma volta, devagar, e para." },
    { q: "tedim", t: "O rolo segurou {cv} cavalos, e quem quase caiu fui eu, {fofo|fofa}!" },
    {
      q: "narr",
      t: "A Rontech, das turbinas, quer o nome no seu carro, se a fama bastar. Está na Carreira, em Patrocínio.",
    },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "E pensar que a gente começou atrás de oitenta e cinco." },
    { q: "nico", t: "Já posso soltar o extintor? A minha mão não quer abrir." },
  ],

  h25_fila_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Cada carro entregue paga um pedaço da minha parte do rolo!" },
    { q: "tedim", t: "Com três eu volto a dever só pra minha mãe!" },
  ],
  h25_fila_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "nico", t: "Três carros, e nenhum voltou." },
    { q: "tedim", t: "Não voltou porque ficou bom, menino, isso eu nem preciso arredondar!" },
    { q: "tedim", t: "Paguei a minha parte do rolo e não fecho mais, uai!" },
  ],

  h25_rafa_inicio: [
    { cena: "rua", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Pus um compound de rua no meu cupê, mano, e não é vaidade, é mostruário, por isso é que eu fico olhando.",
    },
    { q: "rafa", t: "Amistoso à meia-noite, aqui na Industrial, com pão pra cidade inteira!" },
  ],
  h25_rafa_antes: [
    { cena: "rua", palco: ["rafa"] },
    { q: "narr", t: "Em cima do cupê do Rafa, outro saco de pão, ainda quente." },
    { q: "rafa", t: "Outro engano, mano." },
    {
      q: "rafa",
      t: "Eu ganhei {d_rafa}, mano, e você ganhou {v_rafa}, mas nessas todas ventava, pode perguntar por aí.",
      se: (placar) => placar("rafa").d > 0,
    },
    {
      q: "rafa",
      t: "Você ganhou {v_rafa}, mano. Eu ainda tô escolhendo a minha.",
      se: (placar) => placar("rafa").d === 0,
    },
    { q: "rafa", t: "É só a avenida e nós dois, sem cola, sem pinheirinho e sem o Seu Nelson!" },
  ],
  h25_rafa_vitoria: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "A turbina pequena acordou, viu que era meia-noite e voltou a dormir." },
    { q: "rafa", t: 'Lembra do "carro de padaria"? Agora é o meu, mano, e pega um pão, que foi o meu pai que deixou.' },
  ],
  h25_rafa_derrota: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Na minha rua ganho eu, mano, porque ProMod é coisa de pista!" },
    { q: "rafa", t: "Aqui não tem cola, {apelido}: pisa aos poucos e corre de novo." },
  ],
};
