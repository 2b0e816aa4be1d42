import { renderDesmanche } from "./garage/junkyard/junkyard-window";
import { listaCaixas } from "./shop/gearbox-list";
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
import { valorVendaCarro } from "./garage/car-value";
import { renderConcessionaria } from "./garage/dealership/dealership";
import { controleMotorLivre } from "./garage/idling/engine-controls";
import { desligarMotorLivre, motorLivre, tickMotorLivre } from "./garage/idling/free-engine";
import { vagasExtra } from "./garage/slots/extra-slots";
import { painelMontar } from "./garage/swap/assembly-pane";
import { painelTrocaMotor } from "./garage/swap/swap-pane";
import { renderGaragem } from "./garage/window/garage-window";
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
    renderDesmanche,
    listaCaixas,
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
    controleMotorLivre,
    desligarMotorLivre,
    motorLivreAtivo: () => motorLivre,
    painelMontar,
    painelTrocaMotor,
    renderConcessionaria,
    renderGaragem,
    tickMotorLivre,
    vagasExtra,
    valorVendaCarro,
  } satisfies Partial<typeof ganchos>);
}
