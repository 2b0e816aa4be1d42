// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca } from "./record";

// The inspection counts the level of a part by its position in these lists.

export const para: Peca[] = comIcone("freio", [
  { id: "nao", nome: "Sem paraquedas", preco: 0, nv: 1,
    ef: "Depois da linha, só o freio segura o carro." },
  { id: "simples", nome: "Paraquedas simples", preco: 1500, nv: 3,
    ef: "Abre depois da chegada e tira a velocidade antes do fim da pista. Obrigatório abaixo de 6,40 s ou acima de 200 km/h nos 201 m. Pesa 9 kg." },
  { id: "duplo", nome: "Paraquedas duplo", preco: 2600, nv: 4,
    ef: "Dois panos: se um embola, o outro abre. Obrigatório abaixo de 5,50 s ou acima de 240 km/h nos 201 m. Pesa 14 kg." },
]);

/**
 * The order runs from no cage to the strongest, so positions 0 to 3 are the levels: "santo" is 1,
 * "a" is 2, "b" is 3. Track-only cars take "b" alone, by that id. Time limits and weights stand
 * only in the player's text, as the rows have no field for them.
 */
export const gaiola: Peca[] = comIcone("mola", [
  { id: "nao", nome: "Sem gaiola", preco: 0, nv: 1,
    ef: "Só a lata entre você e o chão. Dá para andar devagar." },
  { id: "santo", nome: "Santo-antônio", preco: 1200, nv: 2,
    ef: "Um arco atrás do banco, com duas escoras. Obrigatório abaixo de 7,35 s ou acima de 175 km/h nos 201 m. Pesa 16 kg e já firma o carro." },
  { id: "a", nome: "Gaiola modelo A", preco: 3500, nv: 3,
    ef: "Arco na frente, arco atrás e barras nas portas. Obrigatória abaixo de 6,40 s ou acima de 200 km/h nos 201 m. Pesa 28 kg; a carroceria torce bem menos." },
  { id: "b", nome: "Gaiola modelo B (reforçada)", preco: 6000, nv: 4,
    ef: "Tubo mais grosso, cruzes no teto e nas portas, amarrada na suspensão. Obrigatória abaixo de 5,50 s ou acima de 240 km/h nos 201 m. Pesa 40 kg." },
]);

/**
 * Each row names its own picture, because the two lower kits show "cabos" and the two upper ones
 * "alivio". All four are offered from garage level 1, so price alone separates them. Position is
 * the level here too: a row put between "basico" and "inter" would push "inter" from 2 to 3 and
 * "completo" from 3 to 4. New kits therefore can't be slotted in by price without shifting the
 * levels above.
 */
export const kitSeg: Peca[] = [
  { id: "nao", nome: "Sem kit de segurança", preco: 0, nv: 1, icone: "cabos",
    ef: "Cinto de fábrica e fé. A vistoria deixa passar só carro lento." },
  { id: "basico", nome: "Kit de segurança básico", preco: 700, nv: 1, icone: "cabos",
    ef: "Cinto de cinco pontos e extintor. Obrigatório abaixo de 8,50 s ou acima de 150 km/h nos 201 m." },
  { id: "inter", nome: "Kit de segurança intermediário", preco: 1700, nv: 1, icone: "alivio",
    ef: "Soma o banco concha e a chave geral ao kit básico. Obrigatório abaixo de 7,35 s ou acima de 175 km/h nos 201 m." },
  { id: "completo", nome: "Kit de segurança completo", preco: 2900, nv: 1, icone: "alivio",
    ef: "Tudo do intermediário mais macacão antichama, luvas e sapatilhas. Obrigatório abaixo de 6,40 s ou acima de 200 km/h nos 201 m, e sempre na Força Livre, no Funny Car e no Dragster." },
];
