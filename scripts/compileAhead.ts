import type { Plugin } from 'vite'

const mark = '//# allFunctionsCalledOnLoad\n'
const isOwnCode = (id: string) => /\/src\/.*\.(ts|vue)\b/.test(id)

/**
 * Chrome compiles a file that begins with this mark while it loads, in place of each function when it is first called:
 * that is when somebody has tapped. Packages in files of their own bring much that nobody calls.
 */
export function compileAhead(): Plugin {
  return {
    name: 'compile-ahead',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, files) {
        for (const file of Object.values(files))
          if (file.type === 'chunk' && file.moduleIds.some(isOwnCode)) file.code = mark + file.code
      },
    },
  }
}
