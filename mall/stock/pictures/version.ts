/**
 * Picks a background colour by the digit in a name and fills a fixed SVG header with it.
 */
const colours = ['#f54b4a', '#4985e9', '#aa4df1', '#1eb83d', '#ff508c']

const rocket =
  '<g transform="translate(470 104) rotate(38)" fill="#fff"><path d="M0-58c26 20 34 52 26 92h-52c-8-40 0-72 26-92Z"/><path d="M-26 8-46 42l22-6M26 8l20 34-22-6" opacity=".75"/><path d="M-12 42h24L0 74Z" opacity=".55"/><circle cy="-6" r="10" fill="#0003"/></g>'

const closeMark =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round"><circle cx="32" cy="32" r="29"/><path d="m22 22 20 20m0-20L22 42"/></svg>'

/** The head of the update page in one of its looks, and its close mark. */
export function versionPicture(name: string) {
  // 'style1' is index 0. A name of another form gives NaN, and 0 or 6 to 9 miss the list; either
  // way the result is undefined and the close mark is returned.
  const colour = colours[Number(/^style(\d)$/.exec(name)?.[1]) - 1]
  if (!colour) return closeMark
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 580 276"><rect width="580" height="276" fill="${colour}"/><circle cx="500" cy="40" r="190" fill="#fff" opacity=".12"/><circle cx="40" cy="290" r="120" fill="#fff" opacity=".1"/>${rocket}</svg>`
}
