import { distCatGc, nomeCatGc } from "../../events";

/** The classes' names are those of the offline championships; only Street runs without an index here. */
export const nomeDoGrupo = (grupo: string): string => (grupo === "sl" ? "Street" : nomeCatGc(grupo));

export const distDoGrupo = (grupo: string): string => `${distCatGc(grupo)} m`;

/** "sáb., 26/09, 21:00"; a text that is no date stays. */
export function quando(data: string | null): string {
  const d = new Date(data ?? "");
  if (Number.isNaN(d.getTime())) return data ?? "";
  return d.toLocaleString("pt-BR", {
    weekday: "short",
    day: "2-digit",
    month: "2-digit",
    hour: "2-digit",
    minute: "2-digit",
  });
}

const MINUTO = 60_000;

/** How long until then. */
export function falta(data: string | null): string {
  const minutos = Math.floor((Date.parse(data ?? "") - Date.now()) / MINUTO);
  if (!(minutos >= 0)) return "encerrado";
  const horas = Math.floor(minutos / 60);
  if (horas >= 48) return `${Math.floor(horas / 24)} dias`;
  return horas ? `${horas} h ${minutos % 60} min` : `${minutos} min`;
}

export const comTag = (nome: string, sigla: string | null): string => (sigla ? `${nome} [${sigla}]` : nome);
