import { ganchos, S, MAN } from "../../core";
import { charRet } from "../../shell";

export interface QuemFala {
  nome: string;
  /** Address of the portrait; null for none. */
  ret: string | null;
  /** A name that no translation may touch. */
  proprio?: boolean;
}

/** Portrait of a character. A mood without a picture shows the usual face. */
export const retratoDe = (id: string): string => ganchos.charRetGerada?.(id) ?? charRet(id.split(":")[0]);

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
