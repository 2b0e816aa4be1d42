export {};

/** What `i18n` asks of the rooms below. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Draws everything that holds a text anew, after the language changed. */
    redesenhaTextos?(): void;
    /** The made-up drivers who go by a nickname. */
    pilotosComApelido?(): readonly { primeiro: string; apelido: string; ela: boolean }[];
  }
}
