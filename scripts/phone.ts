/** Builds the app for the mall of `.env.local` and makes its phone project, or refreshes it: npm run phone -- android */
import { build } from 'vite'
import { refreshProject } from './phone/project.ts'
import { platforms, readSettings } from './phone/settings.ts'

const openWith = {
  android: 'Open the folder android in Android Studio',
  ios: 'Open ios/App/App.xcodeproj in Xcode on a Mac',
}

async function makeProject(word: string | undefined) {
  const platform = platforms.find((name) => name === word)
  if (!platform) throw new Error('Say for which phones: npm run phone -- android, or npm run phone -- ios')
  const settings = readSettings()
  console.log('Building the app …')
  await build({ logLevel: 'warn' })
  await refreshProject(process.cwd(), platform, settings)
  console.log(`\n${openWith[platform]} to try, sign and publish the app.`)
}

try {
  await makeProject(process.argv[2])
} catch (error) {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
}
