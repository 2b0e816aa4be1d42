import { type Build, ganchos, S } from "../../core";
import type { Unidade } from "../../save";
import { refresh, toast } from "../../shell";
import type { AvisoPre } from "../hooks";
import { ARREF, arrefDe, motorAr } from "../../sim";
import { encheAgua } from "./cooling-panels";
import { esfriarNoBox, nivelAgua, nivelOleo, termoGuardado } from "./saved-heat";

/** Coolant levels under which the card warns, and warns of danger. */
const POUCA = 0.6;
const QUASE_SECO = 0.3;
/** An engine that starts hotter boils before the finish, °C. */
const QUENTE = 98;

const porCento = (parte: number): string => `${Math.round(parte * 100)}%`;

const avisoQuente = (id: Unidade, graus: number): AvisoPre => [
  "al",
  `Motor a ${Math.round(graus)} °C: se largar assim ele ferve antes.`,
  {
    t: "Esfriar no box",
    pri: true,
    fn: () => {
      esfriarNoBox(id);
      ganchos.somUi?.("ok");
      toast("Motor na temperatura certa de novo.", "ok");
      refresh();
    },
  },
];

/** Water that is missing, or doesn't stay in. */
export function avisosDaAgua(id: Unidade, b: Build): (readonly ["pe" | "al", string])[] {
  if (motorAr(id, b)) return [];
  const agua = nivelAgua(id);
  const avisos: (readonly ["pe" | "al", string])[] = [];
  if (agua < POUCA) {
    avisos.push([
      agua < QUASE_SECO ? "pe" : "al",
      `Reservatório de água com ${porCento(agua)}: o motor vai esquentar rápido. Complete na Oficina, em Arrefecimento e óleo.`,
    ]);
  }
  if (termoGuardado(id)?.mang) {
    avisos.push([
      "pe",
      "Mangueira do radiador estourada: a água não fica no motor. Troque na Oficina, em Arrefecimento e óleo.",
    ]);
  }
  return avisos;
}

/** What the pre-race card says of water, oil and heat. */
export function avisosArref(id: Unidade, b: Build): AvisoPre[] {
  // Between two heats nobody has time for the workshop. One filling puts both right.
  const avisos: AvisoPre[] = avisosDaAgua(id, b).map(([tom, texto], i, { length }) => [
    tom,
    texto,
    i === length - 1 ? { ...encheAgua(id), pri: tom === "pe" } : null,
  ]);
  const ar = motorAr(id, b);
  const t = termoGuardado(id);
  const oleo = nivelOleo(id);
  if (oleo * 100 < ARREF.velho) {
    avisos.push([
      "al",
      `Óleo com ${porCento(oleo)}: velho e baixo, a pressão cai. Troque na Oficina, em Arrefecimento e óleo.`,
    ]);
  }
  if (t?.dia === S.dia && t.a && t.a > QUENTE) avisos.push(avisoQuente(id, t.a));
  if (!ar && arrefDe(id, b).radiador === "nenhum") {
    avisos.push([
      "al",
      "Sem radiador: só a água do bloco. Aguenta uma passada curta; no burnout e no 2-step esquenta rápido.",
    ]);
  }
  return avisos;
}
