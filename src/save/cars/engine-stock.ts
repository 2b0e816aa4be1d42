import { type Build, S } from "../../core";
import { condDe } from "./condition";
import type { Quebra } from "../records";
import { buildOf } from "./build-access";
import { CATS_DO_MOTOR, rotuloMotorDe, famDe, motorDeFam, part, PARTS } from "../../catalogue";

/** An engine that the player owns outside a car, with the parts, wear and settings that travel with it. */
export interface MotorTido {
  uid: string;
  fam: string;
  bloco: string;
  cabecote: string;
  internos: string;
  comando: string;
  tampa: string;
  polias: string;
  coletor: string;
  /** Timing belt; only engines that were taken out of a car carry one. */
  correia?: string;
  /** Condition by category, 0 to 100; a missing one counts as new. */
  cond: Record<string, number>;
  quebrado: Quebra | null;
  origem: "novo" | "loja" | "usado" | "retirado";
  /** The car that it was taken out of. */
  de?: string;
  /** Cam pulley offsets and switch-over speed. */
  cmd?: { adm: number; esc: number; vtec: number | null };
  /** Money paid for the engine, and for its parts. */
  pago?: number;
  pagos?: Record<string, { id: string; v: number }>;
}

declare module "../../core/records" {
  interface Save {
    /** Engines waiting in the garage, in order of arrival. */
    motores?: MotorTido[];
  }
}

export const motoresTidos = (): MotorTido[] => (S.motores ??= []);

let feitos = 0;

export const uidMotor = (): string => `m${Date.now().toString(36)}${(feitos++).toString(36)}`;

export const novoMotor = (
  fam: string,
  o: { bloco?: string; origem?: MotorTido["origem"]; pecas?: Partial<MotorTido> } = {},
): MotorTido => ({
  uid: uidMotor(),
  fam,
  bloco: o.bloco ?? motorDeFam(fam).blocoPadrao,
  cabecote: "serie",
  internos: "serie",
  comando: "serie",
  tampa: "original",
  polias: "serie",
  coletor: "original",
  cond: {},
  quebrado: null,
  origem: o.origem ?? "novo",
  ...o.pecas,
});

function regulagemDoComando(b: Build): MotorTido["cmd"] {
  const { cmdAdm, cmdEsc, vtecRpm } = b;
  return cmdAdm || cmdEsc || vtecRpm ? { adm: cmdAdm || 0, esc: cmdEsc || 0, vtec: vtecRpm || null } : undefined;
}

/** The engine that is in a car now, as it would stand in the stock. */
export function motorDoCarro(car: string): MotorTido {
  const b = buildOf(car);
  const cmd = regulagemDoComando(b);
  const pecas = b as unknown as Record<string, string>;
  return {
    ...novoMotor(famDe(car, b)),
    ...Object.fromEntries(CATS_DO_MOTOR.map((cat) => [cat, pecas[cat]])),
    cond: Object.fromEntries(CATS_DO_MOTOR.map((cat) => [cat, condDe(car, cat)])),
    quebrado: S.quebrado[car] ?? null,
    origem: "retirado",
    de: car,
    ...(cmd && { cmd }),
  };
}

export const nomeMotor = (m: MotorTido): string => rotuloMotorDe(m.fam, m.bloco, m.cabecote);

/** The engine is as good as its worst vital part. */
export const condMotor = (m: MotorTido): number =>
  Math.round(Math.min(...["bloco", "internos", "comando", "cabecote"].map((cat) => m.cond[cat] ?? 100)));

const precoDe = (cat: string, id: string | undefined): number => part(cat, id)?.preco ?? 0;

/** What an engine like this costs new, in reais. */
export function precoMotorNovo(m: MotorTido): number {
  const completos = PARTS.motor.filter((p) => p.motor === m.fam);
  const igual = completos.find((p) => p.bloco === m.bloco);
  if (igual) return igual.preco;
  const { blocoPadrao, preco } = motorDeFam(m.fam);
  const referencia = completos.find((p) => p.bloco === blocoPadrao) ?? completos[0];
  if (!referencia) return preco + precoDe("bloco", m.bloco);
  return referencia.preco + Math.max(0, precoDe("bloco", m.bloco) - precoDe("bloco", referencia.bloco));
}

/** What a buyer pays for the engine with its parts. */
export function valorMotor(m: MotorTido): number {
  const pecas = ["cabecote", "internos", "comando", "tampa", "polias", "coletor"] as const;
  const novo = precoMotorNovo(m) + pecas.reduce((soma, cat) => soma + precoDe(cat, m[cat]), 0);
  const usado = novo * 0.45 * (0.35 + (0.65 * condMotor(m)) / 100);
  return Math.round((m.quebrado ? usado / 2 : usado) / 50) * 50;
}
