/*
 * Draws the car from the side on a canvas and writes its predicted run with it, for panels whose
 * settings change either. The drawing reads the live build and tune, while the forecast takes them
 * through copia and runs by way of contaAoVivo. The caller keeps the returned function and calls
 * it after a change; that also renews the stage and the sheet, through hooks in window-state that
 * may be unset.
 */
import { arteDe, desenhaCarro } from "../../../art";
import { CARS } from "../../../catalogue";
import { el, fill, K } from "../../../platform";
import { type PassadaNaPista, passadaNaPista } from "../../../rules";
import { alturaSusp, copia, massaEixos } from "../../../sim";
import { previsaoNoAutodromo } from "../../panels/forecast-line";
import { oficinaDeitada } from "../lying-phone";
import { contaAoVivo, umaVezPorQuadro } from "../live-figures";
import { fichaAtualiza, palcoRedesenha } from "../window-state";
import type { AcertoOf } from "./setting";

const LARG = 560;
const ALT = 210;
const CHAO = 186;
const COR_FUNDO = "#232036";
const COR_CHAO = "#3d3859";
const COR_TEXTO = "#aaa3c0";

/**
 * Takes centimetres and shows whole millimetres: 1.25 reads "+13 mm", -0.5 reads "-5 mm", and zero
 * carries no sign.
 */
const comSinal = (cm: number): string => {
  const mm = Math.round(cm * 10);
  return `${mm > 0 ? "+" : ""}${mm} mm`;
};

function desenha(g: CanvasRenderingContext2D, { id, b, t }: AcertoOf): void {
  g.setTransform(1, 0, 0, 1, 0, 0);
  g.imageSmoothingEnabled = false;
  g.fillStyle = COR_FUNDO;
  g.fillRect(0, 0, LARG, ALT);
  g.fillStyle = COR_CHAO;
  g.fillRect(0, CHAO, LARG, ALT - CHAO);
  const largura = arteDe(id, b)?.size[0];
  if (largura) {
    // From here one unit is K canvas pixels, so pixel positions are divided by K; the 6 added sets
    // the car right of centre.
    g.scale(K, K);
    desenhaCarro(g, id, b, Math.round((LARG / K - largura) / 2) + 6, CHAO / K, { estatico: true });
  }
  const [frente, tras] = alturaSusp(CARS[id], b, t);
  // The labels are placed in canvas pixels, so the scale has to be undone first.
  g.setTransform(1, 0, 0, 1, 0, 0);
  g.font = "16px VT323, monospace";
  g.fillStyle = COR_TEXTO;
  g.fillText(`frente ${comSinal(frente)}`, 420, 20);
  g.fillText(`traseira ${comSinal(tras)}`, 12, 20);
}

/** What the settings of a panel do: the car from the side, and its predicted run. Returns what renews both. */
export function vistaEfeito(c: AcertoOf, extra?: () => string): () => void {
  const { id, b, t } = c;
  const tela = el("canvas", {
    class: "vista-efeito",
    width: LARG,
    height: ALT,
    role: "img",
    "aria-label": "Carro de lado",
  });
  const aviso = el("div", { class: "aviso" });
  // On the phone the same car stands beside the panel, and changes with every setting.
  const comFoto = !oficinaDeitada();
  c.add(comFoto && tela, aviso);

  const diz = (p: PassadaNaPista): void => {
    const { f: frente, total } = massaEixos(id, b, t);
    // Asked again for each result, so the extra sentence follows the current settings.
    const sobra = extra?.();
    fill(
      aviso,
      el("span", { class: "chip" }, "Efeito"),
      el(
        "span",
        { class: "linha-txt" },
        previsaoNoAutodromo(p),
        " ",
        el(
          "span",
          { class: "mut" },
          `${Math.round(total)} kg com piloto (${Math.round((frente / total) * 100)}% na frente).${sobra ? ` ${sobra}` : ""}`,
        ),
      ),
    );
  };
  const conta = contaAoVivo(
    () => passadaNaPista(id, copia(b), copia(t)),
    (p) => p && diz(p),
    () => aviso.isConnected,
  );
  const g = comFoto ? tela.getContext("2d") : null;
  // The car beside the panel is drawn in the frame before.
  const redesenha = umaVezPorQuadro(() => g && desenha(g, c), 1);
  // Put off until the running code has finished, so that the panel can be in the page when the
  // count asks for aviso.isConnected.
  setTimeout(() => {
    if (g) desenha(g, c);
    conta();
  });
  return () => {
    palcoRedesenha?.();
    redesenha();
    conta();
    fichaAtualiza?.();
  };
}
