import { ganchos } from "../core";
import {
  aplicaPeca,
  bloqueioInstalar,
  coletorEscAuto,
  compativel,
  marcaPago,
  motorEntraPago,
  motorLevaPago,
  pagoQueSai,
  recalibra,
  somaPagoCarro,
  trocaColetorEscEstoque,
} from "./fit";
import { iconeParte } from "./icons/part-icon";
import { segDoCarro } from "./inspection/car-check";
import { coresGaiolaUi } from "./inspection/cage-colours";
import { passadaOficial } from "./inspection/official-runs";
import { falasKits, migrarKits } from "./inspection/old-safety-items";
import { faltaSegPassada, listaFaltaSeg } from "./inspection/safety-bands";
import { obrasDoDia } from "./panels";
import { comprarPeca, instalaLoja, posInstalar } from "./shop";
import { poliaSuperBox, regulagem3Step, mostraNaOficina, instalaSistemas, renderOficina } from "./window";

export function instalaOficina(): void {
  instalaLoja();
  instalaSistemas();
  Object.assign(ganchos, {
    obrasDoDia,
    comprarPeca,
    posInstalar,
    aplicaPeca,
    bloqueioInstalar,
    coletorEscAuto,
    compativel,
    marcaPago,
    motorEntraPago,
    motorLevaPago,
    pagoQueSai,
    recalibra,
    somaPagoCarro,
    trocaColetorEscEstoque,
    iconeParte,
    coresGaiolaUi,
    segDoCarro,
    faltaSegPassada,
    listaFaltaSeg,
    passadaOficial,
    migrarKits,
    falasKits,
    poliaSuperBox,
    regulagem3Step,
    mostraNaOficina,
    renderOficina,
  } satisfies Partial<typeof ganchos>);
}
