// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca } from "./record";

/**
 * `Dir` keeps the steering wheel apart from `volante`, a separate category that the catalogue
 * takes from the engine parts. By its text `esportivo` leaves the car's pace alone.
 */
export const volanteDir: Peca[] = comIcone("volante_dir", [
  { id: "serie", nome: "Volante de série", preco: 0, nv: 1,
    ef: "Grande e fino, com a buzina no meio." },
  { id: "esportivo", nome: "Volante esportivo de três raios", preco: 350, nv: 1,
    ef: "Menor e mais grosso, com três raios furados. Aparece pela janela; o carro anda igual." },
  { id: "competicao", nome: "Volante de competição com engate rápido", preco: 900, nv: 2,
    ef: "Solta com um puxão para você entrar e sair pela gaiola. Fundo e forrado de camurça." },
]);

/**
 * The texts promise looks and less glare, with no weight or power. The id `fibra` is a dashboard
 * here, unrelated to the category `fibra`.
 */
export const painelInt: Peca[] = comIcone("painel_int", [
  { id: "serie", nome: "Painel de série", preco: 0, nv: 1,
    ef: "Plástico de fábrica, com porta-luvas e rádio." },
  { id: "liso", nome: "Painel liso de competição", preco: 600, nv: 2,
    ef: "Uma chapa preta fosca com o quadro de relógios e as chaves. Nada reflete no para-brisa." },
  { id: "fibra", nome: "Painel de fibra", preco: 1800, nv: 3,
    ef: "Peça única em fibra aparente, feita sob medida. Bonito até desligado." },
]);

/**
 * A category apart from `peso` so that the two can be fitted together: with `p60` the car loses 60
 * + 25 = 85 kg.
 */
export const alivioCab: Peca[] = comIcone("alivio", [
  { id: "nao", nome: "Cabine completa", preco: 0, nv: 1,
    ef: "Carpete, forros de porta e banco do carona." },
  { id: "sim", nome: "Alívio de cabine (−25 kg)", preco: 400, nv: 1,
    ef: "Saem carpete, forros e o banco do carona: 25 kg a menos, e a lata fica à mostra pela janela. Soma com o Alívio de peso." },
]);
