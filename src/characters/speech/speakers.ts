import { ganchos, S, MAN } from "../../core";
import { el } from "../../platform";
import { charRet } from "../../shell";
import { arteAosPoucos } from "../pictures/pictures";

export interface QuemFala {
  nome: string;
  /** Address of the portrait; null for none. */
  ret: string | null;
  /** A name that no translation may touch. */
  proprio?: boolean;
}

/** Portrait of a character. A mood without a picture shows the usual face. */
export const retratoDe = (id: string): string => ganchos.charRetGerada?.(id) ?? charRet(id.split(":")[0]);

/** A portrait on the page, painted between the frames unless it is kept. Its square place is there before it. */
export function fotoDoRosto(id: string, classe?: string): HTMLImageElement {
  const foto = el("img", { class: classe, alt: "", style: { aspectRatio: "1" } });
  const poe = (endereco: string | null): void => {
    foto.src = endereco ?? charRet(id.split(":")[0]);
  };
  const pronto = ganchos.charRetGerada ? arteAosPoucos(id, "retrato", poe) : null;
  if (pronto !== undefined) poe(pronto);
  return foto;
}

/** Who speaks a line: "voce", or a character with a mood behind a colon. */
export function charInfo(id: string): QuemFala {
  if (id === "voce") return { nome: S?.piloto.apelido ?? "Você", ret: retratoDe("voce"), proprio: true };
  const [velho, ...humor] = id.split(":");
  const quem = ganchos.idPersonagem?.(velho) ?? velho;
  const ret = (): string | null => retratoDe([quem, ...humor].join(":"));
  const doElenco = MAN?.chars.find((c) => c.id === quem);
  const daEquipe = ganchos.nomeZardel?.(quem);
  if (doElenco) return { nome: doElenco.name, ret: ret(), proprio: !!daEquipe };
  if (daEquipe) return { nome: daEquipe, ret: ret(), proprio: true };
  return { nome: velho, ret: null };
}
