// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca, PecaFarol } from "./record";

/** The workshop shows the car itself. */
export const visual: Peca[] = [
  { id: "serie", nome: "Visual de série", preco: 0, nv: 1,
    ef: "A pintura lisa, sem número nem faixa." },
  { id: "prep", nome: "Kit visual de arrancada", preco: 1000, nv: 1,
    ef: "Monte a pintura de corrida na garagem: faixas, chamas, número, degradê ou xadrez, nas cores que você escolher." },
];

/** Fits only the classic rear-drive models. The hidden ones survive in old saves. */
export const asa: Peca[] = comIcone("peso", [
  { id: "nao", nome: "Sem aerofólio", preco: 0, nv: 1,
    ef: "Tampa limpa, como saiu da fábrica." },
  { id: "chapa", nome: "Aerofólio de arrancada", preco: 900, nv: 1,
    ef: "Uma chapa de alumínio dobrada na ponta da traseira. 4 kg de estilo; não muda o tempo." },
  { id: "promod", nome: "Spoiler de Pro Mod", preco: 1900, nv: 2, fam: "rwd", semHatch: true,
    ef: "Plano comprido que continua a linha do teto, como nos ProMods. Pesa 7 kg e só cabe em traseira com porta-malas ou caçamba." },
  { id: "asa", nome: "Asa de dragster em dois montantes", preco: 1600, nv: 2, fam: "rwd",
    ef: "Asa alta presa em dois montantes, para tração traseira. Soma 8 kg e faz sombra no carro de trás." },
  { id: "portamalas", nome: "Aerofólio de porta-malas", preco: 700, nv: 1, oculto: true,
    ef: "Aerofólio baixo apoiado nas pontas da tampa. Pesa 3 kg." },
  { id: "ducktail", nome: "Spoiler ducktail", preco: 600, nv: 1, oculto: true,
    ef: "A tampa termina virada para cima, como rabo de pato. Pesa 2 kg." },
  { id: "teto", nome: "Aerofólio de teto", preco: 800, nv: 1, oculto: true,
    ef: "Prolonga o teto por cima do vidro de trás. Pesa 3 kg." },
  { id: "pedestal", nome: "Asa de pedestal", preco: 1300, nv: 2, fam: "rwd", oculto: true,
    ef: "Asa de um plano sobre um pé central. Pesa 6 kg." },
  { id: "prostreet", nome: "Wing de pró-street", preco: 2400, nv: 3, fam: "rwd", oculto: true,
    ef: "Asa dupla com laterais grandes, a maior de todas. Pesa 11 kg." },
]);

/**
 * Front bumper pieces, in spite of the name: the spoilers of the tail are rows of `asa`. The id
 * `nao` also opens `asa`, `saia` and `tomada`, so an id identifies a part just within its category
 * and a lookup needs both. The 1 kg and 3 kg stand in the text and not in a field.
 */
export const spoiler: Peca[] = comIcone("peso", [
  { id: "nao", nome: "Para-choque dianteiro de série", preco: 0, nv: 1,
    ef: "Nada embaixo do para-choque: passa em qualquer lombada." },
  { id: "labio", nome: "Spoiler dianteiro (lábio)", preco: 500, nv: 1,
    ef: "Um lábio de plástico que abaixa a frente no olho. Pesa 1 kg." },
  { id: "splitter", nome: "Splitter de pista", preco: 1200, nv: 2,
    ef: "Prancha rígida rente ao chão, de carro de circuito. Pesa 3 kg e odeia rampa de garagem." },
]);

/**
 * Here `saia` is both the category and the id of its one paid row, so a bare "saia" in a build's
 * data has to be read with its place in mind. The skirt adds 4 kg and makes the car look lower;
 * its text promises no change of ride height, which belongs to the suspension.
 */
export const saia: Peca[] = comIcone("peso", [
  { id: "nao", nome: "Sem saia lateral", preco: 0, nv: 1,
    ef: "A caixa de ar aparece embaixo da porta." },
  { id: "saia", nome: "Saia lateral", preco: 900, nv: 1,
    ef: "Fecha o vão entre as rodas e deixa o carro com cara de mais baixo. Pesa 4 kg." },
]);

/**
 * Shape of the bonnet, kept apart from its material, which is chosen in `fibra`. The two raised
 * bonnets differ in the way the opening faces: `scoop` looks forward and weighs 2 kg, `cowl` looks
 * at the windscreen and weighs 1 kg. Neither text speaks of power.
 */
export const tomada: Peca[] = comIcone("peso", [
  { id: "nao", nome: "Capô liso", preco: 0, nv: 1,
    ef: "Sem recorte nenhum no capô." },
  { id: "scoop", nome: "Capô com tomada de ar (scoop)", preco: 800, nv: 1,
    ef: "Uma boca aberta para a frente no meio do capô. Pesa 2 kg." },
  { id: "cowl", nome: "Capô com saída de ar", preco: 700, nv: 1,
    ef: "Ressalto com a abertura virada para o para-brisa. Pesa 1 kg." },
]);

/**
 * `cor` is the colour of the light, and PecaFarol is the record type that brings it. The number in
 * a xenon id is its thousands of kelvin, so `x8k` is 8.000 K, and each step of 2.000 K costs 100
 * more, from 600 up to 900. A dearer lamp isn't a brighter one: by the texts `x6k` lights the road
 * best and `x12k` poorly.
 */
export const farol: PecaFarol[] = comIcone("peso", [
  { id: "serie", nome: "Farol de série (halógeno)", preco: 0, nv: 1, cor: "#ffecbe",
    ef: "Luz amarelada de sempre." },
  { id: "x6k", nome: "Farol de xenônio 6.000 K (branco)", preco: 600, nv: 1, cor: "#f4f8ff",
    ef: "Branco de verdade, o que mais clareia a rua." },
  { id: "x8k", nome: "Farol de xenônio 8.000 K (azulado)", preco: 700, nv: 1, cor: "#cfe2ff",
    ef: "Branco com um fundo azul, moda de encontro noturno." },
  { id: "x10k", nome: "Farol de xenônio 10.000 K (azul)", preco: 800, nv: 1, cor: "#7ea6ff",
    ef: "Azul forte: chama atenção de longe, inclusive da polícia." },
  { id: "x12k", nome: "Farol de xenônio 12.000 K (roxo)", preco: 900, nv: 1, cor: "#b48cff",
    ef: "Roxo. Ilumina pouco e aparece em todas as fotos." },
]);

/**
 * The stock row is `serie` here, `original` in `fibra` and `nao` in `saia`, so code that puts a
 * category back to stock can't assume one id for them all. The 9 kg come off high on the car,
 * which the text counts as worth more than the same weight lower down.
 */
export const vidro: Peca[] = comIcone("peso", [
  { id: "serie", nome: "Vidros de série", preco: 0, nv: 1,
    ef: "Vidro temperado, com máquina e tudo." },
  { id: "acrilico", nome: "Vidros de acrílico", preco: 2300, nv: 2,
    ef: "Laterais e traseira em acrílico fumê rebitado: 9 kg a menos, e lá em cima, onde mais pesa." },
]);

/**
 * The rows replace one another and don't add up: `frente` already includes the bonnet, so its 38
 * kg are the whole saving and not 12 + 38. Which classes accept each one is told in the text
 * alone; a change to the class rules must be carried over to these sentences.
 */
export const fibra: Peca[] = comIcone("peso", [
  { id: "original", nome: "Frente original de aço", preco: 0, nv: 1,
    ef: "Capô e para-lamas de aço, aceitos em qualquer classe." },
  { id: "capo", nome: "Capô de fibra", preco: 900, nv: 2,
    ef: "12 kg a menos na frente. A dianteira turbo, a TST e a traseira turbo aceitam." },
  { id: "frente", nome: "Frente inteira de fibra", preco: 3200, nv: 4,
    ef: "Capô, para-lamas e para-choque numa peça que sai na mão: 38 kg a menos na frente. Só na Força Livre e nas classes abertas." },
]);

/** Bodies of the Funny Car. */
export const carroceria: Peca[] = comIcone("peso", [
  { id: "original", nome: "Carroceria original do carro", preco: 0, nv: 1,
    ef: "A lata com que o carro nasceu." },
  { id: "corisco", nome: "Carroceria Corisco (cupê moderno)", preco: 42000, nv: 4,
    ef: "Cupê baixo e liso numa peça só de fibra, que levanta inteira pela frente. Só no chassi do Funny Car." },
  { id: "vendaval", nome: "Carroceria Vendaval (cupê clássico)", preco: 42000, nv: 4,
    ef: "O cupê de capô comprido e traseira curta dos anos de ouro, em fibra. Muda a cara do Funny Car; o tempo é o mesmo." },
]);
