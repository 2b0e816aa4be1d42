// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca } from "./record";

/**
 * Icons are given row by row because `nenhum` takes `alivio` and the others `intercooler`.
 * `nenhum` comes last although its level is 2, so the position in this list can't be read as a
 * rank of cooling or of level. Without a radiator the water in the block has to last the whole
 * pass.
 */
export const radiador: Peca[] = [
  { id: "serie", nome: "Radiador de série", preco: 0, nv: 1, icone: "intercooler",
    ef: "Dá conta da potência de fábrica. Com turbo, a água sobe rápido entre uma passada e outra." },
  { id: "aluminio", nome: "Radiador de alumínio (duas fileiras)", preco: 1400, nv: 2, icone: "intercooler",
    ef: "Leva embora ≈ 60% mais calor que o original." },
  { id: "pista", nome: "Radiador de pista (três fileiras)", preco: 2900, nv: 3, icone: "intercooler",
    ef: "Mais que o dobro do calor do original: dá para alinhar de novo sem esperar esfriar." },
  { id: "nenhum", nome: "Sem radiador", preco: 0, nv: 2, icone: "alivio",
    ef: "9 kg a menos na frente, e a água do bloco tem de durar a passada. Só nas classes de pista." },
];

/**
 * The engine-driven `helice` costs about 1.5% of the power, some 4.5 hp out of 300, and stops with
 * the engine. The electric ones avoid both, which matters most in the queue, where the car stands
 * still.
 */
export const ventoinha: Peca[] = comIcone("polia", [
  { id: "helice", nome: "Hélice no motor", preco: 0, nv: 1, fem: true,
    ef: "Presa na bomba d'água: sopra conforme o giro e come ≈ 1,5% da potência. Motor parado, vento parado." },
  { id: "eletrica", nome: "Ventoinha elétrica", preco: 450, nv: 1, fem: true,
    ef: "Não rouba força do motor e continua soprando com ele desligado." },
  { id: "dupla", nome: "Ventoinha elétrica dupla", preco: 900, nv: 2, fem: true,
    ef: "Duas lado a lado, cobrindo o radiador inteiro: quase o dobro de vento na fila da largada." },
]);

/** The price is that of filling the reservoir. */
export const liquido: Peca[] = comIcone("galao", [
  { id: "agua", nome: "Água pura", preco: 0, nv: 1, fem: true, consumivel: true,
    ef: "Da torneira. Ferve perto de 108 °C e vai comendo o motor de ferrugem." },
  { id: "aditivo", nome: "Água com aditivo", preco: 60, nv: 1, fem: true, consumivel: true,
    ef: "Não enferruja e só ferve perto de 118 °C. Troca um pouco menos de calor que a água pura." },
  { id: "pista", nome: "Líquido de pista", preco: 220, nv: 2, consumivel: true,
    ef: "Molha melhor o metal: troca ≈ 12% mais calor e ferve perto de 116 °C." },
  { id: "gelada", nome: "Água gelada", preco: 0, nv: 2, fem: true, consumivel: true,
    ef: "O motor larga a ≈ 66 °C, com ar mais denso e longe da detonação. Gasta R$ 30 de gelo por dia de corrida e ferve perto de 108 °C." },
]);

/**
 * The choice counts once the water boils, and `liquido` sets when that is: rubber hoses gain about
 * 10 °C of margin by going from plain water at 108 °C to `aditivo` at 118 °C. `silicone` is also
 * an id in `press`, for the boost pipes.
 */
export const mangueiras: Peca[] = comIcone("cabos", [
  { id: "borracha", nome: "Mangueiras de borracha de série", preco: 0, nv: 1, fem: true,
    ef: "Se a água ferver por alguns segundos, estoura uma e o motor fica seco." },
  { id: "silicone", nome: "Mangueiras de silicone reforçado", preco: 520, nv: 2, fem: true,
    ef: "Não estouram nem com a água fervendo. E você escolhe a cor." },
]);

/**
 * Works together with `ventoinha`: after the engine stops, an electric fan still blows, but with
 * the belt pump the water stands still. With both electric, air and water keep moving between two
 * runs. The fuel pump is another category, `bomba`.
 */
export const bombaAgua: Peca[] = comIcone("bomba", [
  { id: "serie", nome: "Bomba d'água de série (correia)", preco: 0, nv: 1, fem: true,
    ef: "Gira com o motor. Desligou, a água para e o cabeçote cozinha mais um pouco." },
  { id: "eletrica", nome: "Bomba d'água elétrica", preco: 780, nv: 2, fem: true,
    ef: "Devolve ≈ 1% da potência e segue circulando com o motor desligado: ele chega frio na próxima puxada." },
]);

/** The price is that of one oil change. */
export const oleo: Peca[] = comIcone("galao", [
  { id: "mineral", nome: "Óleo mineral", preco: 80, nv: 1, consumivel: true,
    ef: "Grosso e barato: ≈ 0,5% menos potência e proteção só razoável." },
  { id: "semi", nome: "Óleo semissintético", preco: 140, nv: 1, consumivel: true,
    ef: "O que o manual manda. Protege bem e não pesa no motor." },
  { id: "sintetico", nome: "Óleo sintético", preco: 260, nv: 2, consumivel: true,
    ef: "Escorre fácil e segura a película no calor: ≈ 0,5% mais potência e a melhor proteção." },
  { id: "competicao", nome: "Óleo de competição (fino)", preco: 480, nv: 3, consumivel: true,
    ef: "Quase água: ≈ 1,2% mais potência. Quente, afina demais e a pressão cai; não é para passeio." },
]);

/**
 * The two pumps part ways at about 7.000 rpm, so `volume` brings nothing by its text to an engine
 * that stays below that. It deals with pressure lost to revs; oil that runs away from the pickup
 * at launch is the business of `carter`.
 */
export const bombaOleo: Peca[] = comIcone("bomba", [
  { id: "serie", nome: "Bomba de óleo de série", preco: 0, nv: 1, fem: true,
    ef: "Acompanha o motor até ≈ 7.000 rpm. Daí para cima a pressão vai caindo." },
  { id: "volume", nome: "Bomba de óleo de alto volume", preco: 650, nv: 2, fem: true,
    ef: "Engrenagens maiores: a pressão não cai acima de 7.000 rpm." },
]);

/**
 * Rows go up in how well they keep oil at the pump during a hard launch: `defletor` reduces the
 * pressure drop, `seco` removes it. Only `seco` also promises power, about 1.5%, because the
 * crankshaft no longer hits the oil.
 */
export const carter: Peca[] = comIcone("bloco", [
  { id: "serie", nome: "Cárter de série", preco: 0, nv: 1,
    ef: "Numa largada forte o óleo sobe pela parede de trás e a bomba puxa ar." },
  { id: "defletor", nome: "Cárter com defletor e mais capacidade", preco: 900, nv: 2,
    ef: "Chapas soldadas por dentro prendem o óleo no pescador: a pressão cai muito menos na largada." },
  { id: "seco", nome: "Cárter seco (bomba externa e reservatório)", preco: 6800, nv: 4,
    ef: "O óleo mora num tanque à parte e nunca falta. Sem ele batendo no virabrequim, ≈ 1,5% mais potência." },
]);

/**
 * Oil about 12 °C cooler helps most with `competicao` in `oleo`, which thins too much when hot and
 * loses pressure. On an air-cooled engine this part holds the temperature, a task the water parts
 * above can't take over.
 */
export const radOleo: Peca[] = comIcone("intercooler", [
  { id: "nao", nome: "Sem radiador de óleo", preco: 0, nv: 1,
    ef: "O óleo esfria só no vento que passa por baixo do cárter." },
  { id: "sim", nome: "Radiador de óleo", preco: 850, nv: 2,
    ef: "Óleo ≈ 12 °C mais frio numa puxada longa. No motor a ar, é ele que segura a temperatura." },
]);

/**
 * `serie` lets a strong engine lose oil, which lowers the level and soils the track, and that
 * brings a fine. `catch` promises a clean track and no fine; its text says nothing of power, so
 * its worth shows in race costs.
 */
export const respiro: Peca[] = comIcone("filtro", [
  { id: "serie", nome: "Respiro de série", preco: 0, nv: 1,
    ef: "Motor forte cospe óleo por aqui: baixa o nível e suja a pista, e a organização multa." },
  { id: "catch", nome: "Reservatório de respiro (catch tank)", preco: 320, nv: 2,
    ef: "Uma latinha guarda o óleo que sobe pelo respiro. Pista limpa, sem multa." },
]);
