import { esquecerCarro } from "./forget-car";
import { CARS, CATS_DO_MOTOR, normColetorEsc, PARTS, part } from "../../catalogue";
import { type Build, ganchos, S } from "../../core";
import { novaUnidade, rodasTidas, type Unidade } from "../../save";
import { abrir, type ArgsJanela, refresh } from "../../shell";
import { nota } from "../panels/notice";
import { custoDoCarro, marcaPago, pecasDe } from "../fit";
import { catDaFalta, motorDoBuild, tetoMotor, valorSolta } from "./car-value";

/** Never booked as paid parts of a car. */
export const NAO_VAI_NA_VENDA = ["motor", "bloco", "roda", "tinta", "gp", "ga", "paint"];

interface PecaComprada {
  cat: string;
  id: string;
  v: number;
}

/** Parts of a car just bought that are worth something by themselves, in the build's order. */
function pecasCompradas(b: Build, faltam: readonly string[]): PecaComprada[] {
  const fora = new Set([...NAO_VAI_NA_VENDA, ...faltam, ...(faltam.includes("motor") ? CATS_DO_MOTOR : [])]);
  return Object.entries(pecasDe(b)).flatMap(([cat, id]) => {
    const peca = Object.hasOwn(PARTS, cat) && !fora.has(cat) ? part(cat, id) : undefined;
    return peca?.preco && !peca.servico && !peca.consumivel ? [{ cat, id: peca.id, v: valorSolta(peca) }] : [];
  });
}

/** Splits what a car cost into the shares of its engine, its parts and its body, which together make the price. */
export function registraCompraCarro(car: Unidade, preco: number): void {
  if (!S || !(car in CARS)) return;
  const b = S.builds[car];
  const faltam = (b.falta ?? []).map(catDaFalta);
  const pecas = pecasCompradas(b, faltam);
  let resta = Math.max(0, Math.round(preco));
  const tira = (v: number): number => {
    const parte = Math.min(resta, Math.max(0, v));
    resta -= parte;
    return parte;
  };
  const doMotor = pecas.filter(({ cat }) => CATS_DO_MOTOR.includes(cat)).reduce((soma, { v }) => soma + v, 0);
  const motor = faltam.includes("motor") ? 0 : tira(tetoMotor(motorDoBuild(car, b, {}, S.quebrado[car])) - doMotor);
  delete S.pagos?.[car];
  for (const { cat, id, v } of pecas) marcaPago(car, cat, id, tira(v));
  Object.assign(custoDoCarro(car), { lata: resta, motor });
}

/** Rims that come with a car are the player's: other cars may wear them too. */
export function ganhaRodas(...rodas: (string | undefined)[]): void {
  for (const roda of rodas) if (roda && !rodasTidas().includes(roda)) rodasTidas().push(roda);
}

/** A car joins the garage with that build, clean of whatever a sold car left under its id. */
export function entraNaGaragem(modelo: string, b: Build): Unidade {
  const id = novaUnidade(modelo);
  esquecerCarro(id);
  S.owned.push(id);
  S.builds[id] = b;
  // The header that a factory turbo needs: loading the game would bring it all the same.
  normColetorEsc(id, b);
  return id;
}

/** What is done next, is done to the car just bought. */
export const notaDeUso = (): HTMLElement =>
  nota(`Ele passa a ser o carro em uso. Para voltar ao ${CARS[S.cur].nome}: Meus carros.`);

/** After a purchase: the scenes that it brought, then the window they interrupted. */
export function depoisDaCompra(janela: string, args?: ArgsJanela): void {
  if (ganchos.fila?.length) ganchos.tocarFila?.(() => abrir(janela, args));
  else refresh();
}
