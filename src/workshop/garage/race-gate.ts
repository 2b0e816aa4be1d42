import { motivoCambio } from "../../powertrain";
import { S } from "../../core";
import { motivoEmpinada, motivoPneu } from "../../save";
import { motivoObra } from "../panels/bodywork-jobs";
import { textoFalta } from "./missing-items";

const motorQuebrado = (car: string): string | null =>
  S?.quebrado[car] ? "Motor quebrado: conserte no Cofre do motor." : null;

function incompleto(car: string): string | null {
  const falta = textoFalta(car);
  return falta ? `Carro incompleto (${falta.toLowerCase()}): monte na Oficina.` : null;
}

/** Why a car of the garage can't run now, or null. Asked before every run; the player hears the first reason. */
export const impedeCorrer = (car: string): string | null =>
  motorQuebrado(car) ??
  incompleto(car) ??
  motivoObra(car) ??
  motivoPneu(car) ??
  motivoEmpinada(car) ??
  motivoCambio(car);
