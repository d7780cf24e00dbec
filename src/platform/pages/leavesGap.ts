/** Where Vue draws nothing in place of a component that fails; a build names its parts by number. */
export const leavesGap = /^(setup function|render function|component update)$|#runtime-(0|1|15)$/
