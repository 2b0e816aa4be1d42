import { ANIM_CENA, type AtorDeCena, animX, FAIXAS_ANIM } from "./stage-animation";
import { arteDe, carroDeCenaPintado, drawCar, luzesCarroCen } from "../../art";
import type { Contexto } from "../../platform";
import type { EstadoCena } from "../../core";
import { perspectivaLa } from "../../race";
import { VW, sprBrilho } from "../../shell";
import { estadoCena } from "../../venues";

/** Turn of the wheels in one frame, rad. */
const GIRO = 0.35;
/** Pitch of a car that pulls away, and of one that backs up, rad. */
const ARRANCA = 0.03;
const DA_RE = -0.02;

/** A headlight flash: how long one takes, and how long of it is lit, s. */
const PISCADA = 0.36;
const ACESO = 0.2;

const FAROL = "#ffe9a8";

function piscaFarol(g: Contexto, { pisca, nPisca = 0 }: AtorDeCena, frente: number, y: number): void {
  const t = pisca === undefined ? -1 : ANIM_CENA.t - pisca;
  if (t < 0 || t >= nPisca * PISCADA || t % PISCADA >= ACESO) return;
  g.save();
  g.globalCompositeOperation = "lighter";
  g.drawImage(sprBrilho(FAROL, 30, 0.8), frente - 30, y - 30);
  g.globalAlpha = 0.6;
  g.drawImage(sprBrilho(FAROL, 60, 0.5), frente - 60, y - 60);
  g.restore();
}

function desenhaAtor(g: Contexto, a: AtorDeCena, est: EstadoCena): void {
  const arte = arteDe(a.id, a.b);
  if (!arte || !carroDeCenaPintado(g, a.id, a.b)) return;
  const [w, h] = arte.size;
  const { t } = ANIM_CENA;
  const chao = FAIXAS_ANIM[a.faixa];
  const x = Math.round(animX(a, t) * VW - w / 2);
  const anda = !!a.dur && t - a.t0 < a.dur;
  const paraFrente = a.x1 >= a.x0;
  if (anda) a.ang += paraFrente ? GIRO : -GIRO;
  const pitch = anda ? (paraFrente ? ARRANCA : DA_RE) : 0;

  const desenha = (): void => {
    drawCar(g, a.id, a.b, x, chao, { wheelAng: a.ang, pitch, ...(a.alt && { alt: a.alt }) });
    if (a.farol) luzesCarroCen(g, x, chao, arte, est, !anda);
    piscaFarol(g, a, x + w - 4, chao - Math.max(14, Math.round(0.3 * h)));
  };
  if (a.faixa === "la") perspectivaLa(g, x + w, chao, desenha);
  else desenha();
}

/** The cars that drive through the scene: the far lane first. */
export function desenhaAtores(g: Contexto): void {
  const est = ANIM_CENA.est ?? estadoCena({});
  const atores = Object.values(ANIM_CENA.atores);
  for (const faixa of ["la", "ca"] as const) {
    for (const a of atores) if (a.faixa === faixa) desenhaAtor(g, a, est);
  }
}
