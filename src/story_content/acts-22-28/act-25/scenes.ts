import type { LinhaCena } from "../../../characters";

export const CENAS_25: Record<string, LinhaCena[]> = {
  h25_rolo_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: "O Vorara não grita quando você entra. No chão da Pistarra, um parafuso do rolo." },
    { q: "tedim", t: "Rolo reforçado custa oitenta mil, {fofo|fofa}, e eu só tenho o dinheiro do açúcar." },
    { q: "tedim", t: "Cada carro de cliente vai pagando um pedaço. Uma hora chega, uai." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Procura na caderneta quanto ele cobrou a sua primeira puxada." },
    { q: "narr", t: "Você procura. Só tem o açúcar." },
  ],
  h25_rolo_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Rolo novo, chumbado no chão, com freio de trem! Se ele fugir, leva a padaria junto!" },
    { q: "tedim", t: 'Mandei fazer uma placa agradecendo a cidade. O pintor cobra por letra. Ficou só "uai".' },
  ],

  h25_compound_inicio: [
    { cena: "garagem", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Abri uma loja, mano! Do lado da Pistarra! Compound, compressor grande e broa!",
    },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "nico", t: "No compound, uma turbina sopra dentro da outra? Tipo, elas não têm mais ninguém?" },
    { q: "seu_ze", t: "A grande cozinha muito e demora, a pequena serve logo. Com as duas no fogão, a fila anda." },
    { q: "seu_ze", t: "É comida pra seis cilindros ou V8. Pede na Internet, que o Rafa entrega antes do pão." },
  ],
  h25_compound_fim: [
    { cena: "garagem", palco: ["rafa"] },
    { q: "rafa", t: "A primeira peça desse tamanho em Pedra Alta saiu da minha loja! Em saco de pão, mas saiu!" },
    { q: "rafa", t: "Depois me dá o papel do Vorara pra eu pôr na vitrine? Vai do lado do sonho." },
  ],

  h25_tres_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "tedim", t: "Rolo novo, motor novo! Quero 2.500 cavalos limpos, pra começar! Segura a xícara!" },
    { q: "nico", t: "Eu seguro o extintor. Por que ele tá mais calmo que eu?" },
  ],
  h25_tres_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "{cv} cavalos, {fofo|fofa}, e o rolo nem piscou! Também, tem parafuso seu aí embaixo!" },
    { cena: "garagem", palco: ["seu_ze"] },
    {
      q: "seu_ze",
      t: "Ligou a Rontech, das turbinas. Pedi pra falar do lado de cá. Querem o nome no seu carro.",
    },
    { q: "narr", t: "A Rontech agora está na Carreira, em Patrocínio. Ela também olha a fama." },
  ],

  h25_fila_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Ainda tem a minha parte do rolo, uai! Cada carro entregue abate um pedaço!" },
    { q: "tedim", t: "Três entregues e eu quito! Aí volto a dever só pra minha mãe!" },
  ],
  h25_fila_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "nico", t: "Três carros, e nenhum voltou. Será que eles perderam o endereço?" },
    { q: "tedim", t: "Perderam foi o defeito! Esse menino eu nem arredondo, uai! É bom inteiro!" },
  ],

  h25_rafa_inicio: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Pus um compound de rua no meu cupê, mano. Não é vaidade, é mostruário." },
    { q: "rafa", t: "Amistoso aqui na Industrial, à meia-noite em ponto, que à uma eu tenho que pôr o fermento." },
  ],
  h25_rafa_antes: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Conta de padeiro: você {v_rafa}, eu {d_rafa} e mais um de brinde." },
    { q: "rafa", t: "Sem cola, sem pinheirinho, sem o Seu Nelson. Só a avenida e nós dois." },
  ],
  h25_rafa_vitoria: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "A turbina pequena acordou, viu que era meia-noite e voltou a dormir." },
    { q: "rafa", t: 'Lembra do "carro de padaria"? É este aqui. Colei até o adesivo.' },
  ],
  h25_rafa_derrota: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "A rua é minha, {apelido}! ProMod é bicho de pista! Aqui a gente pisa aos poucos." },
  ],
};
