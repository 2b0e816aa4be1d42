/** What decides whether a browser throws this game's storage away when the tab closes. */
export interface Moldura {
  /** The page is inside a frame. */
  emMoldura: boolean;
  /** Origin of the outermost page, "" when unknown. */
  origemDeFora: string;
  origem: string;
  identificacao: string;
  toques: number;
}

const OUTROS_NAVEGADORES = /Chrome|Chromium|CriOS|FxiOS|EdgiOS|Edg\/|OPR\/|Android/;

const ehAppleDeMao = (m: Moldura): boolean =>
  /iPhone|iPad|iPod/.test(m.identificacao) || (/Macintosh/.test(m.identificacao) && m.toques > 1);

const ehSafari = (m: Moldura): boolean => /Safari\//.test(m.identificacao) && !OUTROS_NAVEGADORES.test(m.identificacao);

/** Apple's browsers do it to a page framed by another site. */
export const armazemSome = (m: Moldura): boolean =>
  m.emMoldura && m.origemDeFora !== m.origem && (ehAppleDeMao(m) || ehSafari(m));

export function molduraDaPagina(): Moldura {
  let emMoldura = true;
  try {
    emMoldura = window.top !== window;
  } catch {
    // A page that may not even ask is framed by another site.
  }
  return {
    emMoldura,
    origemDeFora: origemDeFora(),
    origem: location.origin,
    identificacao: navigator.userAgent,
    toques: navigator.maxTouchPoints ?? 0,
  };
}

function origemDeFora(): string {
  const ancestrais = location.ancestorOrigins;
  if (ancestrais) return ancestrais[ancestrais.length - 1] ?? "";
  try {
    return new URL(document.referrer).origin;
  } catch {
    return "";
  }
}
