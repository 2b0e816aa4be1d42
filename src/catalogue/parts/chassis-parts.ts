// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca, PecaCarretinha } from "./record";

/** Compounds of the driven axle. */
export const pneu: Peca[] = [
  { id: "rua", nome: "Pneu de rua", preco: 0, nv: 1,
    ef: "Calibre a 28 psi. Anda na chuva, dura anos e patina com qualquer turbo. Vale em todas as classes de rua." },
  { id: "radial", nome: "Radial de competição (DOT)", preco: 1100, nv: 1,
    ef: "Borracha mole com cara de pneu de rua: ≈ 20% mais aderência a 24 psi. É o da DT-C, da DT-B e da TST." },
  { id: "drag_radial", nome: "Drag radial", preco: 1600, nv: 1,
    ef: "Calibre a 16 psi e aqueça no burnout: cola quase como slick. Só não entra nas provas das classes Original, DT e TST: guarde o pneu de antes para elas." },
  { id: "slick", nome: "Slick de arrancada", preco: 2400, nv: 3,
    ef: "Liso e murcho, a 10 psi: na pista preparada nada segura mais. Proibido na Street e na traseira turbo; liberado na DT-A e na Força Livre." },
];

/**
 * The free row is the lighter one, since a car without a spare saves the 14 kg at the back that
 * `sim` puts there; the figure in both texts is the same weight told from either side and must be
 * counted once. A spare serves for one puncture and has to be bought again, yet the row isn't
 * marked `consumivel`.
 */
export const estepe: Peca[] = [
  { id: "nao", nome: "Sem estepe", preco: 0, nv: 1,
    ef: "14 kg a menos atrás. Furou na rua, acabou o passeio." },
  { id: "sim", nome: "Estepe com macaco e chave de roda", preco: 260, nv: 1,
    ef: "Furou ou estourou na rua, você troca e segue. Serve uma vez: depois compre outro. Pesa 14 kg no porta-malas." },
];

/**
 * Front and rear are bought apart, and the ids `serie`, `drag` and `regulavel` mean a different
 * part in `suspR`. `regulavel` is the front coilover that the `promod` package of `chassi` asks
 * for, and the kind of part that gains the further 6 cm of lowering from `recorte` in `caixaAr`.
 */
export const suspF: Peca[] = comIcone("mola", [
  { id: "serie", nome: "Suspensão dianteira de série", preco: 0, nv: 1,
    ef: "Conforto de fábrica. Para baixar, só cortando mola, até 8 cm." },
  { id: "drag", nome: "Dianteira de arrancada (90/10)", preco: 1000, nv: 2,
    ef: "Amortecedor que sobe solto e desce devagar: a frente levanta e o peso fica atrás. Na tração dianteira também ganha tempo na largada." },
  { id: "regulavel", nome: "Coilover dianteiro de rosca (regulável)", preco: 2000, nv: 3,
    ef: "Altura em milímetros, mola, pré-carga e cliques separados para subir e descer. Segura a frente do tração dianteira no chão." },
]);

/**
 * `rwd` limits `ladder` and `link4` to rear-drive cars, which is why `promod` in `chassi` accepts
 * a coilover at the back of a front-drive one. The ranges in the texts are the settings the player
 * gets: `ladder` has three holes, at 100, 115 and 130%, while `link4` runs from 70 to 150% in
 * steps of 5, that is 80 / 5 + 1 = 17 settings, those three among them.
 */
export const suspR: Peca[] = comIcone("mola", [
  { id: "serie", nome: "Suspensão traseira de série", preco: 0, nv: 1,
    ef: "Senta na largada e joga fora parte da transferência de peso. Baixa até 8 cm cortando mola." },
  { id: "drag", nome: "Traseira de arrancada (molas + amortecedor)", preco: 1000, nv: 2,
    ef: "Mola mais firme e acerto fixo: a traseira empurra o pneu em vez de afundar. Na tração traseira, ≈ 10% mais transferência de peso." },
  { id: "regulavel", nome: "Coilover traseiro de rosca (regulável)", preco: 2000, nv: 3,
    ef: "Altura, mola, pré-carga e cliques para você achar o ponto do pneu. Bem acertado na tração traseira, passa o kit fixo." },
  { id: "ladder", nome: "Ladder bar + coilover traseiro", preco: 4200, nv: 4, rwd: true,
    ef: "Duas barras em A seguram o eixo, com três furos de centro instantâneo: 100, 115 ou 130% de anti-squat. Larga reto e forte. Só tração traseira." },
  { id: "link4", nome: "Barra de 4 links + coilover duplo", preco: 6800, nv: 4, rwd: true,
    ef: "Quatro barras reguláveis, de 70 a 150% de anti-squat de 5 em 5: você decide se o carro crava o pneu ou empina. Só tração traseira." },
]);

/** In rising level. */
export const barra: Peca[] = comIcone("polia", [
  { id: "nao", nome: "Sem wheelie bar", preco: 0, nv: 1,
    ef: "Nada atrás do para-choque. É como mandam a dianteira turbo, a TST e a traseira turbo." },
  { id: "sim", nome: "Wheelie bar fixa", preco: 1200, nv: 3,
    ef: "Na tração traseira, a frente não passa de 5 cm do chão. Na dianteira, apoia atrás e deixa o peso em quem puxa. Proibida na dianteira turbo, na TST e na traseira turbo." },
  { id: "ajustavel", nome: "Wheelie bar ajustável", preco: 2600, nv: 4,
    ef: "Você escolhe quanto a frente flutua, de 4 a 17 cm: mais alto põe mais peso no pneu. Só entra na Força Livre e nas classes abertas." },
]);

/** Bodywork jobs from here to `chassi`: a car only moves down the list, never back. */
export const caixaAr: Peca[] = comIcone("mola", [
  { id: "serie", nome: "Caixa de ar original", preco: 0, nv: 1,
    ef: "A lataria em volta da roda como veio. Carro muito baixo raspa pneu nela." },
  { id: "recorte", nome: "Caixa de ar recortada e reforçada", preco: 3800, nv: 3, servico: true, dias: 2,
    ef: "Corta e solda por dentro: o coilover baixa mais 6 cm sem raspar e cabe pneu ≈ 5% mais alto. Soma 4 kg." },
  { id: "tubs", nome: "Caixa de ar com tubs (caixa de roda alargada)", preco: 7500, nv: 4, servico: true, dias: 3,
    ef: "Refaz a caixa de roda do eixo que traciona: 10 cm mais baixo e slick de até 32″ de altura por 15″ de largura. Soma 6 kg. O chassi tubular pede isto antes." },
]);

/**
 * The uncut wall limits the size of turbo that fits, and `cortada` lifts that limit altogether, so
 * a third row between them would need a size of its own. The cut is workshop labour: `servico`
 * marks it, and `dias` says that it takes two days.
 */
export const lata: Peca[] = comIcone("alivio", [
  { id: "original", nome: "Lata do cofre original", preco: 0, nv: 1, fem: true,
    ef: "A parede de dentro do cofre. Ela decide o tamanho da turbina que cabe." },
  { id: "cortada", nome: "Lata cortada para a turbina", preco: 2400, nv: 3, fem: true, servico: true, dias: 2,
    ef: "Abre a lata e fecha com um painel novo: cabe turbina de qualquer tamanho." },
]);

/**
 * What the last two rows ask for is told in their text and not in `req`: `tubular` needs `tubs`
 * from `caixaAr`, and `promod` needs `tubular`, the coilover in front, `link4` behind and the
 * slick. On a rear-drive car the list prices come to 7500 + 38000 + 2000 + 6800 + 2400 + 24000 =
 * 80700, with 3 + 5 + 4 = 12 days of bodywork. Renaming or repricing one of those parts therefore
 * touches this path too. `tubular` also brings a model B cage with it, though cages have a
 * category of their own.
 */
export const chassi: Peca[] = comIcone("alivio", [
  { id: "monobloco", nome: "Monobloco original", preco: 0, nv: 1,
    ef: "Ponto de solda a cada palmo. Com muita força ele torce e o pneu perde peso na largada." },
  { id: "costura", nome: "Solda de costura + reforço de torre", preco: 2400, nv: 2, servico: true, dias: 1,
    ef: "Fecha as emendas com solda corrida: o carro torce menos e ganha só 5 kg. Ninguém vê e toda classe aceita." },
  { id: "reforcado", nome: "Monobloco reforçado (costura, barras e torres)", preco: 5200, nv: 3, servico: true, dias: 2,
    ef: "Solda corrida, barras entre as torres e chapa dobrada embaixo: o peso chega inteiro ao pneu. Só rende em carro forte de tração traseira, na rua. Soma 14 kg." },
  { id: "tubular", nome: "Chassi tubular (gaiola B integrada)", preco: 38000, nv: 4, servico: true, dias: 5,
    ef: "Tira o assoalho e refaz o carro em tubo de aço: ≈ 20% mais leve, com a gaiola modelo B embutida. Pede as caixas de roda com tubs e tira o carro das classes de monobloco original." },
  { id: "promod", nome: "Pacote ProMod", preco: 24000, nv: 4, servico: true, dias: 4,
    ef: "Carroceria de fibra numa peça só em cima do chassi tubular. Pede coilover na frente, 4 links atrás (coilover, se a tração for dianteira) e slick. O carro vai para a ProMod e não volta." },
]);

/**
 * `linelock` already contains the light brake, so it replaces `leve` and isn't added to it. It
 * takes 7 kg off the front where `leve` takes 9, which leaves 2 kg for the lock. Its gain in the
 * burnout is for rear-drive cars, whose driven wheels spin freely while the front ones are held.
 */
export const freio: Peca[] = comIcone("freio", [
  { id: "serie", nome: "Freios de série", preco: 0, nv: 1,
    ef: "Pesados e confiáveis. No burnout, seguram as quatro rodas juntas." },
  { id: "leve", nome: "Freio dianteiro leve de arrancada", preco: 1300, nv: 2,
    ef: "Disco furado e pinça de alumínio: 9 kg a menos na frente." },
  { id: "linelock", nome: "Freio leve + trava de linha", preco: 2100, nv: 2,
    ef: "Um botão prende só as rodas da frente: no tração traseira, o pneu que puxa gira solto e esquenta muito melhor no burnout. Tira 7 kg da frente." },
]);

/**
 * The number in an id is the kilos removed, and the axle shares in the text must add up to it: 30
 * + 30 for `p60`, 60 + 90 for `p150`, which takes more from the back. The rows exclude one
 * another, but `alivioCab` comes on top. The stock id is `none` here, not `nao`.
 */
export const peso: Peca[] = [
  { id: "none", nome: "Carro completo", preco: 0, nv: 1,
    ef: "Banco de trás, forração e som no lugar." },
  { id: "p60", nome: "Alívio leve (−60 kg)", preco: 800, nv: 2,
    ef: "Saem o banco de trás, o som e o isolante. 30 kg de cada eixo, e ainda passa na Street. Soma com o Alívio de cabine." },
  { id: "p150", nome: "Alívio de pista (−150 kg)", preco: 3000, nv: 4,
    ef: "Fica a casca, um banco e o volante: 60 kg a menos na frente e 90 atrás. Proibido na Street e na DT-R." },
];

/**
 * The hitch belongs to one car, while the trailer below belongs to the garage. It bolts to the
 * frame rail, so it has to come off before any job in `chassi`. Its 14 kg sit at the back like
 * those of the spare wheel, and a car with both carries 28 kg there.
 */
export const engate: Peca[] = comIcone("chassi", [
  { id: "nao", nome: "Sem engate", preco: 0, nv: 1,
    ef: "O carro não puxa carretinha." },
  { id: "bola", nome: "Engate de reboque (bola de 50 mm)", preco: 1200, nv: 1,
    ef: "Parafusado na longarina, com tomada de luz: leva a carretinha com o carro de pista até a prova. Pesa 14 kg atrás e sai antes de mexer no chassi." },
]);

/** Belongs to the garage: any car with a hitch tows it. */
export const carretinha: PecaCarretinha[] = comIcone("chassi", [
  { id: "prancha", nome: "Carretinha prancha", preco: 6500, nv: 1, tara: 450,
    ef: "Prancha de aço para levar um carro em cima. Pesa 450 kg vazia: some o carro e veja se o seu aguenta puxar. Fica na garagem e serve a todos com engate." },
]);
