const patienceMs = 1000

/** Settles when the phone has drawn what there is, or is busy for long: for what nobody waits for. Safari can't tell. */
export function whenIdle() {
  return new Promise<void>((resolve) => {
    if ('requestIdleCallback' in window) requestIdleCallback(() => resolve(), { timeout: patienceMs })
    else setTimeout(resolve)
  })
}
