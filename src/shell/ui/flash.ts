const CONTORNO = { outline: ["var(--px) solid var(--ambar)", "var(--px) solid transparent"], outlineOffset: "2px" };

/** Shows somebody who was sent here what to press. */
export const chamaOlho = (onde: Element): void => void onde.animate(CONTORNO, { duration: 500, iterations: 4 });
