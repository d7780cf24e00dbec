/** What a URI-encoded text says; one that isn't well encoded stays as it came. */
export function decodeText(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
