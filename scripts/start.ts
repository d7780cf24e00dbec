/** Starts the app and the demo mall in one process: npm start, or npm start -- --host for a phone in the same network. */
import { parseArgs } from 'node:util'
import { createServer } from 'vite'
import { demoPayPassword } from '../src/modules/payPassword/demoPayPassword.ts'

const { values } = parseArgs({ options: { port: { type: 'string' }, host: { type: 'boolean' } } })

const server = await createServer({
  server: { port: Number(values.port ?? 5173), ...(values.host && { host: true }) },
})
await server.listen()
const { demoPeople } = (await server.ssrLoadModule(
  '/mall/stock/people/people.ts',
)) as typeof import('../mall/stock/people/people')

console.log('\n  The demo mall is open:\n')
server.printUrls()
console.log('\n  Log in with a mobile number and a password:\n')
for (const [name, { mobile, password }] of Object.entries(demoPeople)) {
  console.log(`  ${name.padEnd(10)} ${mobile}  ${password}`)
}
console.log(`\n  They pay with ${demoPayPassword}; the newcomer sets a pay password first.`)
console.log('\n  Ctrl+C closes it.\n')
