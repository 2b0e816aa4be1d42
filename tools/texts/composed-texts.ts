/** Texts that no source holds in one piece, by the room that puts them together out of single words. */
export const COMPOSTOS: Readonly<Record<string, readonly string[]>> = {
  sim: ["Dia", "Noite"].flatMap((quando) =>
    [
      quando === "Dia" ? "frio" : "fria",
      quando === "Dia" ? "ameno" : "amena",
      "de calor",
      "de garoa",
      "de chuva forte",
    ].map((como) => `${quando} ${como}`),
  ),
};
