// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca, PecaDif } from "./record";

/**
 * Rows go from the stock clutch to the strongest, and the holding torque is told only in the text:
 * no field carries it. If the stock clutch held 150 Nm, ref would hold about 255, cer about 450
 * and multi about 900. A change to one of these figures in the text therefore changes what the
 * player reads and nothing else in the row. The names start with "Embreagem", a word in the
 * feminine list of name-gender.ts, so instalado answers "instalada" without a fem flag; a new name
 * that starts with another word needs that list checked.
 */
export const emb: Peca[] = comIcone("embreagem", [
  { id: "serie", nome: "Embreagem de série", preco: 0, nv: 1,
    ef: "Leve no pé e feita para o torque de fábrica. Com turbo ela patina, cheira e acaba." },
  { id: "ref", nome: "Embreagem reforçada", preco: 900, nv: 1,
    ef: "Platô mais duro e disco melhor: segura ≈ 70% mais torque e ainda dá para manobrar." },
  { id: "cer", nome: "Embreagem cerâmica", preco: 2200, nv: 3,
    ef: "Pastilhas que mordem de uma vez: segura ≈ 3× o torque da original. No trânsito, o carro sai aos soquinhos." },
  { id: "multi", nome: "Embreagem multidisco de competição", preco: 6500, nv: 4,
    ef: "Vários discos pequenos no lugar de um grande: ≈ 6× a original. Para largar de slick com a turbina cheia." },
]);

/** Gear sets of a synchronised manual box; the other kinds ignore them. */
export const cambio: Peca[] = comIcone("engrenagem", [
  { id: "serie", nome: "Relações de série", preco: 0, nv: 1,
    ef: "Escalonadas para economia e estrada. Cada troca leva ≈ 0,24 s." },
  { id: "curto", nome: "Câmbio curto de arrancada", preco: 2000, nv: 2,
    ef: "Todas as marchas 12% mais curtas: sai mais forte e troca antes. A caixa aguenta ≈ 10% mais torque. Só em câmbio manual sincronizado." },
  { id: "competicao", nome: "Câmbio de competição (engate rápido)", preco: 5200, nv: 3,
    ef: "Você escolhe a relação de cada marcha e engata em ≈ 0,12 s. Aguenta 2,2× o torque da caixa original; com o Módulo 3, troca sem tirar o pé." },
]);

/** Complete gearboxes, fitted with an adaptation kit. */
export const caixa: Peca[] = comIcone("engrenagem", [
  { id: "serie", nome: "Câmbio original do carro", preco: 0, nv: 1,
    ef: "A caixa que o carro trouxe de fábrica, com as relações dele. O torque que ela aguenta muda de modelo para modelo." },
  { id: "kensei6", nome: "Câmbio de 6 marchas do Kensei", preco: 7600, nv: 3,
    ef: "Manual de engates curtos: troca em 0,17 s e aguenta 340 Nm, com 3 kg a mais. Para tração dianteira de motor transversal." },
  { id: "auto6", nome: "Câmbio automático de 6 marchas do Varsa", preco: 9800, nv: 3,
    ef: "Automático com conversor: larga sem embreagem e troca em 0,32 s. Aguenta 450 Nm e pesa 36 kg a mais. Para tração dianteira de motor transversal." },
  { id: "auto8", nome: "Câmbio automático de 8 marchas da Jaguatirica", preco: 16500, nv: 4,
    ef: "Oito marchas coladas e conversor que trava já na segunda: troca em 0,26 s e aguenta 700 Nm, com 40 kg a mais. Para motor na frente e tração traseira." },
  { id: "forjado", nome: "Câmbio forjado de engate reto (dog box)", preco: 19500, nv: 4,
    ef: "Cinco marchas que entram na pancada, sem sincronizador: 0,055 s por troca, 3.000 Nm e 3 kg a menos. Você regula as relações, e serve em qualquer carro." },
  { id: "forjado6", nome: "Câmbio forjado de engate reto de 6 marchas (dog box)", preco: 23500, nv: 4,
    ef: "O forjado com uma marcha a mais, para motor de força estreita que não pode cair de giro. Troca em 0,055 s, aguenta 3.000 Nm e pesa 1 kg a menos que o original. Serve em qualquer carro." },
  { id: "arr2", nome: "Câmbio Estilingue de 2 marchas (planetário de arrancada)", preco: 14800, nv: 4,
    ef: "Duas marchas, conversor à sua escolha e trava de largada: acelera tudo parado e solta o botão. Troca em 0,16 s, aguenta 6.000 Nm e pesa 16 kg a mais. Para motor na frente e tração traseira." },
]);

/** A car chooses among its own final drive and those of its driven axle, in this order. */
export const dif: PecaDif[] = comIcone("engrenagem", [
  { id: "serie", nome: "Coroa e pinhão de série", preco: 0, nv: 1,
    ef: "A relação que a fábrica escolheu para o modelo." },
  { id: "f389", nome: "Coroa e pinhão 3,89 (tração dianteira)", preco: 700, nv: 1, fam: "fwd", final: 3.89,
    ef: "Longa: para turbo forte que passa a reta inteira sem precisar da última marcha." },
  { id: "f444", nome: "Coroa e pinhão 4,44 (tração dianteira)", preco: 700, nv: 1, fam: "fwd", final: 4.44,
    ef: "Meio-termo: acorda um aspirado de rua e ainda dá para pegar estrada." },
  { id: "f471", nome: "Coroa e pinhão 4,71 (tração dianteira)", preco: 900, nv: 2, fam: "fwd", final: 4.71,
    ef: "Curta: arranca forte com motor pequeno, mas pede mais uma troca antes da chegada." },
  { id: "i308", nome: "Diferencial 3,08 (tração traseira)", preco: 900, nv: 2, fam: "rwd", final: 3.08,
    ef: "Bem longo. Para V8 e seis cilindros com torque de sobra, que só queimam pneu com relação curta." },
  { id: "i373", nome: "Diferencial 3,73 (tração traseira)", preco: 900, nv: 2, fam: "rwd", final: 3.73,
    ef: "O equilibrado da traseira: larga bem de drag radial e chega ao fim dos 201 m cheio." },
  { id: "i410", nome: "Diferencial 4,10 (tração traseira)", preco: 1100, nv: 3, fam: "rwd", final: 4.1,
    ef: "Curto: joga o carro para a frente nos primeiros 20 metros. Com pneu de rua, só faz fumaça." },
  { id: "i456", nome: "Diferencial 4,56 (tração traseira)", preco: 1400, nv: 4, fam: "rwd", final: 4.56,
    ef: "O mais curto da traseira: para slick e motor que gira alto. Olho no corte antes da linha." },
  { id: "f500", nome: "Coroa e pinhão 5,00 (tração dianteira)", preco: 1300, nv: 4, fam: "fwd", final: 5,
    ef: "O mais curto da dianteira. Bom para 1.0 e 16 válvulas que giram muito; com turbo grande, falta marcha." },
]);

/**
 * Only two states exist: the drive the car was born with, and the 4x4 kit. What the kit costs the
 * car is in the text alone: a 900 kg car with 200 hp would end near 1,000 kg and 186 hp, with 40%
 * of the drive at the front. The text also moves the car to another class and takes away its
 * wheelie bar, so a change to this part touches more than grip. By their first words, instalado
 * gives "instalada" for "Tração" and "instalado" for "Kit".
 */
export const tracao: Peca[] = comIcone("engrenagem", [
  { id: "serie", nome: "Tração original", preco: 0, nv: 1,
    ef: "Dianteira ou traseira, como o carro nasceu." },
  { id: "awd", nome: "Kit 4x4 integral (caixa de transferência, cardã e diferenciais)", preco: 26000, nv: 4,
    ef: "As quatro rodas empurram, com 40% da força na frente: a largada cola no chão. Custa 100 kg e 7% da potência. O carro passa para a classe 4x4 e fica sem wheelie bar." },
]);
