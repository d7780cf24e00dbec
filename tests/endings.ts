const endings: (() => unknown)[] = []

/** For what a test opens: a hook would hold for the first test file of a worker only, since the files share modules. */
export function whenTestEnds(end: () => unknown) {
  endings.push(end)
}

export async function endTest() {
  for (const end of endings.splice(0)) await end()
}
