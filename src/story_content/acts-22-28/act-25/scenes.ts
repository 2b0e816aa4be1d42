import type { LinhaCena } from "../../../characters";

export const CENAS_25: Record<string, LinhaCena[]> = {
  h25_rolo_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: "O Vorara não grita quando você entra. No chão da Pistarra, um parafuso do rolo." },
    {
      q: "tedim",
      t: "Um rolo reforçado custa oitenta mil. Eu não tenho. Sem rolo, {fofo|fofa}, eu fecho.",
    },
    { q: "voce", t: "Eu pago." },
    { q: "tedim", t: "Não. Foi a minha mãe que pagou este rolo. Ela nem sabe que ele quebrou." },
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "seu_ze", t: "Olha na nossa caderneta quanto ele cobrou pela sua primeira puxada." },
    { q: "narr", t: "Você procura. Do Vorara só tem o açúcar do café. Puxada, ele nunca cobrou nenhuma." },
    { q: "voce", t: "Então quem deve sou eu." },
    { q: "tedim", t: "Tá bom. Mas a minha parte sai nos carros de cliente, nem que leve um ano." },
  ],
  h25_rolo_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Encosta a mão nesse rolo novo, {fofo|fofa}, e me diz se ele treme!" },
    { q: "narr", t: "O rolo não treme. A mão do Vorara, em cima da sua, treme." },
    { q: "tedim", t: "Vou pendurar uma placa de obrigado, pra cidade e pra sua garagem." },
    { q: "tedim", t: "Contei do rolo velho pra minha mãe. Ela mandou a xícara dela, pra estrear o novo." },
  ],

  h25_compound_inicio: [
    { cena: "garagem", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Abri uma loja do lado da Pistarra, {apelido}! Só compound e compressor grande!",
    },
    { q: "rafa", t: "Meu pai acha que é outro forno, mano. Se ele perguntar, é forno." },
    { q: "narr", t: "Na porta da loja tem um saco de pão, ainda quente." },
    { q: "rafa", t: "Deve ser engano." },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "No compound, Nico, a turbina pequena acorda primeiro. Depois a grande sopra dentro dela." },
    { q: "nico", t: "Que nem o senhor e eu." },
    { q: "seu_ze", t: "É pra seis cilindros ou V8. Pede na Internet, e o Rafa entrega." },
  ],
  h25_compound_fim: [
    { cena: "garagem", palco: ["rafa"] },
    {
      q: "rafa",
      t: "A primeira peça desse tamanho em Pedra Alta saiu da minha loja! Me dá o papel do Vorara pra vitrine?",
    },
  ],

  h25_tres_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "tedim", t: "Hoje são 2.500 cavalos limpos. Atrás desse carro não fica ninguém!" },
    { q: "nico", t: "Eu seguro o extintor." },
    { q: "tedim", t: "A xícara da minha mãe fica ali na prateleira. Se ela cair, desliga." },
  ],
  h25_tres_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: "O motor desliga. Na prateleira, a xícara da mãe do Vorara ainda roda no pires." },
    { q: "narr", t: "Todo mundo olha para ela. Mais uma volta, devagar, e para." },
    { q: "tedim", t: "{cv} cavalos, {fofo|fofa}, e o rolo segurou, uai!" },
    {
      q: "narr",
      t: "A Rontech, das turbinas, quer o nome no seu carro, se a fama bastar. Está na Carreira, em Patrocínio.",
    },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "E pensar que a gente começou atrás de oitenta e cinco." },
  ],

  h25_fila_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Cada carro entregue paga um pedaço da minha parte do rolo. Com três, eu quito!" },
  ],
  h25_fila_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "nico", t: "Três carros, e nenhum voltou." },
    { q: "tedim", t: "Porque ficaram bons, menino! Paguei a minha parte do rolo. Não fecho mais." },
  ],

  h25_rafa_inicio: [
    { cena: "rua", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Pus um compound no meu cupê. Não é vaidade, é mostruário. Amistoso à meia-noite, aqui na Industrial?",
    },
  ],
  h25_rafa_antes: [
    { cena: "rua", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Eu ganhei {d_rafa}, mano, e você, {v_rafa}. Mas nas suas ventava.",
      se: (placar) => placar("rafa").d > 0,
    },
    {
      q: "rafa",
      t: "Você ganhou {v_rafa}, mano. Eu ainda tô escolhendo a minha.",
      se: (placar) => placar("rafa").d === 0,
    },
    { q: "rafa", t: "Aqui é só a avenida, sem cola e sem pinheirinho." },
  ],
  h25_rafa_vitoria: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "A turbina pequena acordou, viu que era meia-noite e voltou a dormir." },
    { q: "rafa", t: 'Lembra do "carro de padaria"? Agora é o meu. Pega um pão. Foi o meu pai que deixou.' },
  ],
  h25_rafa_derrota: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Na minha rua ganho eu! ProMod é coisa de pista!" },
    { q: "rafa", t: "Aqui não tem cola, {apelido}: pisa aos poucos e corre de novo." },
  ],
};
