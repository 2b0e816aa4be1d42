/** The page is being closed or put away: what is sent now has to outlive it. */
export let saindo = false;

/** Ahead of everybody who has something to say at that moment. */
export function vigiaSaida(): void {
  window.addEventListener(
    "pagehide",
    () => {
      saindo = true;
    },
    true,
  );
  window.addEventListener(
    "pageshow",
    () => {
      saindo = false;
    },
    true,
  );
}
