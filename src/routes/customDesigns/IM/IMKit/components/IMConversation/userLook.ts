/** By which people are told apart at a glance: dark enough for a name. */
const colours = ['#b4536b', '#a8632e', '#7a7128', '#3f7d4e', '#2f7a80', '#3d6cae', '#6a5cb0', '#94529c']

/** The same colour for the same person on every phone. */
export function colourOfUser(userID: string) {
  const sum = [...userID].reduce((total, letter) => (total * 31 + letter.charCodeAt(0)) % 9973, 7)
  return colours[sum % colours.length] ?? ''
}

/** A picture of the ring around somebody's portrait. */
export function frameOfUser(userID: string) {
  const ring = `<circle cx="50" cy="50" r="47" fill="none" stroke="${colourOfUser(userID)}" stroke-width="4"/>`
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">${ring}</svg>`
  return `data:image/svg+xml,${encodeURIComponent(picture)}`
}
