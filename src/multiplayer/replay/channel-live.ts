/** A message can be sent through this channel now. */
export function canalOk(ch: { state: string; conectado: boolean } | null | undefined): boolean {
  return !!ch && navigator.onLine !== false && ch.state === "joined" && ch.conectado;
}
