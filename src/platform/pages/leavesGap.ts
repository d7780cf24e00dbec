/** Where Vue draws nothing in place of a component that fails; a build names its parts by number. */
const drawing = /^(setup function|render function|component update)$|#runtime-(0|1|15)$/
const watching = /^watcher (getter|callback)$|#runtime-(2|3)$/

/**
 * Whether something is missing on the page after a fault. A computed value that fails tells so only whoever reads it
 * first, a watcher perhaps, and is nothing from then on. What else watchers do may fail without harm: a call, for instance.
 */
export const leavesGap = (fault: unknown, source: string) =>
  drawing.test(source) || (fault instanceof TypeError && watching.test(source))
