const tenta = (teste: (n: Navigator) => boolean): boolean => {
  try {
    return typeof navigator !== "undefined" && teste(navigator);
  } catch {
    return false;
  }
};

/** A phone or a tablet: tablets that call themselves a Mac have more than one touch point. */
export const CEL_MEM = tenta(
  (n) => /Android|iPhone|iPad|iPod|Mobile/i.test(n.userAgent) || (n.maxTouchPoints > 1 && /Mac/.test(n.platform)),
);

/** A phone that reports at most 4 GB of memory. */
export const MEM_BAIXA =
  CEL_MEM && tenta((n) => ((n as Navigator & { deviceMemory?: number }).deviceMemory ?? Infinity) <= 4);
