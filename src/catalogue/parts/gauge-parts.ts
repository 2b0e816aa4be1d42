// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca, PecaRelGiro } from "./record";

/**
 * The scale of 0 to 4 kgf/cm² is told in the text only. The turbo flag on the gauge marks that it
 * needs boost to read, and by the text a compressor counts too.
 */
export const relTurbo: Peca[] = comIcone("polia", [
  { id: "nao", nome: "Sem manômetro de turbo", preco: 0, nv: 1,
    ef: "A pressão você adivinha pelo assobio." },
  { id: "pardal", nome: "Manômetro de turbo Pardal", preco: 240, nv: 1, turbo: true,
    ef: "Ponteiro de 0 a 4 kgf/cm²: mostra quando a turbina enche e se a wastegate segura. Só lê com turbo ou compressor." },
]);

/**
 * Neither row sets a fuel, turbo or engine flag. The ids nao and pardal also occur in relTurbo and
 * relComb, so an id means something only together with its category.
 */
export const relOleo: Peca[] = comIcone("polia", [
  { id: "nao", nome: "Sem manômetro de óleo", preco: 0, nv: 1,
    ef: "Só a luzinha vermelha, que acende quando já é tarde." },
  { id: "pardal", nome: "Manômetro de óleo Pardal", preco: 160, nv: 1,
    ef: "Pressão do óleo no ponteiro. Caiu na largada? Tire o pé antes da bronzina." },
]);

/**
 * Same two ids and prices as the oil gauge, so a row copied between the two lists is easily
 * mistaken; the text is what tells them apart.
 */
export const relComb: Peca[] = comIcone("polia", [
  { id: "nao", nome: "Sem manômetro de combustível", preco: 0, nv: 1,
    ef: "Se a bomba fraquejar, você descobre pelo pistão." },
  { id: "pardal", nome: "Manômetro de combustível Pardal", preco: 160, nv: 1,
    ef: "Pressão na linha de combustível: se o ponteiro cai em alta, falta bomba ou o tanque secou." },
]);

/**
 * The hall flag separates the LED meter, which shows only lean, right or rich, from the wideband
 * probe with its exact number. Rows are not in price order: zero costs 1,400 and comes before hall
 * at 350.
 */
export const relLambda: Peca[] = comIcone("polia", [
  { id: "nao", nome: "Sem sonda lambda", preco: 0, nv: 1,
    ef: "Mistura acertada pela cor da vela." },
  { id: "zero", nome: "Sonda lambda Lambda Zero", preco: 1400, nv: 1,
    ef: "Banda larga com número firme na tela: você vê a mistura exata em cada giro." },
  { id: "hall", nome: "Hallmeter Pardal", preco: 350, nv: 1, hall: true,
    ef: "Dez LEDs que tremem ao lado do manômetro: vermelho é pobre, verde está certo, amarelo é rico. Não lê diesel." },
]);

/**
 * giroMax is the end of the scale in rpm, so an engine that turns 8,500 outruns c8 and fits c10.
 * The row nao has none, and a reader must allow for that. Only c6d carries diesel, since it takes
 * its signal from the alternator and the others need a spark.
 */
export const relGiro: PecaRelGiro[] = comIcone("contagiros", [
  { id: "nao", nome: "Sem conta-giros avulso", preco: 0, nv: 1,
    ef: "Você troca pelo quadro do carro, ou de ouvido." },
  { id: "c8", nome: "Conta-giros Carcará Pista 8 mil", preco: 690, nv: 1, giroMax: 8000,
    ef: "Mostrador grande até 8.000 rpm, com luz âmbar na hora da troca e memória do pico da passada. Não lê diesel." },
  { id: "c10", nome: "Conta-giros Carcará Pista 10 mil", preco: 890, nv: 1, giroMax: 10000,
    ef: "O Carcará de escala até 10.000 rpm, para motor que passa dos 8 mil. Tem a luz de troca e guarda o pico. Não lê diesel." },
  { id: "c6d", nome: "Conta-giros Carcará Diesel 6 mil", preco: 690, nv: 1, giroMax: 6000, diesel: true,
    ef: "Pega o sinal do alternador, já que diesel não tem faísca. Escala até 6.000 rpm, com luz de troca e pico." },
]);
