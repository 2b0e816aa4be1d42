/*
 * Picks one piece of advice for a player whose car has no part left worth its price, and wraps it
 * in a character's notice with a single button. Each candidate is a text, a label and an action,
 * or null when it doesn't apply. The choice is worked out anew on each call from the active
 * missions, the garage and the money.
 */
import { CARS } from "../../catalogue";
import { viajar } from "../../city";
import { brl, S } from "../../core";
import { el } from "../../platform";
import { temModelo, vagasGaragem } from "../../save";
import { abrir, fecharJanela } from "../../shell";
import { ativas } from "../../story";
import { avisoPersonagem, carroLiberado, precoCarro } from "../../workshop";

interface Porta {
  txt: string;
  rotulo: string;
  ir(): void;
}

/** The rest goes into parts. */
const PARTE_DO_CARRO = 0.6;

const naSecretaria = (): void => {
  fecharJanela();
  viajar("autodromo");
};

/** The licence, while its tests wait. */
const carteira = (): Porta | null =>
  ativas().some(({ id }) => id === "lp1_constancia" || id === "lp2_indice")
    ? {
        txt: "Nesse carro não tem mais peça que valha o preço. Falta a sua carteira de piloto: os testes são na Secretaria do Autódromo.",
        rotulo: "Ir ao Autódromo",
        ir: naSecretaria,
      }
    : null;

/** The best car that leaves money for its parts. */
function segundoCarro(): Porta | null {
  // A full garage rules out another car, however much money there is.
  if (S.owned.length >= vagasGaragem()) return null;
  // With R$ 10,000 the limit is R$ 6,000; the dearest model within it comes first, and `car` is
  // undefined when none passes.
  const [car] = Object.keys(CARS)
    .filter((id) => carroLiberado(id) && !temModelo(id) && precoCarro(id) <= PARTE_DO_CARRO * S.money)
    .toSorted((x, y) => precoCarro(y) - precoCarro(x));
  return car
    ? {
        txt: `Nesse carro não tem mais peça que valha o preço. Comece outro: o ${CARS[car].nome} sai por ${brl(precoCarro(car))} e sobra para preparar.`,
        rotulo: "Ver na Concessionária",
        ir: () => abrir("concessionaria"),
      }
    : null;
}

const outraCategoria = (): Porta => ({
  txt: "Nesse carro não tem mais peça que valha o preço. Corra em outra categoria: o Brasileiro de Arrancada tem uma para cada tipo de carro.",
  rotulo: "Ir ao Autódromo",
  ir: naSecretaria,
});

/** What the money is for once the car is finished. */
export function outraPorta(): HTMLElement {
  // Order is priority: the last one never returns null, so there is always something to
  // destructure.
  const { txt, rotulo, ir } = carteira() ?? segundoCarro() ?? outraCategoria();
  return avisoPersonagem("seu_ze", "Seu Zé Graxa", txt, [
    el("div", { class: "fila" }, el("button", { class: "btn", type: "button", onclick: ir }, rotulo)),
  ]);
}
