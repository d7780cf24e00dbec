function decode(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Callers encode the address once or several times; what it carries itself stays encoded. */
export function plainAddress(text: string): string {
  const decoded = decode(text)
  return /^https?:\/\//i.test(text) || decoded === text ? text : plainAddress(decoded)
}
