import { cyrb53, type Save } from "../../core";
import { store } from "./store";

/**
 * The seal tells a save that only the game wrote from one changed outside it. Salt and seed travel with the game:
 * they are a hint against tampering, never a proof. Every build that must read the others' saves shares them.
 */
const SAL = "pedra-alta:201m:poeira-boa";
const SEMENTE = 47;

const SELO_V = 2;

/** From this instant (midnight at UTC−3) an unsealed or stale save counts as edited wherever it comes from. */
export const SELO_OBRIGATORIO = Date.UTC(2027, 0, 1, 3);

const MAX_SELADOS = 40;

export const hashSelo = (texto: string): string => cyrb53(texto, SEMENTE).toString(36);

const hashOuNada = (texto: () => string): string => {
  try {
    return hashSelo(texto());
  } catch {
    return "";
  }
};

/** The seal of earlier builds: compared on reading, never written. */
export const seloDe = (s: Save): string =>
  hashOuNada(() => {
    const { vagas, vip } = s as { vagas?: unknown; vip?: unknown };
    const campos = [s.money, s.diamantes, s.dia, s.criado, s.salvoEm || 0, s.owned, s.builds, s.estoque, vagas, vip];
    return SAL + JSON.stringify([...campos, s.editado ? 1 : 0]);
  });

/** Covers every field in its stored order, so no code may rebuild a save with its fields in another order. */
export const seloDe2 = (s: Save): string =>
  hashOuNada(() => `${SAL}|v2|${JSON.stringify({ ...s, selo: undefined, seloEm: undefined, seloV: undefined })}`);

let lidos: number[] | null = null;

/** Creation stamps of the saves that this device has sealed, the oldest first. */
export function selados(): number[] {
  if (!lidos) {
    const guardados = store.get<unknown>("selados", []);
    lidos = Array.isArray(guardados) ? guardados : [];
  }
  return lidos;
}

/** The store is read again on the next use. */
export const esqueceSelados = (): void => {
  lidos = null;
};

/** Remembers that this device has sealed the game created at that time. */
export function marcaSelado(criado: number | undefined): void {
  const lista = selados();
  if (!criado || lista.includes(criado)) return;
  lista.push(criado);
  lista.splice(0, lista.length - MAX_SELADOS);
  store.set("selados", lista);
}

/** Seals the record itself. */
export function sela(s: Save): void {
  s.seloEm = s.salvoEm || 0;
  s.seloV = SELO_V;
  s.selo = seloDe2(s);
}

/** The seal belongs to this very content. */
export const seloConfere = (s: Save): boolean =>
  !!s.selo && (s.seloEm || 0) === (s.salvoEm || 0) && s.selo === (s.seloV === SELO_V ? seloDe2(s) : seloDe(s));

export function marcaEditado(s: Save): void {
  s.editado = true;
  s.editadoEm = Date.now();
}

/** Marks a save that was changed outside the game. It never refuses one: only online play looks at the mark. */
export function confereSelo(s: Save): Save {
  const noPrazo = (s.seloEm || 0) === (s.salvoEm || 0);

  if (s.seloV === SELO_V && s.selo && s.selo === seloDe(s) && noPrazo) {
    if (s.editado) {
      delete s.editado;
      delete s.editadoEm;
      s.desmarcadoBeta = Date.now();
    }
    return s;
  }
  if (s.editado) return s;

  const exigeSelo = selados().includes(s.criado) || Date.now() >= SELO_OBRIGATORIO;
  if (!s.selo) {
    if (exigeSelo || s.seloEm !== undefined || s.seloV !== undefined) marcaEditado(s);
  } else if (!noPrazo) {
    if (exigeSelo) marcaEditado(s);
  } else if (s.selo !== (s.seloV === SELO_V ? seloDe2(s) : seloDe(s))) {
    marcaEditado(s);
  }
  return s;
}
