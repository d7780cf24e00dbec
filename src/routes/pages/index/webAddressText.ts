import { decodeText } from '@/platform/decodeText'

/** Callers encode the address once or several times; what it carries itself stays encoded. */
export function plainAddress(text: string): string {
  const decoded = decodeText(text)
  return /^https?:\/\//i.test(text) || decoded === text ? text : plainAddress(decoded)
}
