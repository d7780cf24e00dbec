/*
 * Fits a Capacitor Android project to the app by editing its files as text. Dressing is for a new
 * project: it swaps the pictures and the activity. Settling also runs on later refreshes, so its
 * edits have to give the same result when repeated. In the manifest, generated parts stand between
 * marker comments and are replaced whole; Gradle and string values are replaced where they stand,
 * so other lines changed by hand stay.
 */
import { copyFileSync, cpSync, mkdirSync, readdirSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { oldest, otherApps, phoneUses } from '../../phone.config.ts'
import { edit, put } from './files.ts'
import type { PhoneSettings } from './settings.ts'

/** The pages lie under the phone's own bars, which are written in dark. */
const activity = `import android.graphics.Color;
import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import androidx.activity.SystemBarStyle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        super.onCreate(savedInstanceState);
        SystemBarStyle clear = SystemBarStyle.light(Color.TRANSPARENT, Color.TRANSPARENT);
        EdgeToEdge.enable(this, clear, clear);
    }
}
`

/** Gives a new project the app's look in place of Capacitor's. */
export function dressAndroid(project: string, { id }: PhoneSettings) {
  const main = join(project, 'app/src/main')
  const resources = join(main, 'res')
  const replacedOnes = readdirSync(resources).filter((name) =>
    /^drawable-(land|port)|^mipmap-.*dpi$/.test(name),
  )
  // Without the force option this throws where the splash picture is missing. It comes before the
  // copy, which may bring folders of the same names.
  for (const name of ['drawable/splash.png', ...replacedOnes])
    rmSync(join(resources, name), { recursive: true })
  cpSync(join(import.meta.dirname, 'android'), project, { recursive: true })
  // The folder follows the id: com.example.tea gives java/com/example/tea. The pattern runs from
  // the first import to the end, so the package line above it stays.
  edit(join(main, 'java', ...id.split('.'), 'MainActivity.java'), put(/import [^]*/, activity))
  // Logins and patients' drafts stay on the phone.
  edit(join(main, 'AndroidManifest.xml'), put(/(?<=allowBackup=)"true"/, '"false"'))
}

const entry = (tag: string, name: string, more = '') =>
  `<${tag} android:name="${name}"${more && ` ${more}`} />`
const view = entry('action', 'android.intent.action.VIEW')

/**
 * Android combines all data elements of one filter, so the app's own scheme needs a filter apart
 * from the https one with its host and paths. The extra text follows the tag name directly and
 * must begin with a space.
 */
function filter(data: readonly string[], more = '') {
  const categories = ['DEFAULT', 'BROWSABLE'].map((kind) =>
    entry('category', `android.intent.category.${kind}`),
  )
  const entries = [view, ...categories, ...data.map((part) => `<data ${part} />`)]
  return [`<intent-filter${more}>`, ...entries.map((line) => `    ${line}`), '</intent-filter>']
}

/** Where pages lie on the mall's host, which has files, too. Shared links are "/#/…". */
const pagePaths = [
  'android:path="/"',
  ...readdirSync('src/routes').map((folder) => `android:pathPrefix="/${folder}/"`),
]

/** Android compares schemes in small letters. */
const links = ({ id, linkHost }: PhoneSettings) => [
  ...filter([`android:scheme="${id.toLowerCase()}"`]),
  ...(linkHost
    ? filter(
        ['android:scheme="https"', `android:host="${linkHost}"`, ...pagePaths],
        ' android:autoVerify="true"',
      )
    : []),
]

/**
 * Since Android 11 an app finds other apps only for the intents listed under queries.
 */
function uses() {
  const told = phoneUses.flatMap(({ android }) => android ?? [])
  const permissions = told.flatMap(({ permissions = {} }) => Object.entries(permissions))
  const actions = told.flatMap(({ actions = [] }) => actions).map((action) => entry('action', action))
  const apps = otherApps.map((scheme) => `${view}<data android:scheme="${scheme}" />`)
  return [
    ...permissions.map(([name, more]) => entry('uses-permission', `android.permission.${name}`, more)),
    ...told
      .flatMap(({ optional = [] }) => optional)
      .map((part) => entry('uses-feature', `android.hardware.${part}`, 'android:required="false"')),
    '<queries>',
    ...[...actions, ...apps].map((intent) => `    <intent>${intent}</intent>`),
    '</queries>',
  ]
}

/** Writes lines before a place, instead of those that an earlier run wrote there. */
function writePart(name: string, lines: readonly string[], place: RegExp, indent: string) {
  const [begin, end] = [`<!-- ${name}: written by npm run phone -->`, `<!-- end of ${name} -->`]
  const part = [begin, ...lines, end].map((line) => `\n${indent}${line}`).join('')
  // The earlier part goes first, with the whitespace before it, so repeated runs add neither
  // copies nor blank lines. On a first run there is nothing to take out.
  return (text: string) =>
    put(place, (found) => part + found)(text.replace(new RegExp(`\\s*${begin}[^]*?${end}`), ''))
}

/**
 * Text that is already there leaves the manifest as it is, since an attribute given twice would
 * make the XML invalid.
 */
const attribute = (tag: string, text: string) => (manifest: string) =>
  manifest.includes(text) ? manifest : put(new RegExp(`<${tag}\\b`), `<${tag} ${text}`)(manifest)

function textResource(text: string) {
  // The ampersand has to come first, or the one in an escaped "less than" sign would be escaped
  // again.
  const written = text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')
  // A leading @ or ? would be read as a reference; quotes and backslashes need a backslash
  // anywhere: Tea's becomes Tea\'s.
  return written.replace(/^[@?]|['"\\]/g, '\\$&')
}

/** Writes what `phone.config.ts` and the mall's settings say. */
export function settleAndroid(project: string, settings: PhoneSettings) {
  const { id, name, version, versionCode } = settings
  const main = join(project, 'app/src/main')
  // The links go before the closing tag of MainActivity itself: the lookbehind allows no other
  // closing activity tag between.
  edit(
    join(main, 'AndroidManifest.xml'),
    attribute('manifest', 'xmlns:tools="http://schemas.android.com/tools"'),
    // Without it Android 10 keeps documents out of the phone's own folder for them.
    attribute('application', 'android:requestLegacyExternalStorage="true"'),
    writePart(
      'links',
      links(settings),
      /(?<=\.MainActivity"((?!<\/activity>)[^])*)\s*<\/activity>/,
      ' '.repeat(12),
    ),
    writePart('phone.config.ts', uses(), /\s*<\/manifest>/, ' '.repeat(4)),
  )
  // The version is only ever raised: with 24 present and 22 as the oldest, 24 stays.
  edit(
    join(project, 'variables.gradle'),
    put(/(?<=minSdkVersion = )\d+/, (present) => String(Math.max(Number(present), oldest.android))),
  )
  edit(
    join(project, 'app/build.gradle'),
    put(/(?<=applicationId ).*/, `"${id}"`),
    put(/(?<=versionCode ).*/, versionCode),
    put(/(?<=versionName ).*/, `"${version}"`),
  )
  edit(
    join(main, 'res/values/strings.xml'),
    put(/(?<=name="(app_name|title_activity_main)">)[^<]*/g, textResource(name)),
  )
}

/**
 * Pictures in drawable-nodpi are not scaled to the screen's density. An icon from an earlier run
 * is overwritten.
 */
export function setAndroidIcon(project: string, icon: string) {
  const folder = join(project, 'app/src/main/res/drawable-nodpi')
  mkdirSync(folder, { recursive: true })
  copyFileSync(icon, join(folder, 'icon.png'))
}
